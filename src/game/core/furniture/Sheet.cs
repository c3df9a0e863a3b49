using Velmora.Game.Content.Icons;

namespace Velmora.Game.Core.Furniture;

/// <summary>A large card over a darkened screen, with its title on the upper edge and a cross to close it. Add its contents to it.</summary>
public sealed class Sheet : Plate
{
    static readonly Style card = Theme.Card with { Radius = 60, Depth = 16, Rim = 8 };

    public Sheet(string title, Style head, Action? close = null) : base("Sheet", card)
    {
        var words = new Label(title, Theme.Title) { Align = Align.Centre };
        Add(new Plate("Title", head with { Radius = 46 }) { words.Fill(30, 8, 30, 8) }.Part(0.15f, 0, 0.85f, 0)
            .With(p => (p.Size, p.Position) = (new(0, 124), new(0, -6, 0))));
        if (close is null) return;
        Add(new IconButton("Close", Icon.Cross(Color.White), close, Theme.Red).Part(1, 0, 1, 0)
            .With(b => (b.Size, b.Position) = (new(104, 100), new(-32, -18, 0))));
    }
}
