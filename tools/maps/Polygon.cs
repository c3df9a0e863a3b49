/*
 * Measures shapes by their sides, with a circle around the centre as a quick first estimate.
 */
namespace Velmora.Maps;

/// <summary>A shape on a map, with its corners counter-clockwise.</summary>
public sealed class Polygon(IEnumerable<Point> corners)
{
    public Polygon(Fix2[] corners) : this(corners.Select(c => (Point)c)) { }

    public Point[] Corners { get; } = [.. corners];
    /// <summary>
    /// The mean of the corners, worked out on first use and kept, so Corners must not change
    /// afterwards.
    /// </summary>
    public Point Centre => centre ??= Corners.Aggregate((a, b) => a + b) * (1.0 / Corners.Length);
    Point? centre;
    public double Radius => radius ??= Corners.Max(c => c.To(Centre));
    double? radius;

    public IEnumerable<(Point From, Point To)> Sides => Corners.Select((c, i) => (c, Corners[(i + 1) % Corners.Length]));
    /// <summary>
    /// The sum is twice the signed area, positive when counter-clockwise.
    /// </summary>
    public bool IsCounterClockwise => Sides.Sum(s => s.From.Cross(s.To)) > 0;

    public bool Contains(Point p)
    {
        bool inside = false;
        // Counts the sides to the right of p; an odd number means inside. Sides passing the first
        // test are not level, so the division is never by 0.
        foreach (var (a, b) in Sides) if (a.Y > p.Y != b.Y > p.Y && p.X < (b.X - a.X) * (p.Y - a.Y) / (b.Y - a.Y) + a.X) inside = !inside;
        return inside;
    }

    /// <summary>0 inside.</summary>
    public double DistanceTo(Point p) => Contains(p) ? 0 : Sides.Min(s => Distance(p, s.From, s.To));

    /// <summary>0 where the line touches or crosses.</summary>
    public double DistanceTo(Point a, Point b)
    {
        if (Contains(a) || Contains(b) || Sides.Any(s => Cross(a, b, s.From, s.To))) return 0;
        return Math.Min(Math.Min(DistanceTo(a), DistanceTo(b)), Corners.Min(c => Distance(c, a, b)));
    }

    public double DistanceTo(Polygon other) => other.Sides.Min(s => DistanceTo(s.From, s.To));

    /// <summary>Cheap and never too large.</summary>
    public double AtLeastTo(Point a, Point b) => Distance(Centre, a, b) - Radius;

    public static double Distance(Point p, Point a, Point b)
    {
        var side = b - a;
        // length is squared; a side without length is measured as a point.
        double length = side.Dot(side), share = length == 0 ? 0 : Math.Clamp((p - a).Dot(side) / length, 0, 1);
        return p.To(a + side * share);
    }

    static bool Cross(Point a, Point b, Point c, Point d)
    {
        Point first = b - a, second = d - c;
        double turn = first.Cross(second);
        // Parallel lines that overlap still get 0 from the distances of their ends.
        if (turn == 0) return false;
        double t = (c - a).Cross(second) / turn, u = (c - a).Cross(first) / turn;
        return t is >= 0 and <= 1 && u is >= 0 and <= 1;
    }
}
