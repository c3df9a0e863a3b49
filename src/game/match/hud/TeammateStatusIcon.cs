using Velmora.Game.Content;
using Velmora.Game.Content.Icons;
using Velmora.Game.Content.Portraits;
using Velmora.Sim;

namespace Velmora.Game.Match.Hud;

/// <summary>One teammate: its animal's face, reddened and crossed out while it is caught.</summary>
public sealed class TeammateStatusIcon : Element
{
    const float change = 0.5f; // seconds
    static readonly Sprite rim = Icon.Cross(Theme.Ink), red = Icon.Cross(Palette.RingFoe);
    static readonly Sprite cross = (paint, area) => { rim(paint, area); red(paint, area.Grow(area.Width * -0.09f)); };

    readonly Picture iconImage = new("Free", null), caughtImage = new("Caught", null) { Opacity = 0 };
    readonly Picture xIcon = new("Cross", cross) { Scale = default };

    public TeammateStatusIcon(string name) : base(name)
    {
        foreach (var part in (ReadOnlySpan<Picture>)[iconImage, caughtImage]) Add(part.Fill());
        Add(xIcon.Part(0.46f, 0.46f, 1.06f, 1.06f));
    }

    /// <summary>The slot of the teammate.</summary>
    public int playerRef { get; private set; } = -1;

    public void SetAnimalTypeAndRef(AnimalType animalType, string skin, int playerRef)
    {
        this.playerRef = playerRef;
        iconImage.Sprite = Portrait.Of(animalType, skin, Palette.Ours);
        // On those that are dark or red themselves only a bright red shows.
        caughtImage.Sprite = Portrait.Of(animalType, skin, Theme.Grey,
            tint: animalType is AnimalType.Warthog or AnimalType.Wildebeest ? Palette.CaughtBrightTint : Palette.CaughtTint);
        SetStatus(isDead: false);
    }

    public void SetStatus(bool isDead)
    {
        caughtImage.FadeTo(isDead ? 1 : 0, change);
        xIcon.ScaleTo(isDead ? 1 : 0, change, isDead ? Ease.Back : Ease.Out);
    }
}
