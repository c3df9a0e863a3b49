namespace Velmora.Game.Debug;

/// <summary>Takes the network away and gives it back, to see what the game makes of it. Connections that stand stay.</summary>
public sealed class NetworkSwitch : Component
{
    readonly Button button = new("Network", null, Theme.Violet);

    public Button Build()
    {
        button.Clicked = () => App.Device.Online = !App.Device.Online;
        button.Add(this);
        return button;
    }

    protected override void OnUpdate() => button.Caption.Text = App.Device.Online ? "Online" : "Offline";
}
