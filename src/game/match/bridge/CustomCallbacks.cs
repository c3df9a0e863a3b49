using Velmora.Game.Core;
using Velmora.Lockstep;

namespace Velmora.Game.Match.Bridge;

/// <summary>Sends the local player's data whenever a match begins, whatever scene is shown. One is enough.</summary>
public sealed class CustomCallbacks : MatchCallbacks
{
    static readonly PerApp<CustomCallbacks> instances = new();

    public static CustomCallbacks? instance
    {
        get => instances.Current is { Destroyed: false } first ? first : null;
        set => instances.Current = value;
    }

    protected override void OnCreate()
    {
        if (instance is not null) { Destroy(); return; }
        instance = this;
        this.SurviveScenes();
    }

    public override void OnGameStart(RunningMatch game) => QuantumHelpers.SendLocalRuntimePlayerData(game);
}
