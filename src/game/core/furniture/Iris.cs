namespace Velmora.Game.Core.Furniture;

/// <summary>One picture goes out through a shrinking hole, and the next one comes in through a growing one.</summary>
public sealed class Iris : Element
{
    const float widest = 1150, ring = 16; // from the middle to the screen's corners
    float open = 1;

    public Iris() : base("Iris") => this.Fill();

    /// <summary>Where the hole is, in the element's own space.</summary>
    public Vector2 Middle { get; set; } = Canvas.Screen / 2;

    public Tween Close(float seconds) => To(0, seconds, Ease.In);
    public Tween Open(float seconds) => To(1, seconds, Ease.Out);

    Tween To(float share, float seconds, Ease ease)
    {
        CatchesTouches = share < 1;
        return this.Change("open", open, share, seconds, o => open = o, ease).Real();
    }

    protected override void Draw(Painter paint)
    {
        if (open >= 1) return;
        float radius = (widest + Vector2.Distance(Middle, Canvas.Screen / 2)) * open, far = widest * 3;
        paint.Band(Around(far), far, Theme.Night, Around(radius), radius, Theme.Night);
        if (radius > ring) paint.Arc(Middle, radius, ring, 0, 1, Theme.Gold);
    }

    Box Around(float radius) => new(Middle.X - radius, Middle.Y - radius, radius * 2, radius * 2);
}
