namespace Velmora.Game.Core.Settings;

/// <summary>The service that keeps the player's account. Migrated accounts have moved from the first to the second.</summary>
public enum BackendProvider { GameSparks, BrainCloud }
