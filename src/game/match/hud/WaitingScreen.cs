using Velmora.Game.Match.Bridge;
using Velmora.Sim;

namespace Velmora.Game.Match.Hud;

/// <summary>Covers the match until its first countdown.</summary>
public sealed class WaitingScreen : Component
{
    readonly Label loadingText = new("", Theme.OnButton.At(56)) { Align = Align.Centre };
    Element blackScreen = null!;

    public WaitingScreenListener? listener { get; set; }

    public Element Build() => blackScreen = new Element("Waiting screen")
    {
        this, new Picture("Black", (paint, area) => paint.Round(area.Grow(2), 0, Theme.Night)).Fill(), loadingText.Centre(900, 100),
    }.With(e => e.CatchesTouches = true).Fill();

    protected override void OnStep()
    {
        if (QuantumHelpers.GetCurrentFrame() is null || QuantumHelpers.GetQuantumGameState() != GameState.Countdown) return;
        Enabled = blackScreen.CatchesTouches = false;
        blackScreen.FadeTo(0, 0.5f).Then(() => blackScreen.Active = false);
    }
}
