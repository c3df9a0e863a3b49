namespace Velmora.Game.Match.Hud;

/// <summary>What happened to a player that everybody should hear of.</summary>
public enum StatusAction { Rescued, Caught, Infected, Cured, TurnedZombie, LastSurvivor }
