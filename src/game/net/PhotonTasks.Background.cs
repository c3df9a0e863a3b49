using Velmora.Game.Backend;
using Velmora.Game.Net.Schema;

namespace Velmora.Game.Net;

// A connection that was lost in the menu is made again, also after the player has looked away for long.
public sealed partial class PhotonTasks
{
    const float betweenAttempts = 3; // seconds

    bool shouldReconnectFromBackground, isReconnectingFromBackground;
    double lastReconnectAttemptTime;

    /// <summary>Watches for a lost connection from now on.</summary>
    public void StartShouldReconnectRoutine() => Run(ShouldReconnectRoutine);

    async Routine ShouldReconnectRoutine()
    {
        while (true)
        {
            if (hasConnectedToPhoton && !isLoggingOut && !IsInMatch && PhotonUtils.IsDisconnectedOrDisconnecting()) shouldReconnectFromBackground = true;
            await Wait.RealSeconds(1);
        }
    }

    protected override void OnStep()
    {
        if (isReconnectingFromBackground && App.Clock.Real - lastReconnectAttemptTime >= betweenAttempts) isReconnectingFromBackground = false;
        if (shouldReconnectFromBackground && !isReconnectingFromBackground && !IsInMatch) ReconnectFromBackground();
    }

    public void ReconnectFromBackground()
    {
        if (IsDisconnected)
        {
            isReconnectingFromBackground = Client.Reconnect();
            lastReconnectAttemptTime = App.Clock.Real;
        }
        else if (Client.IsConnected) shouldReconnectFromBackground = isReconnectingFromBackground = false;
        else return;
        App.Preferences.Set(GSKeys.ReconnectingFromBackgroundKey(), isReconnectingFromBackground ? 1 : 0);
    }

    void OnApplicationPause(bool focused)
    {
        var stored = App.Preferences;
        if (!focused) { stored.Set(GSKeys.AppWasPausedKey(), 1); return; }
        if (stored.Get(GSKeys.AppWasPausedKey()) == 1)
        {
            stored.Set(GSKeys.AppWasPausedKey(), 0);
            if (PhotonUtils.IsDisconnectedOrDisconnecting()) shouldReconnectFromBackground = true;
        }
        forceRestartGame |= hasGameStarted && isGameAgainstBot;
    }
}
