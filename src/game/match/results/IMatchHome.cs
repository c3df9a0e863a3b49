using Velmora.Game.Net.Schema;

namespace Velmora.Game.Match.Results;

/// <summary>Where the player goes when a match is over.</summary>
public interface IMatchHome
{
    /// <summary>The players of the last match have agreed on another one.</summary>
    bool ShouldDisplayRematch { get; set; }

    /// <summary>The player is back from a match.</summary>
    void PostGame(bool displayRematch, RematchInfo? rematchInfo);

    /// <summary>Shows what the match has changed in the player's rank.</summary>
    void TriggerRankChangesAnimation(bool hasRankChanges);
}
