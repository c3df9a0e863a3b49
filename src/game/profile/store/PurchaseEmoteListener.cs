using Velmora.Game.Profile.Purchases;

namespace Velmora.Game.Profile.Store;

/// <summary>Hears which emote the player wants.</summary>
public interface PurchaseEmoteListener
{
    void OnPurchaseEmoteButtonClicked(PurchasableEmote emote);
}
