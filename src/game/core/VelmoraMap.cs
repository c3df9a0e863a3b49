namespace Velmora.Game.Core;

/// <summary>The maps that can be played.</summary>
public enum VelmoraMap { Grassland, Velmora, Zambezi, Oasis, KnickNacht, Labyrinth }
