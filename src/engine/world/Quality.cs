namespace Velmora.Engine;

/// <summary>
/// How much work a picture may be. Shaders find it as a keyword: LOW is lit at the corners and has no live shadows, MEDIUM has coarser ones.
/// </summary>
public enum Quality { Low, Medium, High }
