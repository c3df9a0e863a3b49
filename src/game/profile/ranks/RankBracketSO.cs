namespace Velmora.Game.Profile.Ranks;

/// <summary>What the three ranks of a bracket have in common.</summary>
public sealed record RankBracketSO(RankBracket RankBracket, Color BracketColor)
{
    public string RankBracketName => $"{RankBracket}";
}
