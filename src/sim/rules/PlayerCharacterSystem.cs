namespace Velmora.Sim;

/// <summary>Moves the characters of a match and everything that happens to them.</summary>
public sealed unsafe partial class PlayerCharacterSystem : MatchSystem;
