/*
 * Does the plane geometry of the map tools in doubles, taking the game's Fix2 values in through an
 * implicit conversion.
 */
namespace Velmora.Maps;

/// <summary>A place on a map. Angle 0 faces +Y, counter-clockwise is positive.</summary>
public readonly record struct Point(double X, double Y)
{
    public static implicit operator Point(Fix2 p) => new(p.X.ToFloat(), p.Y.ToFloat());
    public static Point operator +(Point a, Point b) => new(a.X + b.X, a.Y + b.Y);
    public static Point operator -(Point a, Point b) => new(a.X - b.X, a.Y - b.Y);
    public static Point operator *(Point a, double s) => new(a.X * s, a.Y * s);
    public double Length => Math.Sqrt(X * X + Y * Y);
    public double Dot(Point b) => X * b.X + Y * b.Y;
    /// <summary>
    /// Positive when b points counter-clockwise from this: (1, 0) with (0, 1) gives 1.
    /// </summary>
    public double Cross(Point b) => X * b.Y - Y * b.X;
    public double To(Point b) => (b - this).Length;
    /// <summary>
    /// Has length 1; a quarter turn, π/2, gives (-1, 0).
    /// </summary>
    public static Point Facing(double angle) => new(-Math.Sin(angle), Math.Cos(angle));
    public override string ToString() => FormattableString.Invariant($"({X:0.##}, {Y:0.##})");
}
