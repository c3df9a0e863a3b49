using Velmora.Game.Backend.Cloud;
using Velmora.Game.Core.Dialogs;
using Velmora.Game.Core.Screens;
using Velmora.Game.Core.Services;
using Velmora.Game.Core.Settings;
using Velmora.Game.Profile;

namespace Velmora.Game.Menu;

/// <summary>Keeps the menu's player signed in, and leads him back to the sign-in when the account does not accept him any more.</summary>
public abstract class BaseViewController : SceneSingleton<MenuManager>
{
    const int longPause = 600; // seconds

    double pauseTime;
    bool isReconnecting;

    public abstract void PresentProgressComponent(string? message = null, ProgressType type = ProgressType.Default);
    public abstract void DismissProgressComponent(bool forceDismiss = false);

    protected override void OnActivate() => Hear(App.FocusChanged, OnApplicationFocus);

    public void OpsUnauthorizedState()
    {
        ErrorDialog_V2.ShowMessage("You are not authorized to perform this action. Please log-in again");
        Stored.LoggedIn.Value = LogType.Logout;
        App.Scenes.Load("Loading");
    }

    void OnApplicationFocus(bool focused)
    {
        if (!focused) pauseTime = App.Clock.Real;
        else if (App.Clock.Real - pauseTime > longPause) ReconnectAccount();
    }

    /// <summary>A sign-in does not last as long as some players look away.</summary>
    void ReconnectAccount()
    {
        if (isReconnecting || !PlayerInfo.IsBrainCloudAuthenticated(checkClient: true)) return;
        isReconnecting = true;
        PresentProgressComponent("Reconnecting...");
        BrainCloudManager.Reconnect((_, isSuccessful, _) =>
        {
            isReconnecting = false;
            if (Destroyed) return;
            DismissProgressComponent();
            if (isSuccessful) BrainCloudManager.RegisterRTT();
        });
    }
}
