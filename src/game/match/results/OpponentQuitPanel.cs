using Velmora.Game.Core.Furniture;

namespace Velmora.Game.Match.Results;

/// <summary>Tells that there is nobody left to play against, and leads out.</summary>
public sealed class OpponentQuitPanel(Action quit) : Component
{
    Panel panel = null!;

    public Panel Build() => panel = new Panel("Opponent quit")
    {
        this, new Veil(0.75f),
        new Sheet("GAME OVER", Theme.Red)
        {
            new Label("Your opponent has left the match.", Theme.Body.At(44)) { Align = Align.Centre }.At(60, 130, 780, 130),
            new Button("QUIT", quit, Theme.Main).At(210, 290, 480, 146),
        }.Centre(900, 500),
    }.Fill().With(p => p.Active = false);

    public bool IsOpen => panel.IsOpen;
    public void Open() => panel.Open();
}
