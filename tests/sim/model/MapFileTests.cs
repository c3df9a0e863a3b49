using Velmora.Lockstep;

namespace Velmora.Sim.Tests;

public class MapFileTests
{
    [Fact]
    public void All_maps_can_be_read()
    {
        foreach (string scene in MapFile.Scenes) Assert.Equal(scene, MapFile.Load(scene).Scene);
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
        var fault = Assert.Throws<InvalidDataException>(() => DataFile.Read<MapDecoration>(new MemoryStream(System.Text.Encoding.UTF8.GetBytes(text)), "maps/Test.json"));
        Assert.Contains(named, fault.Message);
        Assert.StartsWith("maps/Test.json", fault.Message);
    }
}
