namespace Velmora.Game.Net.Ui;

/// <summary>Says how long the way to the server is, and warns when it is too long.</summary>
public sealed class PingChecker(Label pingText, Element badNetwork) : Component
{
    const int bad = 200; // milliseconds

    protected override void OnActivate() => Run(Check);

    async Routine Check()
    {
        for (; ; await Wait.Seconds(2))
        {
            int ping = (int)Online.Client.RoundTrip.TotalMilliseconds;
            if (Online.Client.IsConnected) pingText.Text = $"Ping: {ping}ms";
            badNetwork.Active = Online.Client.IsConnected && ping > bad;
        }
    }
}
