using Velmora.Game.Profile.Purchases;

namespace Velmora.Game.Profile.Store;

/// <summary>Hears which animal or skin the player wants to look at.</summary>
public interface PurchasableItemListener
{
    void OnPurchasableAnimalClicked(PurchasableAnimal animal);
    void OnPurchasableSkinClicked(PurchasableSkin skin);
}
