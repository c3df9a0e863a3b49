using Velmora.Game.Content.Icons;
using Velmora.Sim;

namespace Velmora.Game.Core.Catalogue;

/// <summary>The pictures of the animals' emotes. The bear has none.</summary>
public static class EmoteSpriteRetriever
{
    public static Sprite? GetEmoteSprite(string emoteShortCode) =>
        GetEmoteSprite(AnimalUtils.GetAnimalTypeFromEmoteShortCode(emoteShortCode), AnimalUtils.GetEmoteFromEmoteShortCode(emoteShortCode));

    public static Sprite? GetEmoteSprite(AnimalType animal, Emote emote) => Enum.IsDefined(animal) && animal != AnimalType.Bear ? AnimalFace.Of(animal, emote) : null;
}
