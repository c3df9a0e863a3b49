using Velmora.Game.Core;
using Velmora.Game.Match.Bridge;
using Velmora.Sim;

namespace Velmora.Game.Match;

/// <summary>A match against bots as the program's start options wish it. What they leave open changes from day to day, or by chance.</summary>
public sealed class LocalMatch(Options options)
{
    /// <summary>Scene name: every day has a map.</summary>
    public string Map => options.Map ?? MapFile.Scenes[(int)(DateTime.Now.Ticks / TimeSpan.TicksPerDay % MapFile.Scenes.Count)];

    public void Prepare(QuantumRunnerLocalDebug runner)
    {
        var mode = options.Mode ?? GameMode.TeamClassic;
        var random = options.Seed is { } seed ? new Random(seed) : Random.Shared;
        runner.Config = new() { GameMode = mode, Seed = options.Seed ?? 0, ScoreLimit = 2, TeamCount = 2, RoundTimeLimit = mode == GameMode.ZombieTag ? 60 : 0, RandomizeRoleAfter2Rounds = true };
        var (prey, predators) = (Of(CharacterType.Prey), Of(CharacterType.Predator));
        runner.Players = [.. Enumerable.Range(0, 6).Select(i => new RuntimePlayer
        {
            BotType = i == 0 ? BotType.None : BotType.HFSM, Difficulty = i == 0 ? BotDifficulty.Normal : (BotDifficulty)random.Next(3),
            SelectedPrey = prey[random.Next(prey.Length)], SelectedPredator = predators[random.Next(predators.Length)],
        })];
        if (options.Animal is not { } animal) return;
        if (AnimalUtils.IsAnimalPrey(animal)) runner.Players[0].SelectedPrey = animal;
        else
        {
            runner.Players[0].SelectedPredator = animal;
            runner.Config.Reverse1stRound = true;
        }

        static AnimalType[] Of(CharacterType role) => [.. AnimalUtils.GetAnimalTypeArrayFromEnum().Where(a => AnimalUtils.GetAnimalCharacterType(a) == role)];
    }
}
