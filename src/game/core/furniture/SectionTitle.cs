namespace Velmora.Game.Core.Furniture;

/// <summary>A title in the middle of a line across the screen.</summary>
public sealed class SectionTitle : Element
{
    public SectionTitle(string text) : base(text) =>
        Add(new Ribbon(text, Theme.Violet).Over(0.5f, 60).With(r => (r.AnchorMin, r.AnchorMax) = (new(0.5f), new(0.5f))));

    protected override void Draw(Painter paint) => paint.Line(new(40, Area.Y / 2), new(Area.X - 40, Area.Y / 2), 5, Color.White.Fade(0.22f));
}
