using Velmora.Game.Match.Hud;

namespace Velmora.Game.Core;

// What the player is shown: camera, pointer and meters.
public sealed partial class GameEvents
{
    public event Action<Node>? OnFollowWithCamera;
    public void FollowWithCamera(Node transform) => OnFollowWithCamera?.Invoke(transform);

    /// <summary>The camera looks at somebody for a while.</summary>
    public event Action<FocusPlayerArgs>? OnFocusPlayerArgs;
    public void FocusPlayer(FocusPlayerArgs args) => OnFocusPlayerArgs?.Invoke(args);

    public event Action<Node>? OnPointerSetTarget;
    public void PointToTarget(Node transform) => OnPointerSetTarget?.Invoke(transform);

    public event Action<Node[]>? OnPointerPointToClosestTarget;
    public void PointToClosestTarget(Node[] transforms) => OnPointerPointToClosestTarget?.Invoke(transforms);

    public event Action? OnStopPointer;
    public void StopPointer() => OnStopPointer?.Invoke();

    public event Action<bool>? OnDisplayTapToEat;
    public void DisplayTapToEat(bool displayTapToEat) => OnDisplayTapToEat?.Invoke(displayTapToEat);

    public event Action<InitializeFoodMeterArgs>? OnInitializeFoodMeter;
    public void InitializeFoodMeter(InitializeFoodMeterArgs args) => OnInitializeFoodMeter?.Invoke(args);

    public event Action<PreyEatenEventArgs>? OnPreyFeedingEvent;
    public void PreyFeeding(PreyEatenEventArgs args) => OnPreyFeedingEvent?.Invoke(args);

    /// <summary>Draws the eye to it, and fills it if asked.</summary>
    public event Action<bool>? OnFocusFoodMeter;
    public void FocusFoodMeter(bool fillUpMeter) => OnFocusFoodMeter?.Invoke(fillUpMeter);

    public event Action<bool>? OnToggleStaminaText;
    public void ToggleStaminaText(bool showText) => OnToggleStaminaText?.Invoke(showText);

    public event Action<float, float>? OnSetHidingIconFilled;
    public void SetHidingIconFilled(float fillAmount, float delay) => OnSetHidingIconFilled?.Invoke(fillAmount, delay);
}
