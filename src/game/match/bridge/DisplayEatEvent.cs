namespace Velmora.Game.Match.Bridge;

/// <summary>Tells the animals' views whether the local player is to be asked to eat.</summary>
public sealed class DisplayEatEvent
{
    public event Action<bool>? Raised;
    public void Raise(bool display) => Raised?.Invoke(display);
}
