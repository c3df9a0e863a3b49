using Velmora.Game.Content.Animals;
using Velmora.Game.Content.Maps;
using Velmora.Sim;

namespace Velmora.Game.Match.Views.Meadow;

static class Showcase
{
    /// <summary>Tall grass in all its states: untouched, eaten by thirds, calling the hungry, and opened around somebody hidden.</summary>
    [Exhibit("match/grass/normal", "Grasslands", MapVisualStyle.Normal)]
    [Exhibit("match/grass/autumn", "Grasslands", MapVisualStyle.Autumn)]
    [Exhibit("match/grass/winter", "VelmoraRevised", MapVisualStyle.Winter)]
    internal static Node States(string scene, MapVisualStyle style)
    {
        var camera = MatchCamera.New();
        camera.Size = 6;
        var map = MapFile.Load(scene);
        var region = map.Grass.Select((patch, number) => (patch, number)).GroupBy(g => g.patch.Region)
            .MaxBy(g => g.Count())!.OrderByDescending(g => g.patch.At.Y).ThenBy(g => g.patch.At.X).ToArray();
        var middle = region.Aggregate(Vector2.Zero, (sum, g) => sum + g.patch.At.Flat()) / region.Length;
        var scenery = new MapScenery(map, style, camera);
        return new Node("Grass")
        {
            MatchCamera.Over(new(middle.X, 0, middle.Y), camera), new Node("Map") { scenery, new Dress(scenery, [.. region.Select(g => g.number)]) },
            new Node("Hidden") { new Animal(AnimalType.Gazelle) { Act = Act.Eat, Opacity = 0.6f, Glow = new(0.35f, 0.42f, 0.3f) } }
                .With(n => n.Position = Place(region[^1].patch)),
            new Node("Eating") { new Animal(AnimalType.Zebra) { Act = Act.Eat } }.With(n => n.Position = Place(region[0].patch) + new Vector3(-1.2f, 0, 0)),
        };

        static Vector3 Place(MapGrass patch) { var at = patch.At.Flat(); return new(at.X, 0, at.Y); }
    }

    /// <summary>From stubble to full height, each a model of its own.</summary>
    [Exhibit("match/grass/layered")]
    internal static Node Layers()
    {
        var camera = MatchCamera.New();
        camera.Size = 4;
        var map = MapFile.Load("Grasslands");
        var gardener = new Gardener(null, Season.Of(MapVisualStyle.Normal), Quality.High);
        var all = new Node("Grass") { MatchCamera.Over(new(3.6f, 0, -9), camera), new Node("Map") { new MapScenery(map, MapVisualStyle.Normal, camera) } };
        foreach (var level in Enum.GetValues<GrassLevel>())
            all.Add(new LayeredGrass(gardener, new(3.6f + ((int)level % 2 - 0.5f) * 2.2f, -9 + ((int)level / 2 - 0.5f) * 2.4f)).Build(level));
        return all;
    }

    sealed class Dress(MapScenery scenery, int[] patches) : Component
    {
        static readonly PatchLook[] looks = [new(), new() { Eaten = 0.33f }, new() { Eaten = 0.66f },
            new() { Eaten = 1 }, new() { Glow = 1 }, new() { Shake = 1 }];

        protected override void OnStart()
        {
            for (int i = 0; i < patches.Length; i++) scenery.Grass[patches[i]] = i == patches.Length - 1 ? new() { SeeThrough = 1 } : looks[i % looks.Length];
        }
    }
}
