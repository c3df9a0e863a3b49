using Velmora.Game.Content.Baking;

namespace Velmora.Game.Tests.Content;

public class BakeryTests
{
    [Fact]
    public void A_baked_thing_is_made_once_and_again_when_its_file_is_damaged_or_its_sources_changed()
    {
        int made = 0;
        string name = $"tests/{Guid.NewGuid()}", file = Path.Combine(AppContext.BaseDirectory, "baked", name);
        Baked Of(string sources) => new(name, () => [1, 2, (byte)++made], sources);
        byte[] Ask(string sources = "content/baking/Baked.cs") => Of(sources).Bytes;

        Assert.Equal([1, 2, 1], Ask());
        Assert.Equal([1, 2, 1], Ask());
        File.WriteAllBytes(file, File.ReadAllBytes(file)[..^1]);
        Assert.Equal([1, 2, 2], Ask());
        Assert.Equal([1, 2, 3], Ask("content/baking/Bakery.cs"));
        Assert.Equal([1, 2, 3], Ask("content/baking/Bakery.cs"));
        File.Delete(file);
    }
}
