namespace Velmora.Game.Match.Record;

/// <summary>How a round ended: which team won it, and in which role.</summary>
public enum RoundResult { Undecided, Team0WinPrey, Team1WinPrey, Team0WinPredator, Team1WinPredator }
