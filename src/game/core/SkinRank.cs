namespace Velmora.Game.Core;

/// <summary>How precious a skin is.</summary>
public enum SkinRank { Default, Simple, Rare, Premium }
