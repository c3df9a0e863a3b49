namespace Velmora.Game.Core.Events;

/// <summary>For whom the food meter is, and when it is full.</summary>
public sealed class InitializeFoodMeterArgs
{
    public bool isLocalPlayerPrey { get; set; }
    public int targetScore { get; set; }
}
