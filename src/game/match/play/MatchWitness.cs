using Velmora.Game.Core.Journal;
using Velmora.Lockstep;
using Velmora.Sim;

namespace Velmora.Game.Match.Play;

/// <summary>Knows the running match, so that a crash report can name it: with map, mode, seed and tick it can be played again.</summary>
public sealed class MatchWitness(Journal journal) : MatchCallbacks
{
    RunningMatch? game;
    RuntimeConfig? rules;
    string? map;

    protected override void OnCreate()
    {
        journal.Remember("map", () => map);
        journal.Remember("mode", () => rules?.GameMode);
        journal.Remember("seed", () => rules?.Seed);
        journal.Remember("tick", () => game?.Current.Number);
    }

    public override void OnGameStart(RunningMatch game)
    {
        var frame = (Frame)game.Current;
        (this.game, rules, map) = (game, frame.RuntimeConfig, frame.Map?.Scene);
        journal.Write("match", $"{rules.GameMode} on {map}, seed {rules.Seed}");
    }

    public override void OnChecksumError(RunningMatch game, int tick, IReadOnlyList<string> fields) =>
        journal.Write("fault", $"From tick {tick} on this machine computes another match. {string.Join(", ", fields)}");

    protected override void OnUpdate() { if (game is { IsOver: true }) (game, rules, map) = (null, null, null); }
}
