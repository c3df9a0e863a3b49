using Velmora.Sim;

namespace Velmora.Game.Core;

/// <summary>What the game knows about animals and the short codes of their skins.</summary>
public static class AnimalUtils
{
    /// <summary>Empty for what is no animal.</summary>
    public static string GetLowerString(AnimalType animal) => Enum.GetName(animal)?.ToLowerInvariant() ?? "";
    public static string GetDefaultSkinString(AnimalType animal) => $"skin_{GetLowerString(animal)}_default";
}
