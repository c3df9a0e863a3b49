using Velmora.Game.Content.Clay;
using Velmora.Game.Content.Maps;
using Velmora.Game.Content.Scenery;
using Velmora.Game.Content.Tableaus;

namespace Velmora.Game.Core.Furniture;

/// <summary>A piece of savannah that floats in the sky: turf, trees behind, tall grass around, and the earth below.</summary>
static class Island
{
    /// <summary>The first ring of the turf's ragged edge.</summary>
    const int edge = 2;

    static readonly (float Radius, float Height, Color Color)[] rings =
    [
        (0, 0, Color.Hex("#C9CF5E")), (1.8f, 0, Color.Hex("#C3CC5A")), (2.42f, 0, Color.Hex("#A8BF4C")), (2.56f, -0.05f, Color.Hex("#8FAE42")),
        (2.58f, -0.17f, Color.Hex("#7A9A3C")), (2.5f, -0.19f, Color.Hex("#C58E5A")), (2.2f, -0.6f, Color.Hex("#A86F48")),
        (1.45f, -1.25f, Color.Hex("#8A5546")), (0.55f, -1.8f, Color.Hex("#6E463C")), (0, -1.95f, Color.Hex("#6E463C")),
    ];

    public static Visual Build(Quality quality) => new Glade(
        Ground(), Blades(quality), quality,
        (Prop.Acacia, 1.82f, -0.85f, 0.72f, 0.4f), (Prop.WideAcacia, -1.5f, -0.95f, 0.66f, 2), (Prop.Kopje, -0.05f, -1.15f, 0.62f, 1),
        (Prop.Bush, 0.85f, -1.2f, 0.6f, 0), (Prop.Bush, -0.95f, -1.2f, 0.5f, 2));

    static Mesh Ground()
    {
        var mesh = new Draft();
        mesh.Turned(rings, 72, 0.67f, (ring, turn) => ring < edge ? 0 : 0.03f * MathF.Sin(turn * 5) + 0.025f * MathF.Sin(turn * 11 + rings[ring].Height * 3));
        return mesh.Mesh;
    }

    static Mesh Blades(Quality quality)
    {
        var season = Season.Of(MapVisualStyle.Normal);
        var gardener = new Gardener(null, season, quality);
        var mesh = new Draft();
        var random = new Random(5);
        for (int i = 0; i < 1560; i++)
        {
            var (sin, cos) = MathF.SinCos(random.NextSingle() * MathF.Tau);
            float reach = MathF.Sqrt(random.NextSingle());
            var at = new Vector2(cos * 2.46f, sin * 1.62f) * reach;
            if (at.Y < -0.55f && reach > 0.55f || reach > 0.95f && at.Y < 0.6f)
                gardener.Tuft(mesh, random, at, 0.26f + 0.3f * MathF.Min(1, 0.4f - at.Y * 0.4f) * random.NextSingle(), 4, true);
            else if (random.NextSingle() < 0.12f) gardener.Tuft(mesh, random, at, 0.13f, 4, false);
            else if (random.NextSingle() < 0.035f) gardener.Flower(mesh, random, at, season.Flowers, 0.1f, 0.9f);
        }
        return mesh.Mesh;
    }
}
