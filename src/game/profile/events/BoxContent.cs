using Velmora.Game.Content.Icons;
using Velmora.Game.Content.Portraits;
using Velmora.Game.Core.Catalogue;
using Velmora.Game.Core.Furniture;

namespace Velmora.Game.Profile.Events;

/// <summary>One thing that a gift box may hold.</summary>
/// <param name="Type">What kind of thing it is, as in "skin_rare".</param>
/// <param name="Reward">The thing's short code. For money "gold", "gem", or anything else for both.</param>
public sealed record BoxContent(string Type, string Reward)
{
    public Sprite? Picture => Type switch
    {
        _ when Type.Contains("skin") => SkinPicture.Of(Reward),
        _ when Type.Contains("emote") => AnimalSpritesListSO.GetEmoteSprite(Reward),
        "animal" => Portrait.Of(AnimalUtils.GetAnimalTypeFromString(Reward)),
        _ => Reward.Contains("gem") ? Icon.Heap(Icon.Gem, 4) : Reward.Contains("gold") ? Icon.Heap(Icon.Coin, 5) : Icon.Bundle,
    };
}
