namespace Velmora.Game.Match.Play;

/// <summary>Tells the animals' views whether the local player is to be asked to eat.</summary>
public sealed class DisplayEatEvent
{
    public News<Action<bool>> Raised { get; } = new();
    public void Raise(bool display) => Raised.Tell?.Invoke(display);
}
