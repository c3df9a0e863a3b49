namespace Velmora.Game.Content.Effects;

/// <summary>
/// Clouds of small soft things. Put one on a node, then <c>Emit(n)</c> for a burst, or <c>Play()</c> and <c>Stop()</c> for what lasts; its
/// <c>Rate</c> may change at any time.
/// </summary>
public static class Puffs
{
    static readonly Color sand = Color.Hex("#FFF3D8"), water = Color.Hex("#E8FBFF"), rot = Color.Hex("#A8E07A");
    static readonly Color[] confetti = [Theme.Gold, Theme.Blue.Top, Theme.Red.Top, Theme.Green.Top, Theme.Violet.Top, Color.White];

    /// <summary>Kicked up by a quick turn, a landing or a foot.</summary>
    public static Particles Dust() => new(40)
    {
        Birth = random => new()
        {
            Position = Flat(random, 0.2f) + new Vector3(0, 0.08f, 0),
            Velocity = Flat(random, 0.7f) + new Vector3(0, 0.5f, 0),
            Life = 0.35f + random.NextSingle() * 0.3f, Size = 0.34f, Growth = 0.9f, Color = sand.Fade(0.75f),
        },
    };

    /// <summary>Behind a runner.</summary>
    public static Particles Trail(Color? color = null) => new(60)
    {
        Rate = 7,
        Birth = random => new()
        {
            Position = Flat(random, 0.18f) + new Vector3(0, 0.1f, 0),
            Velocity = Flat(random, 0.15f) + new Vector3(0, 0.3f, 0),
            Life = 0.7f, Size = 0.3f, Growth = 0.7f, Color = (color ?? sand).Fade(0.7f),
        },
    };

    /// <summary>Blades from a feeding mouth, leaves from a shaken tree.</summary>
    public static Particles Leaves(Color light, Color dark) => new(50)
    {
        Pull = new(0, -4.5f, 0),
        Birth = random => new()
        {
            Position = Flat(random, 0.3f),
            Velocity = Flat(random, 1.1f) + new Vector3(0, 1.4f + random.NextSingle() * 1.4f, 0),
            Life = 0.5f + random.NextSingle() * 0.5f, Size = 0.22f + random.NextSingle() * 0.1f,
            Flat = 0.55f, Turn = random.NextSingle() * 6, Spin = 9 * random.NextSingle() - 4.5f, Color = dark.Mix(light, random.NextSingle()),
        },
    };

    /// <summary>Something precious: pickups, rewards.</summary>
    public static Particles Sparkles(Color color) => new(40)
    {
        Rate = 5,
        Birth = random => new()
        {
            Position = Flat(random, 0.45f) + new Vector3(0, random.NextSingle() * 0.5f, 0),
            Velocity = new(0, 0.5f, 0),
            Life = 0.8f, Size = 0.15f + random.NextSingle() * 0.12f, Growth = -0.12f, Color = color.Mix(Color.White, random.NextSingle() * 0.7f),
        },
    };

    /// <summary>It flies apart in all directions: a pickup that is taken, a prey that is caught.</summary>
    public static Particles Burst(Color color) => new(40)
    {
        Pull = new(0, -3, 0),
        Birth = random => new()
        {
            Velocity = Vector3.Normalize(Flat(random, 1) + new Vector3(0, 0.35f + random.NextSingle(), 0)) * (2 + random.NextSingle() * 2.5f),
            Life = 0.45f + random.NextSingle() * 0.35f, Size = 0.32f, Growth = -0.2f, Color = color.Mix(Color.White, random.NextSingle() * 0.6f),
        },
    };

    public static Particles Splash() => new(40)
    {
        Pull = new(0, -7, 0),
        Birth = random => new()
        {
            Position = Flat(random, 0.25f),
            Velocity = Flat(random, 1.2f) + new Vector3(0, 2 + random.NextSingle() * 1.5f, 0),
            Life = 0.5f, Size = 0.22f, Growth = -0.1f, Color = water.Fade(0.9f),
        },
    };

    /// <summary>Around somebody who turns into a zombie.</summary>
    public static Particles Infection() => new(60)
    {
        Rate = 5,
        Birth = random => new()
        {
            Position = Flat(random, 0.5f) + new Vector3(0, random.NextSingle() * 0.6f, 0),
            Velocity = new(0, 0.6f, 0),
            Life = 0.9f, Size = 0.16f + random.NextSingle() * 0.2f, Color = rot.Fade(0.75f),
        },
    };

    /// <summary>For winners; it rains from the node.</summary>
    public static Particles Confetti() => new(160)
    {
        Rate = 45, Pull = new(0, -0.8f, 0),
        Birth = random => new()
        {
            Position = new(random.NextSingle() * 8 - 4, random.NextSingle(), random.NextSingle() - 0.5f),
            Velocity = Flat(random, 0.5f) - new Vector3(0, 1.2f, 0),
            Life = 4.5f, Size = 0.19f,
            Flat = 0.5f, Turn = random.NextSingle() * 6, Spin = random.NextSingle() * 12 - 6, Color = confetti[random.Next(confetti.Length)],
        },
    };

    /// <summary>One rocket that bursts at the node: emit some forty at once.</summary>
    public static Particles Firework(Color color) => new(120)
    {
        Pull = new(0, -1.2f, 0),
        Birth = random =>
        {
            var (sin, cos) = MathF.SinCos(random.NextSingle() * MathF.Tau);
            return new()
            {
                Velocity = new Vector3(cos, sin, 0) * (2.2f + random.NextSingle() * 0.5f),
                Life = 0.9f + random.NextSingle() * 0.4f, Size = 0.24f, Growth = -0.08f, Color = color.Mix(Color.White, random.NextSingle() * 0.5f),
            };
        },
    };

    static Vector3 Flat(Random random, float reach)
    {
        var (sin, cos) = MathF.SinCos(random.NextSingle() * MathF.Tau);
        return new Vector3(cos, 0, sin) * (MathF.Sqrt(random.NextSingle()) * reach);
    }
}
