using Velmora.Game.Match.Hud;

namespace Velmora.Game.Match.Reconnect;

static class Showcase
{
    [Exhibit("connection/reconnecting", false, "")]
    [Exhibit("connection/waiting", true, "")]
    [Exhibit("connection/optional-quit", true, "quit")]
    [Exhibit("connection/failed", false, "failed")]
    [Exhibit("connection/opponent-failed", true, "failed")]
    [Exhibit("connection/back", false, "back")]
    [Exhibit("connection/opponent-back", true, "back")]
    internal static Node Status(bool isWaitingForOpponent, string then)
    {
        var panel = new ConnectionStatusPanel();
        var shown = panel.Build();
        shown.Add(new Net.Ui.Moment(() =>
        {
            panel.ShowStatus(isWaitingForOpponent, null);
            if (then == "quit") panel.SetOptionalQuit();
            if (then == "failed") panel.SetFailedToReconnect();
            if (then == "back") panel.Reconnected(null);
        }));
        return shown;
    }
}
