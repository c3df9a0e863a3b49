using Velmora.Game.Content.Animals;
using Velmora.Game.Content.Effects;
using Velmora.Sim;

namespace Velmora.Game.Content.Maps;

/// <summary>Moments of play on every map.</summary>
static class Showcase
{
    [Exhibit("maps/grassland", "Grasslands", MapVisualStyle.Normal, 0.4f, 11.6f)]
    [Exhibit("maps/velmora", "VelmoraRevised", MapVisualStyle.Spring, 4f, 13f)]
    [Exhibit("maps/zambezi", "ZambeziRevised", MapVisualStyle.Autumn, -6f, 12f)]
    [Exhibit("maps/oasis", "OasisRevised", MapVisualStyle.Winter, 0f, 11f)]
    [Exhibit("maps/knick-nacht", "KnickNachtRevised", MapVisualStyle.Normal, 14f, 10f)]
    [Exhibit("maps/labyrinth", "Labyrinth", MapVisualStyle.Halloween, 2f, 5f)]
    internal static Node Chase(string scene, MapVisualStyle style, float x, float z)
    {
        var camera = MatchCamera.New();
        var focus = new Vector3(x, 0, z);
        var map = new MapScenery(MapFile.Load(scene), style, camera);
        return new Node(scene)
        {
            MatchCamera.Over(focus, camera),
            new Node("Map") { map },
            new Node("Snow") { new Air(Fall.Snow, Color.White, map) { Enabled = style == MapVisualStyle.Winter } },
            Runner(AnimalType.Zebra, focus, 55, 5),
            Runner(AnimalType.Lion, focus + new Vector3(-2.7f, 0, 1.4f), 110, 5),
            Runner(AnimalType.Giraffe, focus + new Vector3(-3.8f, 0, -3.4f), 110, 1.5f),
            Runner(AnimalType.Hyena, focus + new Vector3(2.2f, 0, -5f), -30, 5),
            Runner(AnimalType.Tiger, focus + new Vector3(-4.2f, 0, 5.9f), 110, 1.5f),
            Runner(AnimalType.Elephant, focus + new Vector3(3.2f, 0, -9f), 200, 0),
            Runner(AnimalType.Crocodile, focus + new Vector3(1.5f, 0, 9), 100, 4),
            Runner(AnimalType.Gazelle, focus + new Vector3(2.9f, 0, 5.2f), 150, 0),
        };
    }

    static Node Runner(AnimalType kind, Vector3 at, float degrees, float speed) =>
        new Node(kind.ToString()) { new Animal(kind) { Speed = speed } }
            .With(n => (n.Position, n.Rotation) = (at, Quaternion.CreateFromAxisAngle(Vector3.UnitY, degrees * MathF.PI / 180)));
}
