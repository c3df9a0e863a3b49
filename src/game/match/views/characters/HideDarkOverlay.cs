using Velmora.Game.Core;

namespace Velmora.Game.Match.Views.Characters;

/// <summary>Darkens the picture while the player hides in a lesson.</summary>
public sealed class HideDarkOverlay(Element image) : Component
{
    const float dark = 0.33f, seconds = 1;
    bool isLocalPlayerHidingIconOn;

    protected override void OnCreate() { if (GameEvents.Instance is { } events) events.OnSetLocalPlayerHiding += SetHiding; }
    protected override void OnDestroy() { if (GameEvents.Instance is { } events) events.OnSetLocalPlayerHiding -= SetHiding; }

    void SetHiding(bool isHiding)
    {
        if (isHiding != isLocalPlayerHidingIconOn) image.FadeTo(isHiding ? dark : 0, seconds);
        isLocalPlayerHidingIconOn = isHiding;
    }
}
