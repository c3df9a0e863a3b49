using Velmora.Game.Profile.Goods;

namespace Velmora.Game.Profile.Store;

/// <summary>Hears which emote the player wants.</summary>
public interface PurchaseEmoteListener
{
    void OnPurchaseEmoteButtonClicked(PurchasableEmote emote);
}
