using Velmora.Game.Core.Events;

namespace Velmora.Game.Core.Screens;

/// <summary>Belongs on the menu's canvas: while a match or the tutorial lies over the menu, nothing in the menu can be touched.</summary>
public sealed class EventSystemManager : Component
{
    Element? _eventSystem;

    protected override void OnCreate() => _eventSystem = Node as Element;

    protected override void OnStart()
    {
        if (GameEvents.Instance is not { } events) return;
        Hear(events.OnGameSceneLoaded, SwitchOff);
        Hear(events.OnGameSceneUnloaded, SwitchOn);
    }

    void SwitchOff() { if (_eventSystem.Exists) _eventSystem.Interactable = false; }
    void SwitchOn() { if (_eventSystem.Exists) _eventSystem.Interactable = true; }
}
