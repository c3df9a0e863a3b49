using Velmora.Game.Content.Animals;
using Velmora.Sim;

namespace Velmora.Game.Content.Icons;

/// <summary>An animal's own emotes: its head from the front, in the colours of its default skin, crying, laughing or taunting.</summary>
public static partial class AnimalFace
{
    public static Sprite Of(AnimalType animal, Emote emote)
    {
        var species = Species.Of(animal);
        var paints = new Paints(Skins.All[species.Kind][0], species);
        return (paint, area) =>
        {
            var pen = new Pen(paint, area).Part(0, species.Horns == Horns.Lyre ? 0.16 : 0.06, species.Mane > 0 || species.Ears == Ears.Fan ? 0.86 : 0.93);
            Head(pen with { Rim = 0.09 }, species, paints);
            Head(pen, species, paints);
            Expression(pen, species, paints, emote);
        };
    }

    static ReadOnlySpan<int> Sides => [-1, 1];

    static void Head(Pen pen, Species animal, Paints paint)
    {
        if (animal.Mane > 0)
            for (int i = 0; i < 12; i++)
            {
                var (s, c) = Math.SinCos(i * Math.Tau / 12);
                pen.Disc(c * 0.72, 0.1 + s * 0.72, 0.28, paint.Mane.Mix(Color.White, i % 2 * 0.12f));
            }
        if (animal.Crest > 0) for (int i = -1; i <= 1; i++) pen.Oval(i * 0.2, -0.66 - (i == 0 ? 0.08 : 0), 0.16, 0.26, paint.Mane, turn: i * 0.4);
        foreach (int side in Sides) { Ear(pen, animal, paint, side); Horn(pen, animal, paint, side); }
        if (animal.Jaw)
        {
            foreach (int side in Sides) pen.Disc(side * 0.42, -0.42, 0.32, paint.Coat);
            pen.Oval(0, -0.08, 0.72, 0.5, paint.Coat);
            pen.Oval(0, 0.46, 0.8, 0.56, paint.Muzzle.Mix(Color.White, 0.15f), paint.Coat);
            foreach (double x in (ReadOnlySpan<double>)[-0.6, -0.42, 0.42, 0.6]) pen.Shape(Color.White, null, (x - 0.08, 0.42), (x + 0.08, 0.42), (x, 0.6));
            return;
        }
        pen.Oval(0, 0, animal.Heavy ? 0.76 : 0.7, 0.68, paint.Coat.Mix(Color.White, 0.1f), paint.Coat);
        if (animal.Ruff > 0)
            foreach (int side in Sides)
                pen.Shape(paint.Mane, null, (side * 0.3, 0.2), (side * 0.94, 0.24), (side * 0.74, 0.42), (side * 0.84, 0.62), (side * 0.3, 0.66));
        Marks(pen, paint);
        if (animal.Beard > 0) pen.Oval(0, 0.84, 0.26, 0.3, paint.Mane);
        double wide = animal.Kind switch
        {
            AnimalType.Hippo => 0.82,
            AnimalType.Warthog or AnimalType.Wildebeest => 0.56,
            AnimalType.Elephant => 0.4,
            _ => 0.48,
        };
        double high = animal.Kind == AnimalType.Hippo ? 0.5 : animal.Mane > 0 || animal.Ruff > 0 ? 0.34 : 0.42;
        var muzzle = paint.Muzzle.Mix(Color.White, paint.Muzzle.G < 100 ? 0.3f : 0); // a dark one would hide the mouth
        pen.Oval(0, 0.46, wide, high, muzzle.Mix(Color.White, 0.12f), muzzle);
    }

