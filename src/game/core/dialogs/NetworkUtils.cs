namespace Velmora.Game.Core.Dialogs;

/// <summary>Asks the machine whether it has a network at all. Nothing is sent.</summary>
public static class NetworkUtils
{
    public static bool IsConnectedToNetwork() => App.Current.Device.Online;

    /// <summary>Also tells the player if there is none.</summary>
    /// <param name="lastAction">What the player was about to do.</param>
    public static bool IsConnectedToNetwork(LastActionBeforeError lastAction)
    {
        if (IsConnectedToNetwork()) return true;
        ErrorDialog_V2.ShowMessage("Please check your internet connection.");
        return false;
    }
}
