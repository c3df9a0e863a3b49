using Velmora.Sim;

namespace Velmora.Game.Match.Hud;

/// <summary>A prey ate.</summary>
public sealed class PreyEatenEventArgs
{
    public int PreyPlayerIndex { get; set; }
    public float PreyFoodEaten { get; set; }
    public GrassType GrassType { get; set; }
}
