namespace Velmora.Game.Core;

/// <summary>A service that each running game has once, within reach of everything. Made when it is first asked for, and kept through
/// all changes of scene, unless a scene brings its own.</summary>
public abstract class SingletonComponent<T> : Component where T : SingletonComponent<T>, new()
{
    static readonly PerApp<T> instances = new();

    /// <summary>Null only when the game is closing and never had one.</summary>
    public static T? Instance
    {
        get
        {
            var app = App.Current;
            if (Registered(app) is { } known) return known;
            if (app.Quitting) return null;
            if (app.Find<T>() is { } placed) return instances[app] = placed;
            app.Scenes.Lasting.Add(new Node(typeof(T).Name) { new T() });
            return Registered(app);
        }
    }

    /// <summary>Overrides call this first; behind a second one's failure they do not go on.</summary>
    protected override void OnCreate()
    {
        if (Registered(App) is not { } first) { instances[App] = (T)this; return; }
        if (first == this) return;
        Node.Destroy();
        throw new InvalidOperationException($"Instance of {typeof(T).Name} already exists, removing {Node.Name} ({typeof(T).Name})");
    }

    static T? Registered(App app) => instances[app] is { Destroyed: false } known ? known : null;
}
