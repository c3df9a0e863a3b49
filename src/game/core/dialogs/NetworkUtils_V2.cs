
namespace Velmora.Game.Core.Dialogs;

/// <summary>Asks for a network and, if there is none, offers to wait for it.</summary>
public static class NetworkUtils_V2
{
    public static bool IsConnectedToNetwork()
    {
        if (NetworkUtils.IsConnectedToNetwork()) return true;
        ErrorDialog_V2.ShowMessage("Failed to connect. Please check your internet connection and try again.", buttonAction: ErrorDialog_V2.ButtonAction.Reconnect_Network);
        return false;
    }
}
