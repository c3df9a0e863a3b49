using Velmora.Game.Core.Furniture;

namespace Velmora.Game.Net.Ui;

/// <summary>The name of a mode over tips about it.</summary>
public sealed class GameModeInfoText : Component
{
    readonly Label tip = new("", Theme.Light.At(42)) { Align = Align.Centre };

    public GameModeInfoText(string title) => (gameModeText, gameModeInfoText) = (new(title, Theme.Title.At(104)) { Align = Align.Centre }, new(tip));

    public Label gameModeText { get; }
    public MatchmakingModeInfoText gameModeInfoText { get; }

    public Element Build(string name) => new Element(name)
    {
        this, gameModeText.At(60, 0, 960, 120), new InkPlate("Plate", 50, 0.8f).At(90, 170, 900, 150),
        new Node("Tips") { gameModeInfoText }, tip.At(130, 180, 820, 130),
    }.At(0, 330, 1080, 320);
}
