using Velmora.Game.Content.Icons;
using Velmora.Game.Content.Portraits;
using Velmora.Sim;

namespace Velmora.Game.Core.Catalogue;

/// <summary>All flat pictures of animals, by animal, skin or emote.</summary>
public static class AnimalSpritesListSO
{
    static readonly Sprite defaultPreySprite = Portrait.Of(AnimalType.Gazelle, tint: Theme.Ink),
        defaultPredatorSprite = Portrait.Of(AnimalType.Lion, tint: Theme.Ink);

    /// <summary>Only the outline: nobody knows yet which animal it will be.</summary>
    public static Sprite GetDefaultSprite(AnimalType animal) => AnimalUtils.IsAnimalPrey(animal) ? defaultPreySprite : defaultPredatorSprite;

    /// <summary>The two sides of a match-up look at each other.</summary>
    public static Sprite GetMatchupAnimalSprite(AnimalType animal, bool isLeft, bool isDefault) =>
        isDefault || !Enum.IsDefined(animal) ? GetDefaultSprite(animal) : Portrait.Of(animal, looksLeft: !isLeft);

    public static Sprite GetAnimalSelectionSquareSprite(AnimalType animal) => Enum.IsDefined(animal) ? Portrait.Of(animal) : GetDefaultSprite(animal);

    public static Sprite? GetEmoteSprite(AnimalType animal, Emote emote) => Enum.IsDefined(animal) ? AnimalFace.Of(animal, emote) : null;
    public static Sprite? GetEmoteSprite(string emoteCode) =>
        GetEmoteSprite(AnimalUtils.GetAnimalTypeFromEmoteShortCode(emoteCode), AnimalUtils.GetEmoteFromEmoteShortCode(emoteCode));
}
