namespace Velmora.Game.Core.Catalogue;

/// <summary>The maps that can be played.</summary>
public enum VelmoraMap { Grassland, Velmora, Zambezi, Oasis, KnickNacht, Labyrinth }
