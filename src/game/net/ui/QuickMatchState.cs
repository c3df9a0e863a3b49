namespace Velmora.Game.Net.Ui;

/// <summary>How far the way to a match has come, as the waiting player sees it.</summary>
public enum QuickMatchState { SearchingForOpponent, WaitingForOpponent, OpponentFound, Failed }
