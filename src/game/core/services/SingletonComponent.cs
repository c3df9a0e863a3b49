namespace Velmora.Game.Core.Services;

/// <summary>A service that each running game has once, within reach of everything. Made when it is first asked for, and kept through
/// all changes of scene, unless a scene brings its own.</summary>
public abstract class SingletonComponent<T> : SceneSingleton<T> where T : SingletonComponent<T>, new()
{
    /// <summary>Null only when the game is closing and never had one.</summary>
    public static new T? Instance
    {
        get
        {
            if (SceneSingleton<T>.Instance is { } known) return known;
            if (App.Current is not { Quitting: false } app) return null;
            app.Scenes.Lasting.Add(new Node(typeof(T).Name) { new T() });
            return SceneSingleton<T>.Instance;
        }
    }
}
