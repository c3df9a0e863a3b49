namespace Velmora.Game.Core;

/// <summary>Belongs on the menu's canvas: while a match or the tutorial lies over the menu, nothing in the menu can be touched.</summary>
public sealed class EventSystemManager : Component
{
    Element? _eventSystem;

    protected override void OnCreate() => _eventSystem = Node as Element;

    protected override void OnStart()
    {
        if (GameEvents.Instance is not { } events) return;
        events.OnGameSceneLoaded += SwitchOff;
        events.OnGameSceneUnloaded += SwitchOn;
    }

    protected override void OnDestroy()
    {
        if (GameEvents.Instance is not { } events) return;
        events.OnGameSceneLoaded -= SwitchOff;
        events.OnGameSceneUnloaded -= SwitchOn;
    }

    void SwitchOff() { if (_eventSystem.Exists) _eventSystem.Interactable = false; }
    void SwitchOn() { if (_eventSystem.Exists) _eventSystem.Interactable = true; }
}
