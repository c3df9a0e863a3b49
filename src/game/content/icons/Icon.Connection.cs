namespace Velmora.Game.Content.Icons;

public static partial class Icon
{
    /// <summary>How good the connection is, from 0 (none) to 4 bars.</summary>
    public static Sprite Signal(int bars) => signals[Math.Clamp(bars, 0, 4)];

    static readonly Sprite[] signals = [.. Enumerable.Range(0, 5).Select(bars => Sign(pen =>
    {
        var color = bars switch { <= 1 => Theme.Red.Top, 2 => Theme.Gold, _ => Theme.Green.Top };
        for (int i = 0; i < 4; i++)
        {
            double left = -0.92 + i * 0.48, top = 0.36 - i * 0.4;
            pen.Plate(left - 0.07, top - 0.07, left + 0.43, 0.93, 0.14, Theme.Ink);
            pen.Plate(left, top, left + 0.36, 0.86, 0.1, i < bars ? color : Theme.InkSoft);
        }
        if (bars > 0) return;
        Strokes(pen, 0.2, Theme.Red.Top, (-0.9, -0.9), (-0.3, -0.3));
        Strokes(pen, 0.2, Theme.Red.Top, (-0.9, -0.3), (-0.3, -0.9));
    }))];

    /// <summary>The connection is being made again.</summary>
    public static readonly Sprite Reconnecting = Sign(pen =>
    {
        Cloud(pen, 0.1, Theme.Ink);
        Cloud(pen, 0, Theme.Paper);
        pen.Arc(0, 0.16, 0.27, 0.13, 0.1, 0.85, Theme.Blue.Bottom);
        pen.Shape(Theme.Blue.Bottom, null, (-0.24, -0.3), (0.08, -0.1), (-0.26, 0.08));
    });

    static void Cloud(Pen pen, double more, Color color)
    {
        pen.Disc(-0.48, 0.2, 0.38 + more, color);
        pen.Disc(0.5, 0.24, 0.34 + more, color);
        pen.Disc(0, -0.08, 0.52 + more, color);
        pen.Plate(-0.5, 0.1, 0.5, 0.58 + more, 0.1, color);
    }

    /// <summary>Land as a player remembers it: corners of each piece by longitude and latitude.</summary>
    static readonly (int East, int North)[][] lands =
    [
        [(-168, 66), (-125, 70), (-80, 73), (-56, 52), (-70, 43), (-81, 26), (-97, 26), (-97, 18), (-84, 9), (-106, 22), (-124, 42)],
        [(-80, 9), (-62, 10), (-35, -6), (-40, -22), (-58, -38), (-70, -54), (-74, -40), (-71, -18), (-81, -5)],
        [(-16, 15), (-8, 35), (11, 36), (32, 31), (44, 11), (51, 11), (40, -4), (35, -24), (19, -34), (12, -16), (9, 4), (-8, 5)],
        [(-9, 38), (-2, 48), (8, 55), (12, 66), (28, 71), (60, 68), (60, 48), (38, 47), (26, 38), (14, 41), (0, 40)],
        [(60, 68), (105, 77), (170, 68), (142, 55), (128, 40), (121, 28), (106, 12), (98, 18), (88, 22), (60, 26), (44, 14), (36, 32), (40, 42), (58, 48)],
        [(68, 24), (77, 8), (89, 22)],
        [(114, -22), (131, -12), (142, -12), (153, -26), (146, -39), (131, -32), (115, -34)],
        [(131, 32), (141, 36), (143, 44), (136, 36)],
        [(-50, 60), (-22, 70), (-30, 82), (-60, 80)],
    ];

    /// <summary>The earth as seen from above a place: a region of the game's servers.</summary>
    public static Sprite Region(int east, int north) => Sign(pen =>
    {
        pen.Disc(0, 0, 1, Theme.Ink);
        pen.Disc(0, 0, 0.87, Theme.Blue.Top, Theme.Blue.Bottom);
        var (upSin, upCos) = Math.SinCos(north * Math.PI / 180);
        Span<(double, double)> edge = stackalloc (double, double)[16];
        foreach (var land in lands)
        {
            double nearness = 0;
            for (int i = 0; i < land.Length; i++)
            {
                var (across, depth) = Math.SinCos((land[i].East - east) * Math.PI / 180);
                var (up, round) = Math.SinCos(land[i].North * Math.PI / 180);
                double x = round * across, y = up * upCos - round * depth * upSin, near = up * upSin + round * depth * upCos;
                nearness += near / land.Length;
                const double closer = 1.5;
                double reach = Math.Sqrt(x * x + y * y);
                double most = near > 0 && reach * closer < 1 ? 0.87 * closer : 0.87 / Math.Max(reach, 0.01); // beyond the rim: onto it
                edge[i] = (x * most, -y * most);
            }
            if (nearness > 0.12) pen.Shape(Theme.Green.Top, Theme.Good, edge[..land.Length]);
        }
        pen.Arc(0, 0, 0.93, 0.14, 0, 1, Theme.Ink);
        pen.Oval(-0.36, -0.46, 0.26, 0.14, Color.White.Fade(0.5f), turn: -0.7);
    });
}
