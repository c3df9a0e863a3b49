using Velmora.Game.Core.Events;

namespace Velmora.Game.Match.Views.Characters;

/// <summary>Fills its picture as a lesson in hiding goes on.</summary>
public sealed class HidingIconFill(Picture image) : Component
{
    const float seconds = 0.5f;

    protected override void OnActivate() => Hear(GameEvents.Instance?.OnSetHidingIconFilled, SetFilled);

    void SetFilled(float fillAmount, float delay) => After(Wait.Seconds(delay), () => image.FillTo(fillAmount, seconds));
}
