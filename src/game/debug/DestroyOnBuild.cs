namespace Velmora.Game.Debug;

/// <summary>What stands beside it is for developers only: players' games throw it away before it begins.</summary>
public sealed class DestroyOnBuild : Component
{
    public bool ignoreDestroy { get; init; }

    protected override void OnCreate() { if (!App.Device.Debug && !ignoreDestroy) Node.Destroy(); }
}
