using Velmora.Game.Content.Icons;
using Velmora.Game.Core;

namespace Velmora.Game.Profile.Ranks;

/// <summary>Which rank so many points make, and how ranks look. Where points are asked for, a negative number means the player's own.</summary>
public sealed class RanksSO : SingletonAsset<RanksSO>
{
    static readonly Rank[] all = Enum.GetValues<Rank>();
    readonly int[] needed = new int[all.Length];

    /// <summary>The points at which each rank begins. The account service may send others.</summary>
    public int[] RankPointsRequirements { get; set { field = value; value.AsSpan(0, Math.Min(value.Length, needed.Length)).CopyTo(needed); } } = [];

    public void SetRankPointsRequirements(int[] rankPointsRequirements) => RankPointsRequirements = rankPointsRequirements;

    public Rank GetRank(int rankPoints)
    {
        int points = Own(rankPoints);
        for (var rank = all[^1]; rank >= 0; rank--) if (IsValidElement(rank) && points >= needed[(int)rank]) return rank;
        return Rank.Wood3;
    }

    public bool IsValidElement(Rank rank) => (int)rank < RankPointsRequirements.Length;
    public int GetRankPointsNeeded(Rank rank) => Enum.IsDefined(rank) ? needed[(int)rank] : 0;

    public RankBracket GetRankBracket(Rank rank) => Enum.IsDefined(rank) ? (RankBracket)((int)rank / 3) : RankBracket.Wood;
    public RankBracket GetRankBracket(int rankPoints) => GetRankBracket(GetRank(rankPoints));

    public Sprite? GetRankSprite(Rank rank) => Enum.IsDefined(rank) ? Icon.Rank((int)rank) : null;
    public Sprite? GetRankSprite(int rankPoints) => GetRankSprite(GetRank(rankPoints));

    /// <summary>"Bronze 2".</summary>
    public string GetRankName(Rank rank) => Enum.IsDefined(rank) ? $"{GetRankBracket(rank)} {(int)rank % 3 + 1}" : "";
    public string GetRankName(int rankPoints) => GetRankName(GetRank(rankPoints));

    static int Own(int rankPoints) => rankPoints < 0 ? PlayerInfo.Instance?.RankPoints ?? 0 : rankPoints;
}
