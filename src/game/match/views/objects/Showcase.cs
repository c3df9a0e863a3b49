using Velmora.Game.Content.Maps;
using Velmora.Sim;

namespace Velmora.Game.Match.Views.Objects;

static class Showcase
{
    [Exhibit("match/pickups", Seconds = 1.6f)]
    internal static Node Pickups()
    {
        var camera = MatchCamera.New();
        camera.Size = 4;
        var scene = new Node("Pickups")
        {
            MatchCamera.Over(new(4, 0, -13), camera),
            new Node("Map") { new MapScenery(MapFile.Load("Grasslands"), MapVisualStyle.Normal, camera) },
        };
        foreach (var type in Enum.GetValues<PickupType>()) scene.Add(QuantumPickup.Build(type).With(n => n.Position = new((int)type * 1.2f + 2.2f, 0, -13)));
        return scene;
    }
}
