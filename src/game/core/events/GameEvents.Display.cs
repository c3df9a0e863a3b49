namespace Velmora.Game.Core.Events;

// What the player is shown: camera, pointer and meters.
public sealed partial class GameEvents
{
    public News<Action<Node>> OnFollowWithCamera { get; } = new();
    public void FollowWithCamera(Node transform) => OnFollowWithCamera.Tell?.Invoke(transform);

    /// <summary>The camera looks at somebody for a while.</summary>
    public News<Action<FocusPlayerArgs>> OnFocusPlayerArgs { get; } = new();
    public void FocusPlayer(FocusPlayerArgs args) => OnFocusPlayerArgs.Tell?.Invoke(args);

    public News<Action<Node>> OnPointerSetTarget { get; } = new();
    public void PointToTarget(Node transform) => OnPointerSetTarget.Tell?.Invoke(transform);

    public News<Action<Node[]>> OnPointerPointToClosestTarget { get; } = new();
    public void PointToClosestTarget(Node[] transforms) => OnPointerPointToClosestTarget.Tell?.Invoke(transforms);

    public News<Action> OnStopPointer { get; } = new();
    public void StopPointer() => OnStopPointer.Tell?.Invoke();

    public News<Action<bool>> OnDisplayTapToEat { get; } = new();
    public void DisplayTapToEat(bool displayTapToEat) => OnDisplayTapToEat.Tell?.Invoke(displayTapToEat);

    public News<Action<InitializeFoodMeterArgs>> OnInitializeFoodMeter { get; } = new();
    public void InitializeFoodMeter(InitializeFoodMeterArgs args) => OnInitializeFoodMeter.Tell?.Invoke(args);

    public News<Action<PreyEatenEventArgs>> OnPreyFeedingEvent { get; } = new();
    public void PreyFeeding(PreyEatenEventArgs args) => OnPreyFeedingEvent.Tell?.Invoke(args);

    /// <summary>Draws the eye to it, and fills it if asked.</summary>
    public News<Action<bool>> OnFocusFoodMeter { get; } = new();
    public void FocusFoodMeter(bool fillUpMeter) => OnFocusFoodMeter.Tell?.Invoke(fillUpMeter);

    public News<Action<bool>> OnToggleStaminaText { get; } = new();
    public void ToggleStaminaText(bool showText) => OnToggleStaminaText.Tell?.Invoke(showText);

    public News<Action<float, float>> OnSetHidingIconFilled { get; } = new();
    public void SetHidingIconFilled(float fillAmount, float delay) => OnSetHidingIconFilled.Tell?.Invoke(fillAmount, delay);
}
