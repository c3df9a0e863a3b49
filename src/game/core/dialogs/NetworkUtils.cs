namespace Velmora.Game.Core.Dialogs;

/// <summary>Asks the machine whether it has a network at all. Nothing is sent.</summary>
public static class NetworkUtils
{
    public static bool IsConnectedToNetwork() => App.Current.Device.Online;

    /// <summary>Also tells the player if there is none.</summary>
    /// <param name="canWait">Offers to wait for it.</param>
    public static bool CheckNetwork(bool canWait = true)
    {
        if (IsConnectedToNetwork()) return true;
        if (canWait)
            ErrorDialog_V2.ShowMessage(
                "Failed to connect. Please check your internet connection and try again.", buttonAction: ErrorDialog_V2.ButtonAction.Reconnect_Network);
        else ErrorDialog_V2.ShowMessage("Please check your internet connection.");
        return false;
    }
}
