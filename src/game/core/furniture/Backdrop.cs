using Velmora.Game.Content.Icons;
using Velmora.Game.Content;

namespace Velmora.Game.Core.Furniture;

/// <summary>The calm ground of menu screens. Touches end here.</summary>
public sealed class Backdrop : Element
{
    readonly Color top, low;
    readonly Sprite paw = Icon.Paw(Color.White.Fade(0.06f));

    public Backdrop(Color? top = null, Color? low = null) : base("Backdrop")
    {
        (this.top, this.low, CatchesTouches) = (top ?? Palette.MenuTop, low ?? Palette.MenuLow, true);
        this.Fill();
    }

    protected override void Draw(Painter paint)
    {
        paint.Round(new Box(0, 0, Area.X, Area.Y).Grow(2), 0, top, low);
        for (int i = 0; i < 44; i++) paw(paint, new(24 + i % 4 * 270 + i / 4 % 2 * 135, 44 + i / 4 * 178, 92, 92));
    }
}
