using System.Globalization;
using Velmora.Game.Content.Icons;
using Velmora.Game.Core.Events;
using Velmora.Game.Core.Screens;
using Velmora.Game.Net;
using Velmora.Game.Net.Schema;

namespace Velmora.Game.Match.Hud;

/// <summary>A sign for how good the connection is; during a match with the way to the server in milliseconds.</summary>
public sealed class NetworkStatus : Component
{
    const float FREQUENCY = 2; // seconds
    const int GOOD = 75, BAD = 175;

    readonly Picture[] networkStatusGo = [new("Bad", Icon.Signal(1)), new("Medium", Icon.Signal(2)),
        new("Good", Icon.Signal(4)), new("Disconnected", Icon.Signal(0))];
    readonly Label pingValue = new("", Theme.OverWorld.At(30)) { Align = Align.Centre };

    public Element Build()
    {
        var all = new Element("Network status") { this, pingValue.Part(0, 0.6f, 1, 1) };
        foreach (var sign in networkStatusGo) all.Add(sign.With(s => s.Active = false).Part(0.2f, 0, 0.8f, 0.58f));
        return all;
    }

    protected override void OnActivate() => Run(Watch);

    async Routine Watch()
    {
        for (; ; await Wait.RealSeconds(FREQUENCY)) Show((int)Online.Client.RoundTrip.TotalMilliseconds);
    }

    void Show(int ping)
    {
        pingValue.Text = ping.ToString(CultureInfo.InvariantCulture);
        pingValue.Active = ScreenUtils.IsCurrentScreen(GameScreen.InGame);
        int shown = PhotonUtils.IsDisconnectedOrDisconnecting() ? 3 : !Online.Client.IsConnected ? -1 : ping <= GOOD ? 2 : ping < BAD ? 1 : 0;
        for (int i = 0; i < networkStatusGo.Length; i++) networkStatusGo[i].Active = i == shown;
    }
}
