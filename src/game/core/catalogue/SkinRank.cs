namespace Velmora.Game.Core.Catalogue;

/// <summary>How precious a skin is.</summary>
public enum SkinRank { Default, Simple, Rare, Premium }
