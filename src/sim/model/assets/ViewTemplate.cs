namespace Velmora.Sim;

/// <summary>Names the look of an entity. What it looks like is up to whoever draws the match.</summary>
public sealed class ViewTemplate : Asset;
