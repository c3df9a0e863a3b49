namespace Velmora.Game.Match.Hud;

/// <summary>A line for the feed of a match.</summary>
/// <param name="round">The round it belongs to.</param>
/// <param name="frame">The tick in which it arose; 0 when that does not matter.</param>
/// <param name="status">Rich text.</param>
public sealed record RoundStatusUpdate(byte round, int frame, string status);
