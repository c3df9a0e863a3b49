/*
 * Turns a map into solids and a grid of open cells, and answers where an animal fits, runs, sees
 * and walks. The constructor gathers the solids first, because a cell is marked open by measuring
 * against them. Room, running and sight are measured on the shapes themselves, while walking ways
 * follow the grid.
 */
namespace Velmora.Maps;

/// <param name="Low">Stops animals, but can be looked over.</param>
public sealed record Solid(string What, bool Low, Polygon Shape)
{
    public override string ToString() => $"{What} at {Shape.Centre}";
}

/// <summary>What stands on a map, and where an animal can walk between it.</summary>
public sealed class Ground
{
    public const double Body = 0.5;
    const double Cell = 0.5;
    readonly Polygon outline;
    readonly int columns, rows;
    readonly Point corner;
    readonly bool[] open;

    public Solid[] Solids { get; }

    public Ground(MapFile map)
    {
        outline = new(map.Border.Outline);
        Solids =
        [
            .. map.Interactables.Select(o => new Solid($"{o.Type}", false, new(o.Points))),
            .. map.Obstacles.Select(o => new Solid(o.Kind, o.Low, new(o.Points))),
            .. map.Water.SelectMany(w => w.Solid.Select(s => new Solid(w.Kind, true, new(s)))),
            .. map.Border.Walls.Select(w => new Solid("border", false, new(w))),
        ];
        Point size = map.Size;
        (columns, rows, corner) = ((int)(size.X / Cell), (int)(size.Y / Cell), size * -0.5);
        // Needs the fields set above. Cells run row by row from the lowest X and Y: a map 40 wide
        // has 80 columns, and the centre of cell 0 lies at X -19.75.
        open = [.. Enumerable.Range(0, columns * rows).Select(i => HasRoom(CentreOf(i), Body))];
    }

    public IEnumerable<Point> Walkable => Enumerable.Range(0, open.Length).Where(i => open[i]).Select(CentreOf);

    Point CentreOf(int cell) => corner + new Point((cell % columns + 0.5) * Cell, (cell / columns + 0.5) * Cell);
    /// <summary>
    /// A point beyond the grid gets a cell on its rim.
    /// </summary>
    int CellAt(Point p) => Math.Clamp((int)((p.Y - corner.Y) / Cell), 0, rows - 1) * columns + Math.Clamp((int)((p.X - corner.X) / Cell), 0, columns - 1);

    /// <summary>
    /// AtLeastTo is never too large, so a solid that it puts at radius or farther needs no exact
    /// measuring.
    /// </summary>
    public bool HasRoom(Point p, double radius) => outline.Contains(p) && !Solids.Any(s => s.Shape.AtLeastTo(p, p) < radius && s.Shape.DistanceTo(p) < radius);
    public bool CanRun(Point a, Point b) => !Solids.Any(s => s.Shape.AtLeastTo(a, b) < Body && s.Shape.DistanceTo(a, b) < Body);
    public bool Sees(Point a, Point b) => !Solids.Any(s => !s.Low && s.Shape.AtLeastTo(a, b) <= 0 && s.Shape.DistanceTo(a, b) <= 0);

    /// <summary>Steps on foot from one place to every other, in units; infinite where no way leads.</summary>
    public Func<Point, double> WaysFrom(Point start)
    {
        var steps = new int[open.Length];
        Array.Fill(steps, -1);
        var queue = new Queue<int>([NearestOpen(start)]);
        steps[queue.Peek()] = 0;
        // Each step goes to one of four neighbours, so 3 across and 4 up cost 14 steps, or 7
        // units. In the outer columns c stands in for the missing neighbour and is skipped as
        // already counted; a missing row fails the unsigned comparison.
        while (queue.TryDequeue(out int c))
            foreach (int n in (int[])[c % columns > 0 ? c - 1 : c, c % columns < columns - 1 ? c + 1 : c, c - columns, c + columns])
                if ((uint)n < (uint)open.Length && open[n] && steps[n] < 0) { steps[n] = steps[c] + 1; queue.Enqueue(n); }
        return p => steps[NearestOpen(p)] is >= 0 and var way ? way * Cell : double.PositiveInfinity;
    }

    /// <summary>
    /// Throws if no cell is open.
    /// </summary>
    int NearestOpen(Point p) => open[CellAt(p)] ? CellAt(p) : Enumerable.Range(0, open.Length).Where(i => open[i]).MinBy(i => CentreOf(i).To(p));
}
