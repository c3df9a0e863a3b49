namespace Velmora.Game.Profile.Ranks;

/// <summary>Players of one bracket meet in ranked matches.</summary>
public enum RankBracket { Wood, Stone, Bronze, Silver, Gold, Diamond }
