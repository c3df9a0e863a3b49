using Velmora.Sim;

namespace Velmora.Game.Debug;

/// <summary>Hangs over a bot and shows what it is up to.</summary>
/// <param name="bot">Null for a person.</param>
public sealed class DebugBotStateText(Func<BotState?> bot) : Component
{
    readonly Label text = new("", Theme.OverWorld) { Align = Align.Centre };

    public Label Build()
    {
        text.Add(this);
        return text;
    }

    protected override void OnStart() => Enabled = App.Device.Debug;
    protected override void OnUpdate() => text.Text = bot() is { } state ? $"[{state}]" : "";
}
