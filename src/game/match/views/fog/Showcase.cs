using Velmora.Game.Content.Animals;
using Velmora.Game.Content.Maps;
using Velmora.Sim;

namespace Velmora.Game.Match.Views.Fog;

static class Showcase
{
    /// <summary>A player among solids, with a friend, and hunters of whom only some can be seen.</summary>
    [Exhibit("match/fog/rocks", "Grasslands", 5f, -13f, "")]
    [Exhibit("match/fog/hedges", "Labyrinth", -6f, 8f, "")]
    [Exhibit("match/fog/ruins", "VelmoraRevised", 7f, 2f, "")]
    [Exhibit("match/fog/flat", "Grasslands", 5f, -13f, "FLAT")]
    [Exhibit("match/fog/grey", "Grasslands", 5f, -13f, "GREY")]
    [Exhibit("match/fog/blurred", "Grasslands", 5f, -13f, "BLURRED")]
    [Exhibit("match/fog/hatched", "Grasslands", 5f, -13f, "HATCHED")]
    internal static Node Eyes(string scene, float x, float z, string look)
    {
        var camera = MatchCamera.New();
        var map = MapFile.Load(scene);
        var focus = new Vector3(x, 0, z);
        return new Node(scene)
        {
            MatchCamera.Over(focus, camera), new Node("Map") { new MapScenery(map, MapVisualStyle.Normal, camera) },
            new Node("Fog") { new FogOfWarWorld(map, camera, look == "" ? null : new("fog", look)) },
            Friend(AnimalType.Wildebeest, focus),
            Foe(AnimalType.Lion, focus + new Vector3(3.5f, 0, 2)), Foe(AnimalType.Hyena, focus + new Vector3(-3.5f, 0, 4)),
            Foe(AnimalType.Bear, focus + new Vector3(1, 0, 8)), Foe(AnimalType.Tiger, focus + new Vector3(-2, 0, -6)),
        };
    }

    static Node Friend(AnimalType kind, Vector3 at) => new Node("Friend") { new Animal(kind), new FogOfWarRevealer() }.With(n => n.Position = at);

    static Node Foe(AnimalType kind, Vector3 at)
    {
        var model = new Node("Model") { new Animal(kind) };
        return new Node("Foe") { model, new FogOfWarHider(model) }.With(n => n.Position = at);
    }
}