    static void Ear(Pen pen, Species animal, Paints paint, int side)
    {
        switch (animal.Ears)
        {
            case Ears.Fan:
                pen.Oval(side * 0.78, -0.1, 0.42, 0.56, paint.Coat, turn: side * -0.25);
                pen.Oval(side * 0.8, -0.08, 0.29, 0.42, paint.Ear, turn: side * -0.25);
                break;
            case Ears.Leaf:
                pen.Oval(side * 0.74, -0.3, 0.34, 0.17, paint.Coat, turn: side * -0.5);
                pen.Oval(side * 0.76, -0.3, 0.22, 0.09, paint.Ear, turn: side * -0.5);
                break;
            case Ears.Point:
                pen.Shape(paint.Coat, null, (side * 0.16, -0.48), (side * 0.62, -1.02), (side * 0.72, -0.2));
                pen.Shape(paint.Ear, null, (side * 0.34, -0.5), (side * 0.58, -0.84), (side * 0.62, -0.34));
                break;
            case Ears.Round when animal.Ear > 0:
                double size = animal.Kind == AnimalType.Hippo ? 0.17 : 0.26;
                pen.Disc(side * 0.56, -0.54, size, animal.Mane > 0 ? paint.Coat : paint.Coat.Mix(paint.Dark, 0.15f));
                pen.Disc(side * 0.56, -0.5, size * 0.6, paint.Ear);
                break;
        }
    }

    static void Horn(Pen pen, Species animal, Paints paint, int side)
    {
        switch (animal.Horns)
        {
            case Horns.Lyre:
                ReadOnlySpan<(double X, double Y)> way = [(0.14, -0.5), (0.34, -0.74), (0.36, -0.92), (0.24, -1.1)];
                for (int i = 1; i < way.Length; i++) pen.Line(side * way[i - 1].X, way[i - 1].Y, side * way[i].X, way[i].Y, 0.17 - i * 0.02, paint.Horn);
                break;
            case Horns.Bull: pen.Arc(side * 0.58, -0.7, 0.3, 0.17, side > 0 ? 0.12 : 0.44, side > 0 ? 0.56 : 0.88, paint.Horn); break;
            case Horns.Ossicones:
                pen.Line(side * 0.24, -0.5, side * 0.3, -0.86, 0.15, paint.Coat);
                pen.Disc(side * 0.31, -0.88, 0.14, paint.Mark);
                break;
        }
    }

    static void Marks(Pen pen, Paints paint)
    {
        if (pen.Rim > 0) return;
        switch (paint.Pattern)
        {
            case Pattern.ZebraStripes or Pattern.TigerStripes:
                pen.Shape(paint.Mark, null, (-0.08, -0.64), (0.08, -0.64), (0, -0.24));
                foreach (int side in Sides)
                {
                    pen.Shape(paint.Mark, null, (side * 0.2, -0.6), (side * 0.34, -0.54), (side * 0.16, -0.3));
                    pen.Shape(paint.Mark, null, (side * 0.68, -0.08), (side * 0.68, 0.06), (side * 0.46, 0.02));
                    pen.Shape(paint.Mark, null, (side * 0.66, 0.18), (side * 0.6, 0.32), (side * 0.44, 0.2));
                }
                break;
            case Pattern.Patches:
                ReadOnlySpan<(double, double, double)> patches =
                    [(0, -0.44, 0.16), (-0.5, 0.1, 0.12), (0.5, 0.1, 0.12), (-0.34, -0.42, 0.09), (0.34, -0.42, 0.09)];
                foreach (var (x, y, r) in patches) pen.Disc(x, y, r, paint.Mark);
                break;
            case Pattern.Spots or Pattern.BigSpots:
                ReadOnlySpan<(double, double)> spots = [(0, -0.5), (-0.22, -0.42), (0.22, -0.42), (-0.56, 0.12), (0.56, 0.12), (0, -0.32)];
                foreach (var (x, y) in spots) pen.Disc(x, y, 0.065, paint.Mark);
                break;
            case Pattern.FlankBand:
                pen.Oval(0, -0.1, 0.13, 0.42, paint.Belly);
                break;
            case Pattern.ShoulderBars:
                pen.Oval(0, -0.1, 0.24, 0.5, paint.Mark);
                break;
        }
    }
}
