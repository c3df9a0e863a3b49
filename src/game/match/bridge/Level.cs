using Velmora.Game.Core;

namespace Velmora.Game.Match.Bridge;

/// <summary>Marks a map scene: it exists exactly as long as one is loaded.</summary>
public sealed class Level : Component
{
    static readonly PerApp<Level> instances = new();

    public static Level? Instance
    {
        get => instances.Current is { Destroyed: false } level ? level : null;
        set => instances.Current = value;
    }

    public static bool IsNotRunning() => Instance is null;
    public static void DestroyLevel() => Instance?.Node.Destroy();

    protected override void OnCreate()
    {
        if (Instance is null) Instance = this;
        else Node.Destroy();
    }
}
