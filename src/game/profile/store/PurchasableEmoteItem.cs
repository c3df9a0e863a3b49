using Velmora.Game.Content.Icons;
using Velmora.Game.Core.Furniture;
using Velmora.Game.Profile.Purchases;

namespace Velmora.Game.Profile.Store;

/// <summary>An emote in the store. It acts itself out.</summary>
public sealed class PurchasableEmoteItem : StoreCard
{
    readonly PurchasableEmote emote;
    readonly PurchaseEmoteListener listener;

    /// <param name="place">In the row.</param>
    public PurchasableEmoteItem(PurchasableEmote emote, int place, PurchaseEmoteListener listener)
        : base(emote.itemCommonName, AnimalFace.Of(emote.animalType, emote.emoteId), PurchaseUtils.PriceText(emote.currencyAmount, emote.currencyType))
    {
        (this.emote, this.listener) = (emote, listener);
        Picture.Add(new AnimateOnceEnabled(delay: place % 5 * 0.7f) { Emote = emote.emoteId });
    }

    protected override void Press() => listener.OnPurchaseEmoteButtonClicked(emote);
}
