namespace Velmora.Game.Core;

/// <summary>
/// News for whoever wants to hear it, between parts of the game that do not know each other. Listeners add themselves when they become active and
/// remove themselves when they go; a failing one stops those behind it.
/// </summary>
public sealed partial class GameEvents : SingletonComponent<GameEvents>
{
    /// <summary>True just before a picture is taken to be shared, false after it: hide and restore what must not show.</summary>
    public event Action<bool>? OnToggleForScreenshot;
    public void ToggleForScreenshot(bool before) => OnToggleForScreenshot?.Invoke(before);

    public event Action<bool>? OnToggleMenuObjects;
    public void ToggleMenuObjects(bool show) => OnToggleMenuObjects?.Invoke(show);

    public event Action<bool>? OnToggleModelViewer;
    public void ToggleModelViewer(bool active) => OnToggleModelViewer?.Invoke(active);

    public event Action? OnGameQuitConfirmed;
    public void GameQuitConfirmed() => OnGameQuitConfirmed?.Invoke();

    public event Action? OnGameQuitCanceled;
    public void GameQuitCanceled() => OnGameQuitCanceled?.Invoke();

    /// <summary>A map or the tutorial lies over the menu now.</summary>
    public event Action? OnGameSceneLoaded;
    public void GameSceneLoaded() => OnGameSceneLoaded?.Invoke();

    /// <summary>It is gone again, or its start was called off.</summary>
    public event Action? OnGameSceneUnloaded;
    public void GameSceneUnloaded() => OnGameSceneUnloaded?.Invoke();

    public event Action<bool>? OnSetLocalPlayerRole;
    public void SetLocalPlayerRole(bool isPrey) => OnSetLocalPlayerRole?.Invoke(isPrey);

    public event Action<bool>? OnSetLocalPlayerHiding;
    public void SetLocalPlayerHiding(bool hiding) => OnSetLocalPlayerHiding?.Invoke(hiding);

    public event Action? OnShowJoystickIdlePrompt;
    public void ShowJoystickIdlePrompt() => OnShowJoystickIdlePrompt?.Invoke();

    /// <summary>Whether movement is taken from the player.</summary>
    public event Action<bool>? OnToggleAcceptInput;
    public void ToggleAcceptInput(bool toggleInputAccept) => OnToggleAcceptInput?.Invoke(toggleInputAccept);

    public event Action<bool>? OnToggleAcceptEatInput;
    public void ToggleAcceptEatInput(bool toggleEatInputAccept) => OnToggleAcceptEatInput?.Invoke(toggleEatInputAccept);
}
