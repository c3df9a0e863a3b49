namespace Velmora.Game.Core.Services;

/// <summary>Something of which each running game has at most one. A scene brings it; while there is one, a second one has to go.</summary>
public abstract class SceneSingleton<T> : Component where T : SceneSingleton<T>
{
    static readonly PerApp<WeakReference<T>> instances = new(); // only its scene keeps it, or a match that is over would stay in memory

    /// <summary>Null while there is none.</summary>
    public static T? Instance => Of(App.Current);

    static T? Of(App app) => instances[app] is { } known && known.TryGetTarget(out var one) && !one.Destroyed ? one : null;

    /// <summary>Overrides call this first; behind a second one's failure they do not go on.</summary>
    protected override void OnCreate()
    {
        if (Of(App) is null) { instances[App] = new((T)this); return; }
        Node.Destroy();
        throw new InvalidOperationException($"Instance of {typeof(T).Name} already exists, removing {Node.Name} ({typeof(T).Name})");
    }
}
