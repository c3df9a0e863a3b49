namespace Velmora.Game.Core.Catalogue;

/// <summary>Colours that have a meaning in the game. <see cref="ColorUtils"/> knows how they look.</summary>
public enum GameColors
{
    Predator, PredatorOutline, Prey, PreyOutline, TextWhite, TextNormal, TextLightGray, FriendTabActive, FriendTabInactive,
    SkinTextDefault, SkinTextSimple, SkinTextRare, SkinTextPremium, SpeedTrail, StaminaTrail, ZombieTrail, Infected, InfectedOutline,
    SpeedBoostText, StaminaBoostText, GoldPickupText, GemPickupText, ScoreTextPositive, ScoreTextNegative, ZombieScoreRow, SurvivorScoreRow,
    LocalPlayerScoreRow, LocalPlayerScoreRowText, WinterSkinText, MidsummerSkinText,
}
