namespace Velmora.Game.Content.Icons;

/// <summary>Draws an icon in its own measures: the middle is 0, the edges lie 1 away, y grows downwards.</summary>
readonly struct Pen(Painter paint, Box area)
{
    readonly Vector2 middle = area.Centre;
    readonly float unit = MathF.Min(area.Width, area.Height) / 2;

    /// <summary>More than 0 makes everything that much fatter and ink: draw a picture so before drawing it properly, and it has a rim.</summary>
    public double Rim { get; init; }

    Vector2 At(double x, double y) => middle + new Vector2((float)x, (float)y) * unit;
    float Size(double size) => unit * (float)(size + Rim);
    Color? Low(Color? low) => Rim > 0 ? null : low;
    Color Top(Color top) => Rim > 0 ? Theme.Ink : top;

    /// <summary>A smaller pen around a point of this one.</summary>
    public Pen Part(double x, double y, double size)
    {
        var c = At(x, y);
        float half = unit * (float)size;
        return new(paint, new(c.X - half, c.Y - half, half * 2, half * 2)) { Rim = Rim / size };
    }

    public void Disc(double x, double y, double r, Color top, Color? low = null) => paint.Circle(At(x, y), Size(r), Top(top), Low(low));

    /// <param name="turn">Radians, clockwise.</param>
    public void Oval(double x, double y, double across, double down, Color top, Color? low = null, double turn = 0) =>
        paint.Ellipse(At(x, y), new(Size(across), Size(down)), Top(top), Low(low), turn: (float)turn);

    public void Line(double x0, double y0, double x1, double y1, double thick, Color color) =>
        paint.Line(At(x0, y0), At(x1, y1), Size(thick + Rim), Top(color));

    /// <param name="from">In turns, 0 at the top, clockwise.</param>
    public void Arc(double x, double y, double r, double thick, double from, double to, Color color, bool round = true) =>
        paint.Arc(At(x, y), unit * (float)r, Size(thick + Rim), (float)from, (float)to, Top(color), round);

    public void Plate(double left, double top, double right, double bottom, double radius, Color light, Color? deep = null)
    {
        Vector2 a = At(left - Rim, top - Rim), b = At(right + Rim, bottom + Rim);
        paint.Round(new(a.X, a.Y, b.X - a.X, b.Y - a.Y), Size(radius), Top(light), Low(deep));
    }

    /// <summary>A shape by its corners; all of it must be visible from its middle.</summary>
    public void Shape(Color top, Color? low, params ReadOnlySpan<(double X, double Y)> corners)
    {
        Span<Vector2> edge = stackalloc Vector2[corners.Length];
        for (int i = 0; i < edge.Length; i++) edge[i] = At(corners[i].X, corners[i].Y);
        paint.Fill(edge, Top(top), Low(low));
        if (Rim > 0) for (int i = 0; i < edge.Length; i++) paint.Line(edge[i], edge[(i + 1) % edge.Length], Size(Rim), Theme.Ink);
    }
}
