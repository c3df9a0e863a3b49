namespace Velmora.Game.Content.Effects;

/// <summary>Marks on the ground that fade behind a walker.</summary>
public sealed class Footprints : Visual
{
    const float life = 2.5f;
    readonly (Vector3 At, double Made)[] prints = new (Vector3, double)[24];
    int next;

    public Footprints() => (CastsShadow, Queue) = (false, 19);

    /// <summary>Leaves one here.</summary>
    public void Step(Vector3 at) => prints[next++ % prints.Length] = (at with { Y = 0.04f }, App.Clock.Now + life);

    protected override void Draw(View view)
    {
        if (view.Stage == Stage.Shadow) return;
        foreach (var (at, until) in prints)
            if (until > App.Clock.Now) view.Ring(at, 0.11f, 0.11f, Theme.Ink.Fade(0.28f * MathF.Min(1, (float)(until - App.Clock.Now))));
    }
}
