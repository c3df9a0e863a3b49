namespace Velmora.Game.Content.Maps;

/// <summary>How a map is dressed. The numbers are stored and sent.</summary>
public enum MapVisualStyle { Normal, Spring, Autumn, Halloween, Winter }
