namespace Velmora.Game.Core;

/// <summary>Small things about numbers.</summary>
public static class FloatExtensions
{
    public static float Clamp(this float value, float min, float max) => value < min ? min : value > max ? max : value;

    /// <summary>The value of a fixed-point number that is given by its raw form.</summary>
    public static float Float(this long raw) => (float)(raw / 65536.0);
}
