namespace Velmora.Game.Content.Tableaus;

/// <summary>Sky over the savannah in the early morning, with the sun where it is wanted and rays that turn slowly.</summary>
/// <param name="above">How high the sun stands over the horizon.</param>
public sealed class Sunrise(float horizon, float above, float radius, bool clouds = false) : Element("Sky")
{
    /// <summary>Where sky and ground meet, from the element's upper edge.</summary>
    public float Horizon { get; set; } = horizon;

    /// <summary>Off on slow machines: what stands still costs next to nothing.</summary>
    public bool Moves { get; set; } = true;

    public SkyColors Colors { get; set; } = SkyColors.Morning;

    static readonly (float X, float Y, float Size)[] places = [(190, -640, 1.5f), (905, -560, 1.7f), (160, 440, 1.2f), (900, 470, 1.4f)];
    static readonly (float X, float Y, float Radius)[] puffs = [(-44, 6, 26), (-12, -8, 36), (28, -2, 31), (58, 8, 22)];

    protected override void Draw(Painter paint)
    {
        double time = Moves ? App?.Clock.Real ?? 0 : 0;
        float far = Area.Y, horizon = Horizon;
        var sun = new Vector2(Area.X / 2, horizon - above);
        paint.Round(new(-2, -2, Area.X + 4, horizon + 3), 0, Colors.Top, Colors.Haze);
        paint.Round(new(-2, horizon, Area.X + 4, Area.Y - horizon + 2), 0, Colors.Haze, Colors.Below);
        for (int i = 0; i < 17; i++)
        {
            float turn = (float)(i * Math.Tau / 17 + time * 0.04 % Math.Tau);
            paint.Fill([sun, Toward(turn - 0.09f), Toward(turn + 0.09f)], Colors.Ray);
        }
        paint.Circle(sun, radius * 1.4f, Colors.Sun.Fade(0.2f), feather: radius * 0.55f);
        paint.Circle(sun, radius, Colors.Sun, Colors.SunLow);
        if (!clouds) return;
        foreach (var (x, y, size) in places)
            foreach (var (dx, dy, r) in puffs)
            {
                var middle = new Vector2(x + dx * size + 14 * (float)Math.Sin(time * 0.2 + x), horizon + y + dy * size);
                paint.Ellipse(middle, new Vector2(1.25f, 0.8f) * r * size, Colors.Cloud.Mix(Color.White, 0.8f), Colors.Cloud);
            }

        Vector2 Toward(float turn) { var (s, c) = MathF.SinCos(turn); return sun + new Vector2(c, s) * far; }
    }
}
