using Velmora.Game.Net.Schema;

namespace Velmora.Game.Net.Ui;

/// <summary>Keeps a text up to date about where the player is connected.</summary>
public sealed class CurrentRegionText(Label text) : Component, IRealtimeCallbacks
{
    public bool displayRegionLabel { get; init; }
    public bool extraShort { get; init; }

    protected override void OnActivate() => Show();
    void IRealtimeCallbacks.OnConnected() => Show();
    void IRealtimeCallbacks.OnDisconnected() => text.Text = "Reconnecting...";

    void Show()
    {
        byte region = Online.Client.Region;
        string name = extraShort ? PhotonUtils.RegionCodeToShortDisplayString(region) : PhotonUtils.RegionCodeToDisplayString(region);
        text.Text = (displayRegionLabel ? "Region: " : "") + name;
    }
}
