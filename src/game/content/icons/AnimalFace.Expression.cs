using Velmora.Game.Content.Animals;
using Velmora.Sim;

namespace Velmora.Game.Content.Icons;

public static partial class AnimalFace
{
    static void Expression(Pen pen, Species animal, Paints paint, Emote emote)
    {
        double eyes = animal.Jaw ? -0.44 : -0.06, apart = animal.Jaw ? 0.42 : 0.33;
        foreach (int side in Sides) Eye(pen, animal, paint, emote, side, side * apart, eyes);
        if (animal.Kind == AnimalType.Cheetah)
            foreach (int side in Sides) pen.Arc(side * 0.02, 0.16, 0.26, 0.07, side > 0 ? 0.2 : 0.65, side > 0 ? 0.35 : 0.8, paint.Mark);

        double nose = animal.Jaw ? 0.1 : animal.Kind == AnimalType.Hippo ? 0.2 : 0.26;
        if (animal.Trunk) { Trunk(pen, paint, emote); return; }
        if (animal.Kind is AnimalType.Hippo or AnimalType.Warthog || animal.Jaw) foreach (int side in Sides) pen.Oval(side * 0.2, nose, 0.08, 0.06, paint.Nose);
        else pen.Oval(0, nose, 0.17, 0.11, paint.Nose);

        double mouth = nose + 0.18, wide = animal.Jaw ? 0.46 : animal.Kind == AnimalType.Hippo ? 0.4 : 0.28;
        if (emote == Emote.Cry) pen.Arc(0, mouth + 0.3, 0.2, 0.09, 0.82, 1.18, Theme.Ink);
        else Icon.Grin(pen, mouth, wide, emote == Emote.Taunt);
        if (animal.Jaw || animal.Kind == AnimalType.Hippo && emote != Emote.Cry)
            foreach (double x in (ReadOnlySpan<double>)[-0.24, 0.24]) pen.Shape(Color.White, null, (x - 0.09, mouth), (x + 0.09, mouth), (x, mouth + 0.17));
        if (animal.Horns == Horns.WarthogTusks)
            foreach (int side in Sides)
            {
                double from = side > 0 ? 0.2 : 0.45, to = side > 0 ? 0.55 : 0.8;
                pen.Arc(side * 0.5, 0.42, 0.2, 0.17, from, to, Theme.Ink);
                pen.Arc(side * 0.5, 0.42, 0.2, 0.1, from, to, paint.Horn);
            }
    }

    static void Eye(Pen pen, Species animal, Paints paint, Emote emote, int side, double x, double y)
    {
        if (emote == Emote.Laugh || emote == Emote.Taunt && side > 0) pen.Arc(x, y + 0.08, 0.15, 0.11, 0.75, 1.25, Theme.Ink);
        else
        {
            pen.Oval(x, y, 0.17, 0.2, Theme.Ink);
            if (animal.Predator) { pen.Oval(x, y, 0.12, 0.15, paint.Iris); pen.Oval(x, y, 0.045, 0.13, Theme.Ink); }
            pen.Disc(x + 0.05, y - 0.08, 0.055, Color.White);
        }
        if (emote == Emote.Taunt && side < 0) pen.Line(x - 0.17, y - 0.32, x + 0.16, y - 0.22, 0.09, Theme.Ink);
        if (emote != Emote.Cry) return;
        pen.Line(x - side * 0.14, y - 0.34, x + side * 0.15, y - 0.24, 0.08, Theme.Ink);
        pen.Oval(x + side * 0.14, y + 0.34, 0.15, 0.22, Theme.Ink);
        pen.Oval(x + side * 0.14, y + 0.34, 0.1, 0.17, Color.White, Theme.Blue.Top);
    }

    /// <summary>An elephant shows its mood with the trunk: hanging, swung up, or blowing.</summary>
    static void Trunk(Pen pen, Paints paint, Emote emote)
    {
        if (emote != Emote.Cry) Icon.Grin(pen.Part(-0.2, 0, 1), 0.44, 0.25, emote == Emote.Taunt);
        foreach (int side in Sides)
        {
            pen.Line(side * 0.42, 0.34, side * 0.56, 0.56, 0.2, Theme.Ink);
            pen.Line(side * 0.42, 0.34, side * 0.56, 0.56, 0.11, paint.Horn);
        }
        ReadOnlySpan<(double X, double Y)> way = emote == Emote.Cry
            ? [(0, 0.16), (0, 0.5), (0.02, 0.78), (0.1, 0.92)]
            : [(0.04, 0.16), (0.1, 0.4), (0.3, 0.56), (0.56, 0.5), (0.68, 0.26)];
        foreach (bool rim in (ReadOnlySpan<bool>)[true, false])
            for (int i = 1; i < way.Length; i++)
                pen.Line(way[i - 1].X, way[i - 1].Y, way[i].X, way[i].Y, 0.27 - i * 0.02 + (rim ? 0.13 : 0), rim ? Theme.Ink : paint.Coat);
    }
}
