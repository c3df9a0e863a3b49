using Velmora.Game.Content.Icons;

namespace Velmora.Game.Match.Views.Characters;

/// <summary>Says that no opponent sees the animal under it.</summary>
public sealed class HidingIcon : Component
{
    const float seconds = 0.25f;
    readonly Picture icon = new("Hiding icon", Icon.Hidden) { Active = false, Scale = default };

    public Picture Build() => icon.With(i => i.Add(this));

    /// <summary>Whether it was last shown, not hidden.</summary>
    public bool isShowing { get; private set; }
    bool isHiding;

    /// <summary>Who bites into the grass is not told that it hides well.</summary>
    public void Show(bool isPreyEating)
    {
        if (icon.Active || isPreyEating) return;
        icon.Active = isShowing = true;
    }

    public void Hide()
    {
        if (isHiding || !icon.Active) return;
        (isShowing, isHiding) = (false, true);
        icon.ScaleTo(0, seconds, Ease.In).Real().Then(() => icon.Active = false);
    }

    protected override void OnActivate() => icon.ScaleTo(1, seconds, Ease.Back).Real();

    /// <summary>Also when everything over the animal is switched off in the middle of hiding it.</summary>
    protected override void OnDeactivate()
    {
        if (isHiding) icon.Active = false;
        isHiding = false;
        icon.Scale = default;
    }
}
