using Velmora.Game.Core.Catalogue;
using Velmora.Game.Core.Screens;
using Velmora.Game.Core.Settings;
using Velmora.Game.Core.Sharing;

namespace Velmora.Game.Profile.Store;

/// <summary>What was bought last comes on stage for its picture, and leaves it again.</summary>
static class ShareAfterPurchaseController
{
    public static void Share() => new ScreenshotArgs(ScreenshotType.Purchased) { PreClickAction = PreClickAction, PostClickAction = PostClickAction }.Share();

    static void PreClickAction()
    {
        string skin = Stored.LastPurchasedSkin.Value;
        var animal = Stored.IsLastPurchaseAnimal.Value ? AnimalUtils.GetAnimalTypeFromString(Stored.LastPurchasedAnimal.Value)
            : AnimalUtils.GetAnimalTypeFromSkinShortCode(skin);
        ScreenUtils.Menu?.OpenModelViewerForSharing(animal,
            Stored.IsLastPurchaseAnimal.Value ? AnimalUtils.GetDefaultSkinString(animal) : skin, Transition.ModelViewerInSimple);
    }

    static void PostClickAction() => ScreenUtils.transition.Invoke(Transition.ModelViewerOut);
}
