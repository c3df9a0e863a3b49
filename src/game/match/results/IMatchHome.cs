using Velmora.Game.Net.Schema;

namespace Velmora.Game.Match.Results;

/// <summary>Where the player goes when a match is over.</summary>
public interface IMatchHome
{
    /// <summary>The player is back from a match.</summary>
    /// <param name="displayRematch">Its players have agreed on another one.</param>
    void PostGame(bool displayRematch, RematchInfo? rematchInfo);
}
