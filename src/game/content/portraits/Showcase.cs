using Velmora.Game.Content.Animals;
using Velmora.Sim;

namespace Velmora.Game.Content.Portraits;

static class Showcase
{
    [Exhibit("portraits")]
    internal static Node All()
    {
        var grid = new Stack("Portraits", columns: 8, gap: 10) { Padding = new(20) };
        foreach (var animal in Enum.GetValues<AnimalType>())
            foreach (var skin in Skins.All[animal]) grid.Add(new Picture(skin.Name, Portrait.Of(animal, $"skin_x_{skin.Name}")).Sized(0, 122));
        return grid.Fill();
    }
}
