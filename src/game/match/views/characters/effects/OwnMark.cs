using Velmora.Game.Content;

namespace Velmora.Game.Match.Views.Characters.Effects;

/// <summary>Rings of light on the ground that run out from under the local player's animal, so that it is found at a glance.</summary>
sealed class OwnMark : Visual
{
    const float seconds = 1.6f;
    readonly float radius;

    public OwnMark(float radius) => (this.radius, CastsShadow, Queue) = (radius, false, 21);

    protected override void Draw(View view)
    {
        if (view.Stage == Stage.Shadow) return;
        var at = Node.WorldPosition with { Y = 0.05f };
        float grown = (float)(App.Clock.Now / seconds % 1);
        view.Ring(at, radius * 0.95f, radius * 0.95f, Palette.RingMe.Fade(0.22f));
        view.Ring(at, radius * (1 + grown * 0.45f), 0.1f, Palette.RingMe.Fade(0.7f * (1 - grown)));
    }
}
