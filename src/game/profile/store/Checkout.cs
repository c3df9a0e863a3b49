using Velmora.Game.Backend;
using Velmora.Game.Backend.Answers;
using Velmora.Game.Backend.Legacy;
using Velmora.Game.Core.Dialogs;
using Velmora.Game.Core.Screens;
using Velmora.Game.Profile.Purchases;

namespace Velmora.Game.Profile.Store;

/// <summary>Buys animals and skins, whichever screen sells them, and celebrates them.</summary>
/// <param name="newItem">The page for what is new.</param>
public sealed class Checkout(NewItemObtainedPanel newItem)
{
    /// <summary>Something new belongs to the player.</summary>
    public News<Action<PurchaseDetails>> Bought { get; } = new();

    /// <param name="equipSkin">Whether a skin is put on at once.</param>
    /// <param name="failure">What the player reads if nothing was bought.</param>
    public void Buy(PurchaseDetails details, bool equipSkin, string failure = "Failed request, please try again")
    {
        LoadingPanel.Display(true, "Processing Purchase"); // nothing else can be pressed meanwhile
        if (details.purchaseType == PurchaseType.Skin) BackendManager.PurchaseSkin(details, Answered, equipSkin);
        else BackendManager.PurchaseAnimal(details, Answered);

        void Answered(RequestCode requestCode, ResponseCode responseCode, string message, LogEventResponse? response)
        {
            LoadingPanel.Display(false);
            if (responseCode == ResponseCode.Successful) { Finish(details); return; }
            ErrorDialog_V2.ShowMessage(failure);
            BackendManager.GetPlayerInfo(AccountAnswer.Ignored); // it may have been bought, or the money spent, on another device
        }
    }

    void Finish(PurchaseDetails details)
    {
        ScreenUtils.Menu?.PresentUpdatedCurrencies();
        ScreenUtils.Menu?.GetPlayerInfo(); // everybody else learns of it
        newItem.Show(details);
        Bought.Tell?.Invoke(details);
    }
}
