using Velmora.Lockstep;

namespace Velmora.Game.Match.Play;

/// <summary>A component that hears how the match itself fares, while it is active.</summary>
public abstract class MatchCallbacks : Component
{
    /// <summary>The match has begun, on its first tick.</summary>
    public virtual void OnGameStart(RunningMatch game) { }

    /// <summary>It goes on from a saved frame instead, of this tick.</summary>
    public virtual void OnGameStartFromSnapshot(RunningMatch game, int frameNumber) { }

    public virtual void OnGameDestroyed(RunningMatch game) { }

    /// <summary>This machine computes another match than the others.</summary>
    /// <param name="tick">The first one that differs.</param>
    /// <param name="fields">What differs, own value first; empty if nobody could say.</param>
    public virtual void OnChecksumError(RunningMatch game, int tick, IReadOnlyList<string> fields) { }
}
