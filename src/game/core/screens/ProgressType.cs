namespace Velmora.Game.Core.Screens;

/// <summary>What the menu's progress sign waits for.</summary>
public enum ProgressType { Default = 0, Reconnecting = 2 }
