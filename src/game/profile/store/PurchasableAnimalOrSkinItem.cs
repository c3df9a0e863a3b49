using Velmora.Game.Core.Catalogue;
using Velmora.Game.Core.Furniture;
using Velmora.Game.Core;
using Velmora.Game.Profile.Purchases;

namespace Velmora.Game.Profile.Store;

/// <summary>An animal or a skin in the store. A skin's name has the colour of its rank.</summary>
public sealed class PurchasableAnimalOrSkinItem : StoreCard
{
    readonly Action onPurchasableItemClicked;

    public PurchasableAnimalOrSkinItem(PurchasableAnimal animal, PurchasableItemListener listener)
        : base(StringUtils.ToTitleCase(animal.animal), AnimalSpritesListSO.GetAnimalSelectionSquareSprite(AnimalUtils.GetAnimalTypeFromString(animal.animal)),
            PurchaseUtils.PriceText(animal.price, animal.GetCurrencyType()))
    {
        onPurchasableItemClicked = () => listener.OnPurchasableAnimalClicked(animal);
        if (animal.priceDiscountPercent > 0) Add(new Ribbon("SALE").Over(1));
    }

    public PurchasableAnimalOrSkinItem(PurchasableSkin skin, PurchasableItemListener listener)
        : base(skin.name, SkinPicture.Of(skin.shortCode), PurchaseUtils.PriceText(PurchaseUtils.GetPurchaseDetails(skin).price, skin.GetCurrencyType()))
    {
        onPurchasableItemClicked = () => listener.OnPurchasableSkinClicked(skin);
        NameText.Type = Theme.OnSmall.At(42).In(ColorUtils.GetSkinNameColorFromCode(skin.shortCode));
    }

    protected override void Press() => onPurchasableItemClicked();
}
