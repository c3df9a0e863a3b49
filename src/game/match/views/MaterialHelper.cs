using Velmora.Game.Content.Animals;

namespace Velmora.Game.Match.Views;

/// <summary>Lets animals fade away and come back.</summary>
public static class MaterialHelper
{
    const float seconds = 0.5f;

    /// <param name="transparency">0 is gone, 1 is solid.</param>
    public static void SetCharacterMaterialTransparent(Animal? animal, float transparency)
    {
        if (animal is null || animal.Opacity == transparency) return;
        animal.Node.Change("opacity", animal.Opacity, transparency, seconds, v => animal.Opacity = v);
    }

    public static void SetCharacterMaterialOpaque(Animal? animal) => SetCharacterMaterialTransparent(animal, 1);
}
