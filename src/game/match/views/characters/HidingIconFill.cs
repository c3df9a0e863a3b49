using Velmora.Game.Core;

namespace Velmora.Game.Match.Views.Characters;

/// <summary>Fills its picture as a lesson in hiding goes on.</summary>
public sealed class HidingIconFill(Picture image) : Component
{
    const float seconds = 0.5f;

    protected override void OnActivate() { if (GameEvents.Instance is { } events) events.OnSetHidingIconFilled += SetFilled; }
    protected override void OnDeactivate() { if (GameEvents.Instance is { } events) events.OnSetHidingIconFilled -= SetFilled; }

    void SetFilled(float fillAmount, float delay) => After(Wait.Seconds(delay), () => image.FillTo(fillAmount, seconds));
}
