using Velmora.Game.Core.Furniture;

namespace Velmora.Game.Match.Hud;

/// <summary>Names what is wrong with a map. Whoever draws maps needs it, players never should.</summary>
public sealed class MapDataErrorDialog : Component
{
    public Label errorText { get; } = new("", Theme.Heading.At(56)) { Align = Align.Centre };

    public Element Build() => new Element("Map error")
    {
        this, new Veil(),
        new Plate("Card", Theme.Card with { Radius = 56 })
        {
            new Label("This map cannot be played:", Theme.Body.At(44)) { Align = Align.Centre }.At(50, 50, 800, 64), errorText.At(50, 130, 800, 90),
            new Button("CLOSE", OnCloseButtonClicked, Theme.Main).At(250, 260, 400, 124),
        }.Centre(900, 440),
    }.With(e => e.Active = false).Fill();

    public void OnCloseButtonClicked() => Node.Active = false;
}
