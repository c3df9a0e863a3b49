using Velmora.Game.Core.Services;

namespace Velmora.Game.Core.Screens;

/// <summary>Marks a map scene: it exists exactly as long as one is loaded.</summary>
public sealed class Level : SceneSingleton<Level>
{
    public static bool IsNotRunning() => Instance is null;
    public static void DestroyLevel() => Instance?.Node.Destroy();
}
