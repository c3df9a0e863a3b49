using Velmora.Game.Content.Clay;
using Velmora.Game.Content.Effects;
using Velmora.Game.Content.Furniture;
using Velmora.Game.Content.Maps;
using Velmora.Game.Content.Scenery;
using Velmora.Game.Content.Tableaus;

namespace Velmora.Game.Match.Results;

/// <summary>Where a match ends: the winners on a flat rock, the losers in the grass around it, and a sky that suits the result.</summary>
public sealed class VictoryRock : Tableau
{
    const float top = 0.2f, stride = 1.16f, beside = 0.8f, largest = 215, dusk = 900; // metres; canvas units
    const float alone = 0.6f; // turned, so that one sees what it is even when it hangs its head
    const float volley = 2.4f;
    const int volleys = 4;

    /// <summary>Half the rock's width, in metres.</summary>
    float reach = 1.5f;

    readonly Particles confetti = Puffs.Confetti();

    public VictoryRock() : base("Victory rock", new Sunrise(860, 250, 250, clouds: true), 0.24f)
    {
        Picture.Add(new Picture("Dusk", Darken).Fill(0, dusk, 0, 0));
        World.Add(new Node("Confetti") { confetti }.With(n => (n.Layer, n.Position) = (Layer, new(0, 4.6f, 0.8f))));
    }

    /// <summary>What lies over the ground is easier to read there.</summary>
    void Darken(Painter paint, Box area) => paint.Round(area.Grow(2, 0, 2, 2), 0, Sky.Colors.Below.Fade(0), Sky.Colors.Below.Fade(0.9f));

    public void Celebrate()
    {
        confetti.Play();
        confetti.Emit(60);
        Run(async () =>
        {
            for (int i = 0; i < volleys; i++)
            {
                World.Add(Celebration.Fireworks().With(n => (n.Layer, n.Position) = (Layer, new(0, 0.6f, -4))));
                await Wait.RealSeconds(volley);
            }
        });
    }

    /// <summary>The time of day, and how it lights the animals.</summary>
    public void Light(Mood mood)
    {
        (Sky.Colors, Sun.Light, Sun.Sky, Sun.Bounce) = (mood.Sky, mood.Light, mood.Shade, mood.Ground);
        Refresh();
    }

    /// <summary>A place for one player's animals.</summary>
    /// <param name="closeUp">They are few, and so larger in the picture.</param>
    public GameOverAnimalModels Player(string name, Color ring, bool closeUp = true)
    {
        var models = new GameOverAnimalModels(ring, closeUp);
        World.Add(new Node(name) { models }.With(n => n.Layer = Layer));
        return models;
    }

    /// <summary>Gives everybody a place, and shows the rock.</summary>
    /// <param name="animals">Of each player.</param>
    /// <param name="feet">Where on the screen they stand.</param>
    public void Arrange(GameOverAnimalModels[] winners, GameOverAnimalModels[] losers, int animals, float feet)
    {
        int up = winners.Length * animals, number = 0;
        reach = up * stride / 2 + 0.4f;
        foreach (var player in winners) player.Places = [.. Enumerable.Range(0, animals).Select(_ => OnRock(number++, up))];
        number = 0;
        foreach (var player in losers) player.Places = [.. Enumerable.Range(0, animals).Select(_ => InGrass(number++))];
        Place(feet, MathF.Min(largest, Canvas.Screen.X / 2 / (reach + (losers.Length > 0 ? beside * 2 : beside))));
        Picture.Active = World.Active = true;
    }

    static (Vector3, float) OnRock(int number, int all)
    {
        float x = ((all - 1) / 2f - number) * stride;
        return (new(x, top, all > 3 ? number % 2 * 0.3f : 0.1f), all == 1 ? alone : x * 0.12f);
    }

    /// <summary>Left and right in turn, and then behind.</summary>
    (Vector3, float) InGrass(int number)
    {
        float side = number % 2 == 0 ? 1 : -1, row = number / 2;
        return (new(side * (reach + beside - row * 0.9f), 0, -0.35f - row * 1.25f), side * -0.35f);
    }

    protected override Visual Scenery(Quality quality) => new Glade(Ground(), Blades(quality), quality,
        (Prop.Acacia, 3.1f, -2.5f, 1, 0.4f), (Prop.WideAcacia, -3, -2.7f, 1, 2), (Prop.Kopje, 1.9f, -2.6f, 0.7f, 1), (Prop.Bush, -1.6f, -2.5f, 0.8f, 0), (Prop.Bush, 2.6f, -1.5f, 0.6f, 2), (Prop.Stones, -2.7f, 1.2f, 0.8f, 1));

    Mesh Ground()
    {
        var mesh = new Draft();
        (float, float, Color)[] hill =
        [
            (0, 0, Color.Hex("#C9CF5E")), (2.4f, 0, Color.Hex("#B9C654")), (3.6f, -0.06f, Color.Hex("#A3BA48")), (5, -0.35f, Color.Hex("#86A43E")), (8, -1.6f, Color.Hex("#5E7C38")), (11, -4, Color.Hex("#46602F")),
        ];
        mesh.Turned(hill, 64, 0.9f, (_, _) => 0);
        (float, float, Color)[] rock =
        [
            (0, top, Color.Hex("#F0DEBC")), (reach * 0.93f, top, Color.Hex("#E6CFA8")), (reach, top - 0.05f, Color.Hex("#D9BFA0")), (reach * 1.03f, 0.02f, Color.Hex("#A88C7C")), (reach * 1.06f, -0.05f, Color.Hex("#8C7468")),
        ];
        mesh.Turned(rock, 40, 0.62f, (ring, turn) => ring == 0 ? 0 : 0.025f * MathF.Sin(turn * 7) + 0.02f * MathF.Sin(turn * 12 + ring));
        return mesh.Mesh;
    }

    Mesh Blades(Quality quality)
    {
        var season = Season.Of(MapVisualStyle.Normal);
        var gardener = new Gardener(null, season, quality);
        var mesh = new Draft();
        var random = new Random(11);
        for (int i = 0; i < 2600; i++)
        {
            var at = new Vector2(random.NextSingle() * 9 - 4.5f, random.NextSingle() * 5.6f - 3.6f);
            if ((at / new Vector2(reach * 1.1f, reach * 0.7f)).LengthSquared() < 1) continue;
            bool wild = at.Y < -1.7f || MathF.Abs(at.X) > 3.3f;
            if (wild) gardener.Tuft(mesh, random, at, 0.3f + 0.25f * random.NextSingle(), 4, true);
            else if (random.NextSingle() < 0.2f) gardener.Tuft(mesh, random, at, 0.14f, 4, false);
            else if (random.NextSingle() < 0.06f) gardener.Flower(mesh, random, at, season.Flowers, 0.1f, 1);
        }
        return mesh.Mesh;
    }
}
