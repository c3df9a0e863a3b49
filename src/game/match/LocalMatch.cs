using Velmora.Game.Core.Catalogue;
using Velmora.Game.Core.Settings;
using Velmora.Game.Match.Play;
using Velmora.Game.Net.Schema;
using Velmora.Game.Profile;
using Velmora.Sim;

namespace Velmora.Game.Match;

/// <summary>A match against bots: what the player has chosen for it, and what is left to chance.</summary>
public sealed class LocalMatch(Options options)
{
    const int targetPoints = 2, avatars = 11;

    /// <summary>Of a timed battle. Every catch is a point there, and hunters who have all the time in the world catch everybody.</summary>
    const int timedPoints = 4, timedSeconds = 60;

    readonly Dictionary<CharacterType, (AnimalType Animal, string Skin)> chosen = new()
    {
        [CharacterType.Prey] = (AnimalType.Zebra, "default"), [CharacterType.Predator] = (AnimalType.Lion, "default"),
    };

    /// <summary>The player has asked for this match already, behind the program's name.</summary>
    public bool IsWished => (options.Map, options.Mode, options.Animal, options.Seed) is not (null, null, null, null);

    /// <summary>Scene name. Every day has its map.</summary>
    public string Map => options.Map ?? MapFile.Scenes[(int)(DateTime.Now.Ticks / TimeSpan.TicksPerDay % MapFile.Scenes.Count)];
    public GameMode Mode { get; set; } = options.Mode ?? GameMode.TeamClassic;

    /// <summary>Of a team battle; the other modes know theirs.</summary>
    public int Players { get; set; } = 6;

    /// <summary>The animal that is played in a role, and the name of its skin.</summary>
    public (AnimalType Animal, string Skin) this[CharacterType role] { get => chosen[role]; set => chosen[role] = value; }

    /// <summary>Reads the map in the background, so that the first match begins without a pause.</summary>
    public void GetReady() => Task.Run(() => MatchAssets.Map(Map).NavMesh);

    /// <summary>The player has asked for an animal that hunts.</summary>
    bool IsHunter => options.Animal is { } animal && !AnimalUtils.IsAnimalPrey(animal);

    public void Prepare(QuantumRunnerLocalDebug runner)
    {
        if (options.Animal is { } animal) this[AnimalUtils.GetAnimalCharacterType(animal)] = (animal, "default");
        runner.Seed = options.Seed;
        runner.Config = new()
        {
            GameMode = Mode, ScoreLimit = Mode == GameMode.TimedBattle ? timedPoints : targetPoints, TeamCount = 2,
            RoundTimeLimit = Mode == GameMode.TimedBattle ? timedSeconds : QuantumHelpers.GetRoundTimeLimitFromGameMode(Mode),
            RandomizeRoleAfter2Rounds = true,
            Reverse1stRound = IsHunter,
        };
        runner.Players = Seat(options.Seed is { } seed ? new Random(seed) : Random.Shared);
    }

    RuntimePlayer[] Seat(Random random)
    {
        var (prey, predator) = (this[CharacterType.Prey], this[CharacterType.Predator]);
        int own = IsHunter ? 1 : 0; // where roles stay with the teams, the second one hunts
        var all = new List<RuntimePlayer>
        {
            new()
            {
                Team = (Team)own,
                PlayerName = "You", AvatarIcon = PlayerInfo.Instance?.AvatarIconID ?? 0, SelectedPrey = prey.Animal, SelectedPredator = predator.Animal,
                SelectedPreySkin = $"skin_{AnimalUtils.GetLowerString(prey.Animal)}_{prey.Skin}",
                SelectedPredatorSkin = $"skin_{AnimalUtils.GetLowerString(predator.Animal)}_{predator.Skin}",
            },
        };
        while (all.Count < (Mode switch { GameMode.SoloClassic => 2, GameMode.TeamClassic => Players, _ => 6 }))
            all.Add(new()
            {
                Team = (Team)((all.Count + own) % 2), PlayerName = MultiplayerSetting.GetRandomName([.. all.Select(p => p.PlayerName!)]),
                AvatarIcon = random.Next(avatars), BotType = BotType.HFSM, Difficulty = (BotDifficulty)random.Next(3),
                SelectedPrey = Draw(CharacterType.Prey), SelectedPredator = Draw(CharacterType.Predator),
            });
        return [.. all];

        AnimalType Draw(CharacterType role)
        {
            AnimalType[] some = [.. AnimalUtils.GetAnimalTypeArrayFromEnum().Where(a => AnimalUtils.GetAnimalCharacterType(a) == role)];
            return some[random.Next(some.Length)];
        }
    }
}
