using Velmora.Game.Core.Services;

namespace Velmora.Game.Match.Play;

/// <summary>Tells the animals' views whether the local player is to be asked to eat.</summary>
public sealed class DisplayEatEvent
{
    static readonly PerApp<DisplayEatEvent> current = new();

    /// <summary>That of the newest match.</summary>
    public static DisplayEatEvent? Current { get => current.Current; set => current.Current = value; }

    public News<Action<bool>> Raised { get; } = new();
    public void Raise(bool display) => Raised.Tell?.Invoke(display);
}
