namespace Velmora.Game.Profile.Ranks;

/// <summary>Whose rank is meant when nobody tells any points: the player of this machine.</summary>
public interface IRankedPlayer
{
    int RankPoints { get; }
    /// <summary>The points at which the rank begins, and the next one.</summary>
    int RankPrevTarget { get; }
    int RankNextTarget { get; }
}
