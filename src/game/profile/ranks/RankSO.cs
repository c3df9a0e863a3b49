namespace Velmora.Game.Profile.Ranks;

/// <summary>A rank: what it is called and how it looks.</summary>
public sealed record RankSO(Rank Rank, RankBracketSO Bracket, string RankName, Sprite RankSprite)
{
    /// <summary>The points at which it begins.</summary>
    public int RankPointsNeeded { get; set; }
}
