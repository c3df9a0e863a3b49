namespace Velmora.Game.Profile.Store;

/// <summary>What things are paid with.</summary>
public enum CurrencyType { Gold, Gem, Free = 3 }
