namespace Velmora.Game.Core.Catalogue;

/// <summary>What things are paid with.</summary>
public enum CurrencyType { Gold, Gem, Free = 3 }
