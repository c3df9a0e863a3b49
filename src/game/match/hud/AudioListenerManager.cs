using Velmora.Game.Core.Events;

namespace Velmora.Game.Match.Hud;

/// <summary>A game has one ear. The menu's is closed while a map lies over it, which brings its own.</summary>
public sealed class AudioListenerManager(Listener audioListener) : Component
{
    protected override void OnStart()
    {
        if (GameEvents.Instance is not { } events) return;
        Hear(events.OnGameSceneLoaded, OnGameSceneLoaded);
        Hear(events.OnGameSceneUnloaded, OnGameSceneUnloaded);
    }

    void OnGameSceneLoaded() => audioListener.Enabled = false;

    void OnGameSceneUnloaded() => audioListener.Enabled = true;
}
