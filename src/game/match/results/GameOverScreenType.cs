namespace Velmora.Game.Match.Results;

/// <summary>Which result a panel shows.</summary>
public enum GameOverScreenType { Solo, Team, ZombieTag }
