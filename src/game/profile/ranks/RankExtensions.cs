namespace Velmora.Game.Profile.Ranks;

/// <summary>What the table of ranks knows about one of them.</summary>
public static class RankExtensions
{
    extension(Rank rank)
    {
        public Sprite? GetSprite() => RanksSO.Instance.GetRankSprite(rank);
        public string GetName() => RanksSO.Instance.GetRankName(rank);
        public Color GetColor() => RanksSO.Instance.GetRankColor(rank);
        public Rank GetPreviousRank() => RanksSO.Instance.GetPreviousRank(rank);
        public Rank GetNextRank() => RanksSO.Instance.GetNextRank(rank);
        public int GetRankPointsNeeded() => RanksSO.Instance.GetRankPointsNeeded(rank);
    }
}
