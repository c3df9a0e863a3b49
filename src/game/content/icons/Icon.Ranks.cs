namespace Velmora.Game.Content.Icons;

public static partial class Icon
{
    static readonly (Color Light, Color Deep)[] brackets =
        [Palette.Wood, Palette.Stone, Palette.BronzeMetal, Palette.SilverMetal, Palette.GoldMetal, Palette.Crystal];

    /// <summary>A player's rank from 0 to 17: a shield in the stuff of its bracket, with one to three chevrons. The higher the bracket,
    /// the more it is adorned.</summary>
    public static Sprite Rank(int rank) => ranks[Math.Clamp(rank, 0, ranks.Length - 1)];

    static readonly Sprite[] ranks = [.. Enumerable.Range(0, 18).Select(rank => (Sprite)((paint, area) =>
    {
        var pen = new Pen(paint, area);
        int bracket = rank / 3;
        var (light, deep) = brackets[bracket];
        if (bracket >= 3) pen = Adorn(pen, bracket, light, deep);
        Body(pen, bracket, 1, Theme.Ink, Theme.Ink);
        Body(pen, bracket, 0.87, light, deep);
        Body(pen, bracket, 0.64, deep, light);
        int steps = rank % 3;
        for (int i = 0; i <= steps; i++)
        {
            double y = (i - steps / 2.0) * 0.34;
            pen.Line(-0.38, y + 0.13, 0, y - 0.13, 0.17, Color.White);
            pen.Line(0.38, y + 0.13, 0, y - 0.13, 0.17, Color.White);
        }
    }))];

    /// <summary>Silver has wings, gold larger ones and a crown, and diamond stones in its crown.</summary>
    /// <returns>For the shield between them.</returns>
    static Pen Adorn(Pen pen, int bracket, Color light, Color deep)
    {
        foreach (double rim in (ReadOnlySpan<double>)[0.07, 0])
        {
            var ornament = pen with { Rim = rim };
            int feathers = bracket == 3 ? 2 : 3;
            for (int i = 0; i < feathers; i++)
                foreach (int side in (ReadOnlySpan<int>)[-1, 1])
                    ornament.Shape(light, deep,
                        (side * 0.4, -0.34 + i * 0.3), (side * (1 - i * 0.13), -0.52 + i * 0.36),
                        (side * (0.86 - i * 0.13), -0.14 + i * 0.34), (side * 0.4, 0.1 + i * 0.26));
            if (bracket == 3) continue;
            foreach (double x in (ReadOnlySpan<double>)[-0.3, 0, 0.3])
                ornament.Shape(light, deep, (x - 0.2, -0.5), (x * 1.4, x == 0 ? -0.96 : -0.86), (x + 0.2, -0.5));
            if (bracket == 5) foreach (double x in (ReadOnlySpan<double>)[-0.42, 0, 0.42]) ornament.Disc(x, x == 0 ? -0.92 : -0.82, 0.1, Color.White);
        }
        return pen.Part(0, 0.14, 0.8);
    }

    /// <summary>Wood is a plain board, stone is hewn; from bronze on it is a proper shield.</summary>
    static void Body(Pen pen, int bracket, double size, Color top, Color low)
    {
        (double, double) P(double x, double y) => (x * size, y * size);
        if (bracket == 0)
            pen.Shape(top, low, P(-0.7, -0.86), P(0.7, -0.86), P(0.8, -0.76), P(0.8, 0.5), P(0.7, 0.66), P(0, 0.92), P(-0.7, 0.66), P(-0.8, 0.5), P(-0.8, -0.76));
        else if (bracket == 1)
            pen.Shape(top, low, P(-0.5, -0.92), P(0.5, -0.92), P(0.88, -0.4), P(0.82, 0.34), P(0.4, 0.9), P(-0.4, 0.9), P(-0.82, 0.34), P(-0.88, -0.4));
        else
            Crest(pen, size, top, low);
    }

    static void Crest(Pen pen, double size, Color top, Color low)
    {
        (double, double) P(double x, double y) => (x * size, y * size);
        pen.Shape(top, low, P(-0.84, -0.75), P(0, -1), P(0.84, -0.75), P(0.8, 0.15), P(0.46, 0.68), P(0, 1), P(-0.46, 0.68), P(-0.8, 0.15));
    }

    public static readonly Sprite Trophy = Sign(pen =>
    {
        var (light, deep) = Palette.GoldMetal;
        foreach (int side in (ReadOnlySpan<int>)[-1, 1]) pen.Arc(side * 0.64, -0.42, 0.28, 0.15, 0, 1, deep, false);
        pen.Shape(light, deep, (-0.68, -0.92), (0.68, -0.92), (0.58, -0.1), (0.2, 0.3), (-0.2, 0.3), (-0.58, -0.1));
        pen.Plate(-0.13, 0.2, 0.13, 0.66, 0, deep);
        pen.Plate(-0.5, 0.58, 0.5, 0.92, 0.12, light, deep);
    });

    public static readonly Sprite Medal = Sign(pen =>
    {
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            pen.Shape(Theme.Bad, null, (side * 0.1, -0.1), (side * 0.78, 0.75), (side * 0.38, 0.72), (side * 0.16, 1));
        pen.Disc(0, -0.28, 0.7, Palette.GoldMetal.Light, Palette.GoldMetal.Deep);
        Star(pen.Part(0, -0.28, 0.46), Color.White, Color.White);
    });

    public static readonly Sprite Crown = Sign(pen =>
    {
        var (light, deep) = Palette.GoldMetal;
        foreach (double x in (ReadOnlySpan<double>)[-0.58, 0, 0.58])
            pen.Shape(light, deep, (x - 0.36, 0.6), (x * 1.45, x == 0 ? -0.75 : -0.5), (x + 0.36, 0.6));
        foreach (double x in (ReadOnlySpan<double>)[-0.84, 0, 0.84]) pen.Disc(x, x == 0 ? -0.78 : -0.52, 0.15, light);
        pen.Plate(-0.9, 0.42, 0.9, 0.8, 0.1, light, deep);
    });

    public static Sprite Star(Color top, Color? low = null) => (paint, area) => Star(new(paint, area), top, low ?? top);

    static void Star(Pen pen, Color top, Color low)
    {
        Span<(double, double)> edge = stackalloc (double, double)[10];
        for (int i = 0; i < 10; i++)
        {
            double turn = i * Math.Tau / 10 - Math.PI / 2, reach = i % 2 == 0 ? 1 : 0.52;
            edge[i] = (Math.Cos(turn) * reach, Math.Sin(turn) * reach);
        }
        pen.Shape(top, low, edge);
    }
}
