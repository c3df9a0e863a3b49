namespace Velmora.Game.Content.Icons;

/// <summary>Draws an icon in its own measures: the middle is 0, the edges lie 1 away, y grows downwards.</summary>
readonly struct Pen(Painter paint, Box area)
{
    readonly Vector2 middle = area.Centre;
    readonly float unit = MathF.Min(area.Width, area.Height) / 2;

    Vector2 At(double x, double y) => middle + new Vector2((float)x, (float)y) * unit;

    /// <summary>A smaller pen around a point of this one.</summary>
    public Pen Part(double x, double y, double size)
    {
        var c = At(x, y);
        float half = unit * (float)size;
        return new(paint, new(c.X - half, c.Y - half, half * 2, half * 2));
    }

    public void Disc(double x, double y, double r, Color top, Color? low = null) => paint.Circle(At(x, y), unit * (float)r, top, low);

    /// <param name="turn">Radians, clockwise.</param>
    public void Oval(double x, double y, double across, double down, Color top, Color? low = null, double turn = 0) =>
        paint.Ellipse(At(x, y), new Vector2((float)across, (float)down) * unit, top, low, turn: (float)turn);

    public void Line(double x0, double y0, double x1, double y1, double thick, Color color) => paint.Line(At(x0, y0), At(x1, y1), unit * (float)thick, color);

    /// <param name="from">In turns, 0 at the top, clockwise.</param>
    public void Arc(double x, double y, double r, double thick, double from, double to, Color color, bool round = true) =>
        paint.Arc(At(x, y), unit * (float)r, unit * (float)thick, (float)from, (float)to, color, round);

    public void Plate(double left, double top, double right, double bottom, double radius, Color light, Color? deep = null)
    {
        Vector2 a = At(left, top), b = At(right, bottom);
        paint.Round(new(a.X, a.Y, b.X - a.X, b.Y - a.Y), unit * (float)radius, light, deep);
    }

    /// <summary>A shape by its corners; all of it must be visible from its middle.</summary>
    public void Shape(Color top, Color? low, params ReadOnlySpan<(double X, double Y)> corners)
    {
        Span<Vector2> edge = stackalloc Vector2[corners.Length];
        for (int i = 0; i < edge.Length; i++) edge[i] = At(corners[i].X, corners[i].Y);
        paint.Fill(edge, top, low);
    }

    public void Text(string text, double x, double y, double size, Color color)
    {
        var c = At(x, y);
        float height = unit * (float)size;
        paint.Text(text, new(c.X - height * 2, c.Y - height, height * 4, height * 2), new(height, color));
    }
}
