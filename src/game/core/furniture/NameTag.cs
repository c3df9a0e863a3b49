using Velmora.Game.Content;

namespace Velmora.Game.Core.Furniture;

/// <summary>Whose name it is, seen by the local player.</summary>
public enum Whose { Mine, Friend, Foe }

/// <summary>A player's name over the world, with signs beside it: hidden, zombie. As wide as it needs to be; its place is its middle.</summary>
public sealed class NameTag : Element
{
    readonly Label name;
    float width;

    public NameTag(string text, Whose whose) : base("Name")
    {
        Add((name = new(text, Theme.OverWorld) { Rich = false, Align = Align.Centre }).Fill());
        (Text, Whose) = (text, whose);
        this.Sized(260, 44);
    }

    public string Text
    {
        get => name.Text;
        set => (Name, name.Text, width) = (value, value, new TextBlock(value, name.Type, rich: false).Size.X);
    }

    public Whose Whose { set => name.Color = value switch { Whose.Mine => Palette.NameMe, Whose.Friend => Palette.NameFriend, _ => Palette.NameFoe }; }

    /// <summary>How far the text reaches from its middle.</summary>
    public float Half => MathF.Min(Size.X, width) / 2;

    /// <summary>Shown left of the name; none by itself.</summary>
    public Sprite? Sign { get; set; }

    protected override void Draw(Painter paint)
    {
        if (Sign is null) return;
        Sign(paint, new(Area.X / 2 - Half - 58, Area.Y / 2 - 25, 50, 50));
    }
}
