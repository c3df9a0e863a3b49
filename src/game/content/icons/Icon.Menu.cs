namespace Velmora.Game.Content.Icons;

public static partial class Icon
{
    public static Sprite Gear(Color color, Color hole) => Sign(pen =>
    {
        for (int i = 0; i < 8; i++)
        {
            var (s, c) = Math.SinCos(i * Math.Tau / 8);
            pen.Line(c * 0.5, s * 0.5, c * 0.84, s * 0.84, 0.3, color);
        }
        pen.Disc(0, 0, 0.7, color);
        pen.Disc(0, 0, 0.3, hole);
    });

    public static Sprite Note(Color color, bool on = true) => Sign(pen =>
    {
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            pen.Oval(side * 0.45 - 0.12, 0.6, 0.3, 0.23, color, turn: -0.3);
            pen.Line(side * 0.45 + 0.1, 0.55, side * 0.45 + 0.1, -0.65, 0.14, color);
        }
        pen.Line(-0.35, -0.68, 0.55, -0.68, 0.3, color);
        if (!on) Off(pen);
    });

    /// <summary>Crossed out.</summary>
    static void Off(Pen pen)
    {
        pen.Line(-0.8, -0.8, 0.8, 0.8, 0.42, Theme.Paper);
        pen.Line(-0.8, -0.8, 0.8, 0.8, 0.22, Theme.Bad);
    }

    public static Sprite Globe(Color color) => Sign(pen =>
    {
        pen.Arc(0, 0, 0.86, 0.17, 0, 1, color);
        pen.Line(-0.8, 0, 0.8, 0, 0.14, color);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1]) pen.Arc(-side * 0.62, 0, 1.02, 0.14, side > 0 ? 0.1 : 0.6, side > 0 ? 0.4 : 0.9, color, false);
    });

    public static Sprite Clock(Color rim) => Sign(pen =>
    {
        pen.Disc(0, 0, 1, rim);
        pen.Disc(0, 0, 0.76, Color.White);
        Strokes(pen, 0.17, rim, (0, -0.48), (0, 0), (0.34, 0.12));
    });

    public static Sprite Person(Color color) => Sign(pen => Person(pen, 0, 1, color, null));

    static void Person(Pen pen, double x, double size, Color color, Color? low)
    {
        pen.Disc(x, -0.42, 0.42 * size, color, low);
        pen.Oval(x, 0.52, 0.7 * size, 0.46 * size, color, low);
    }

    public static readonly Sprite People = Sign(pen => { Person(pen, 0.45, 0.8, Theme.PaperShade, null); Person(pen, -0.28, 1, Theme.Paper, null); });

    /// <summary>A bot's picture.</summary>
    public static readonly Sprite Robot = Sign(pen =>
    {
        pen.Line(0, -0.6, 0, -0.86, 0.14, Theme.InkSoft);
        pen.Disc(0, -0.88, 0.13, Theme.Gold);
        pen.Plate(-0.8, -0.6, 0.8, 0.66, 0.34, Palette.SilverMetal.Light, Palette.SilverMetal.Deep);
        pen.Plate(-0.6, -0.34, 0.6, 0.2, 0.24, Theme.Ink);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1]) pen.Disc(side * 0.3, -0.07, 0.14, Theme.Blue.Top);
        pen.Line(-0.24, 0.42, 0.24, 0.42, 0.1, Theme.InkSoft);
    });

    public static readonly Sprite Padlock = Sign(pen =>
    {
        pen.Arc(0, -0.32, 0.42, 0.42, 0.75, 1.25, Theme.Ink, false);
        pen.Arc(0, -0.32, 0.42, 0.2, 0.75, 1.25, Palette.SilverMetal.Light, false);
        pen.Plate(-0.84, -0.34, 0.84, 0.98, 0.3, Theme.Ink);
        pen.Plate(-0.7, -0.2, 0.7, 0.84, 0.2, Palette.GoldMetal.Light, Palette.GoldMetal.Deep);
        pen.Disc(0, 0.22, 0.18, Theme.Ink);
        pen.Line(0, 0.25, 0, 0.54, 0.15, Theme.Ink);
    });

    public static readonly Sprite List = Sign(pen =>
    {
        pen.Plate(-0.78, -0.97, 0.78, 0.97, 0.3, Theme.Paper, Theme.PaperShade);
        for (int i = -1; i <= 1; i++)
        {
            pen.Disc(-0.42, i * 0.52, 0.18, i < 1 ? Theme.Good : Theme.InkSoft);
            pen.Line(-0.08, i * 0.52, 0.46, i * 0.52, 0.17, Theme.InkSoft);
        }
    });

    public static readonly Sprite Camera = Sign(pen =>
    {
        pen.Plate(-0.4, -0.78, 0.4, 0, 0.16, Theme.InkSoft);
        pen.Plate(-0.95, -0.54, 0.95, 0.74, 0.24, Theme.InkSoft);
        pen.Disc(0, 0.1, 0.46, Theme.Paper);
        pen.Disc(0, 0.1, 0.3, Theme.Blue.Top, Theme.Blue.Bottom);
    });

    /// <summary>Seasonal events, by their flowers and fruit.</summary>
    public static readonly Sprite Midsummer = Sign(pen =>
    {
        pen.Arc(0, 0, 0.66, 0.24, 0, 1, Theme.Good);
        for (int i = 0; i < 6; i++)
        {
            var (s, c) = Math.SinCos(i * Math.Tau / 6);
            Flower(pen.Part(c * 0.68, s * 0.68, 0.32), i % 2 == 0 ? Color.White : Color.Hex("#FF9FC5"));
        }
    });

    static void Flower(Pen pen, Color petals)
    {
        for (int i = 0; i < 5; i++) { var (s, c) = Math.SinCos(i * Math.Tau / 5); pen.Disc(c * 0.55, s * 0.55, 0.46, petals); }
        pen.Disc(0, 0, 0.38, Theme.Gold);
    }

    public static readonly Sprite Halloween = Sign(pen =>
    {
        pen.Line(0, -0.6, 0.14, -0.9, 0.2, Theme.Good);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1]) pen.Oval(side * 0.48, 0.12, 0.5, 0.7, Color.Hex("#FF9A2E"), Color.Hex("#D2601A"));
        pen.Oval(0, 0.12, 0.5, 0.76, Color.Hex("#FFB04A"), Color.Hex("#E87A1E"));
        foreach (int side in (ReadOnlySpan<int>)[-1, 1]) pen.Shape(Theme.Ink, null, (side * 0.2, 0.02), (side * 0.56, 0.02), (side * 0.36, -0.3));
        pen.Shape(Theme.Ink, null, (-0.5, 0.26), (0.5, 0.26), (0.24, 0.56), (0, 0.44), (-0.24, 0.56));
    });

    public static readonly Sprite Winter = Sign(pen =>
    {
        for (int i = 0; i < 6; i++)
        {
            var (s, c) = Math.SinCos(i * Math.Tau / 6);
            (double, double) P(double along, double aside) => (c * along - s * aside, s * along + c * aside);
            Strokes(pen, 0.17, Color.Hex("#8FDCFF"), (0, 0), P(0.9, 0));
            Strokes(pen, 0.14, Color.Hex("#8FDCFF"), P(0.78, 0.24), P(0.52, 0), P(0.78, -0.24));
        }
    });
}
