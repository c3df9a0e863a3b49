using Velmora.Game.Core;

namespace Velmora.Game.Match.Hud;

/// <summary>A game has one ear. The menu's is closed while a map lies over it, which brings its own.</summary>
public sealed class AudioListenerManager(Listener audioListener) : Component
{
    protected override void OnStart()
    {
        if (GameEvents.Instance is not { } events) return;
        events.OnGameSceneLoaded += OnGameSceneLoaded;
        events.OnGameSceneUnloaded += OnGameSceneUnloaded;
    }

    protected override void OnDestroy()
    {
        if (GameEvents.Instance is not { } events) return;
        events.OnGameSceneLoaded -= OnGameSceneLoaded;
        events.OnGameSceneUnloaded -= OnGameSceneUnloaded;
    }

    void OnGameSceneLoaded()
    {
        Logger.Log("### AudioListenerManager - OnGameSceneLoaded");
        audioListener.Enabled = false;
    }

    void OnGameSceneUnloaded()
    {
        Logger.Log("### AudioListenerManager - OnGameSceneUnloaded");
        audioListener.Enabled = true;
    }
}
