using Velmora.Game.Profile;

namespace Velmora.Game.Backend.Cloud;

/// <summary>The current account service's client. As long as there is no such service, the profile on this machine is the account.</summary>
public static class BrainCloudManager
{
    public static void SetMusicSettings(bool isMusicOn, BackendManager.BackendResponseHandler responseHandler) => App.Current.Post(() =>
    {
        if (PlayerInfo.Instance is { } player) player.IsMusicOn = isMusicOn ? 1 : 0;
        responseHandler(RequestCode.SetMusicSettings, ResponseCode.Successful, "", null);
    });
}
