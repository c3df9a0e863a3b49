using Velmora.Lockstep;
using Velmora.Maps;

namespace Velmora.Sim.Tests;

public class MapFileTests
{
    public static TheoryData<string> Scenes => [.. MapFile.Scenes];

    [Theory, MemberData(nameof(Scenes))]
    public void A_map_can_be_played(string scene) => Assert.Empty(MapCheck.Run(MapFile.Load(scene)));

    [Fact]
    public void What_is_wrong_with_a_map_is_named()
    {
        var map = MapFile.Load("Grasslands");
        var tree = map.Interactables[0];
        var broken = new Dictionary<string, MapFile>
        {
            ["needs 0.8 of room"] = map with { PreySpawns = [tree.At, .. map.PreySpawns[1..]] },
            ["nobody can walk to the search point"] = map with { Obstacles = [.. map.Obstacles, new("wall", [new(-27, 10), new(27, 10), new(27, 11), new(-27, 11)])] },
            ["not the other way round"] = map with { EscapePoints = [map.EscapePoints[0] with { Links = map.EscapePoints[0].Links[1..] }, .. map.EscapePoints[1..]] },
            ["stands apart"] = map with { Grass = [.. map.Grass, map.Grass[0] with { At = new(0, 9) }] },
            ["is not convex"] = map with { Obstacles = [map.Obstacles[0] with { Points = [.. map.Obstacles[0].Points.Reverse()] }, .. map.Obstacles[1..]] },
            ["over something low"] = map with { Water = [] },
            ["there are 21 jumps"] = map with { Jumps = [.. Enumerable.Range(0, 21).Select(i => map.Jumps[0] with { Index = i })] },
        };
        foreach (var (fault, file) in broken) Assert.Contains(MapCheck.Run(file), f => f.Contains(fault));
    }

    [Fact]
    public void Decimals_become_the_same_numbers_as_fractions()
    {
        var file = """{ "kind": "tuft", "at": [-0.2, 12.34], "angle": 0.1, "scale": 3 }"""u8.ToArray();
        var read = DataFile.Read<MapDecoration>(new MemoryStream(file), "test");
        Assert.Equal(new MapDecoration("tuft", new(Fix.Ratio(-1, 5), Fix.Ratio(1234, 100)), Fix.Ratio(1, 10), 3), read);
    }

    [Theory]
    [InlineData("""{ "kind": "tuft", "at": [1], "angle": 0, "scale": 1 }""", "two numbers")]
    [InlineData("""{ "kind": "tuft", "at": [1, 70000], "angle": 0, "scale": 1 }""", "out of range")]
    [InlineData("""{ "kind": "tuft", "at": [1, 2], "angel": 0, "scale": 1 }""", "angel")]
    [InlineData("""{ "kind": "tuft", "at": [1, 2], "scale": 1 }""", "Angle")]
    public void A_mistake_in_a_file_is_named(string text, string named)
    {
        var file = new MemoryStream(System.Text.Encoding.UTF8.GetBytes(text));
        var fault = Assert.Throws<InvalidDataException>(() => DataFile.Read<MapDecoration>(file, "maps/Test.json"));
        Assert.Contains(named, fault.Message);
        Assert.StartsWith("maps/Test.json", fault.Message);
    }
}
