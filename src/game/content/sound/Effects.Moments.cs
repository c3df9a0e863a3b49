using static Velmora.Game.Content.Sound.Instruments;
using static Velmora.Game.Content.Sound.Synth;

namespace Velmora.Game.Content.Sound;

// What players remember of a round.
static partial class Effects
{
    /// <summary>The bite that finishes a patch: blades tear, teeth close.</summary>
    public static float[] Bite() =>
        new float[Frames(0.36)].Add(Grains(0.2, 0.03, 0.05, 2100, 0.9, 0.5, 3)).Add(Knock(1450, 0.010, 1.1), 0.10).Add(Knock(520, 0.022, 1), 0.105)
            .Add(Pop(300, 520, 0.1), 0.12, 0.35).LowPass(6500).Soften(0.003, 0.03);

    /// <summary>A leap that lands: air, two bodies on the ground, dust.</summary>
    public static float[] Caught() =>
        new float[Frames(0.75)]
            .Add(Swish(700, 1900, 0.2, 6), 0, 0.5).Add(DrumBass(0, 0, 1), 0.16, 0.8).Add(Knock(430, 0.03, 1.2), 0.16).Add(DrumSlap(0, 0, 0.8), 0.19, 0.3)
            .Add(Pop(620, 170, 0.28), 0.24, 0.4).Add(Grains(0.4, 0.04, 0.1, 1500, 0.7, 0.7, 8), 0.2, 0.5).Soften(0.002, 0.08);

    /// <summary>A tired animal: out through the mouth, in through the nose. It repeats without a seam, slower the heavier the animal is.</summary>
    public static float[] Panting(double weight, int seed)
    {
        double breath = 0.42 + 0.28 * weight, throat = 1 + 0.5 * weight;
        var dice = new Dice(seed);
        Filter low = new(), high = new();
        return Draw(breath * 4, t =>
        {
            double at = t % breath / breath, deep = 1 - 0.18 * ((int)(t / breath) % 2);
            bool leaving = at < 0.56;
            double way = leaving ? at / 0.56 : (at - 0.56) / 0.44, swell = Math.Pow(Math.Sin(Math.PI * Math.Pow(way, leaving ? 0.6 : 1.1)), 2);
            double air = dice.Noise() * swell * deep * (leaving ? 1 : 0.42);
            var (hz, overtone) = leaving ? (820 - 260 * way, 2300.0) : (1250 + 250 * way, 3100.0);
            return low.Tune(hz / throat, 2.2).Feed(air).Band + 0.35 * high.Tune(overtone / throat, 2.5).Feed(air).Band;
        }).LowPass(4200);
    }

    /// <summary>A rocket for the winners: up, open, and a slow rain of sparks.</summary>
    public static float[] Firework(int seed)
    {
        var (sky, dice) = (new float[Frames(2.1)], new Dice(seed));
        sky.Add(Whistle(dice.Between(700, 900), dice.Between(1700, 2100), 0.5), 0, 0.07).Add(Swish(900, 3000, 0.5, seed), 0, 0.25);
        sky.Add(BigDrum(0, 0, 0.8), 0.5, 0.8).Add(Knock(700, 0.05, 1), 0.5);
        for (int i = 0; i < 46; i++)
        {
            double late = Math.Pow(dice.Between(0, 1), 1.3);
            sky.Add(Knock(dice.Between(2200, 4800), 0.004, 1), 0.62 + 1.3 * late, 0.9 * (1 - 0.8 * late));
        }
        return sky.LowPass(7000).Soften(0.01, 0.15);
    }
}
