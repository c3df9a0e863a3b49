using Velmora.Sim;

namespace Velmora.Game.Core.Events;

/// <summary>A prey ate.</summary>
public sealed class PreyEatenEventArgs
{
    public int PreyPlayerIndex { get; set; }
    public float PreyFoodEaten { get; set; }
    public GrassType GrassType { get; set; }
}
