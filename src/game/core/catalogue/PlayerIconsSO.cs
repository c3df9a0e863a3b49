using Velmora.Game.Content.Portraits;

namespace Velmora.Game.Core.Catalogue;

/// <summary>The picture that stands for a player.</summary>
public static class PlayerIconsSO
{
    public static Sprite GetPlayerIconSprite(int avatarIcon, bool isDefault = false, bool isBot = false) =>
        isDefault ? Avatar.Nobody : isBot ? Avatar.Bot : Avatar.Of(avatarIcon);
}
