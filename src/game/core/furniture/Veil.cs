namespace Velmora.Game.Core.Furniture;

/// <summary>Darkens what lies below a dialog and keeps touches from it.</summary>
public sealed class Veil : Element
{
    /// <summary>So far beyond the screen that its edges never show, even where it grows and shrinks together with the dialog.</summary>
    const float margin = 420;

    readonly float opacity;

    public Veil(float opacity = 0.6f) : base("Veil")
    {
        (this.opacity, CatchesTouches) = (opacity, true);
        this.Fill();
    }

    protected override void Draw(Painter paint) => paint.Round(new Box(0, 0, Area.X, Area.Y).Grow(margin), 0, Theme.Night.Fade(opacity));
}
