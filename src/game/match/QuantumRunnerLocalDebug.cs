using Velmora.Game.Core.Catalogue;
using Velmora.Game.Match.Controller;
using Velmora.Game.Match.Play;
using Velmora.Game.Net;
using Velmora.Lockstep;
using Velmora.Sim;

namespace Velmora.Game.Match;

/// <summary>Starts a match by itself when a map's scene opens without menu and service: one player, and bots on all other seats.</summary>
public sealed class QuantumRunnerLocalDebug(GameController gameController, string map) : MatchCallbacks
{
    const int seedCount = 100;

    public RuntimeConfig Config { get; set; } = new();
    /// <summary>Repeats the chances of a match; without it they are new.</summary>
    public int? Seed { get; set; }
    public RuntimePlayer[] Players { get; set; } = [];

    protected override void OnStart()
    {
        if (Online.Client.IsConnected || MatchRunner.IsActive || MatchRunner.Instance is not { } runner) return;
        Config.Map = MatchAssets.Map(map).Guid;
        Config.IsDebug = true;
        Config.Seed = Seed ?? Random.Shared.Next(seedCount);
        SeatByMode();
        Config.TargetPlayers = Config.RealPlayersInRoom = Players.Length;
        for (int i = 0; i < Players.Length; i++) Complete(Players[i], i);
        gameController.roomPlayers = [.. Players];
        Config.BotPlayerInfo = [];
        runner.StartGame(new()
        {
            Prepare = MatchRunner.Prepare, InputSize = Input.Size, Configuration = RuntimeConfig.ToByteArray(Config),
            Session = new() { Players = Players.Length }, LocalSlots = [.. Enumerable.Range(0, Players.Length)],
        });
    }

    void SeatByMode()
    {
        switch (Config.GameMode)
        {
            case GameMode.SoloClassic when Players.Length > 1:
                Players = Players[..2];
                for (int i = 0; i < Players.Length; i++) Players[i].Team = (Team)(i % 2);
                break;
            case GameMode.ZombieTag:
                Players = Players[..Math.Min(6, Players.Length)];
                break;
            case GameMode.StatsDemo:
                Players = [.. AnimalUtils.GetAnimalTypeArrayFromEnum().Take(Frame.Seats).Select(Exhibit)];
                Config.RoundTimeLimit = Math.Max(60, Config.RoundTimeLimit);
                Config.ScoreLimit = 1; // by then everybody has been seen
                break;
            case GameMode.TimedBattle:
                Config.RoundTimeLimit = Math.Max(60, Config.RoundTimeLimit);
                Config.FoodTargetCount = Math.Max(3, Config.FoodTargetCount);
                break;
            case GameMode.TeamClassic:
                Config.ScoreLimit = Math.Min(Config.ScoreLimit, Players.Length switch { > 7 => 2, > 5 => 3, _ => int.MaxValue });
                break;
        }
    }

    static RuntimePlayer Exhibit(AnimalType animal) => AnimalUtils.IsAnimalPrey(animal)
        ? new() { PlayerName = $"{animal}", Team = Team.Team0, SelectedPrey = animal, SelectedPredator = AnimalType.Hyena }
        : new() { PlayerName = $"{animal}", Team = Team.Team1, SelectedPrey = AnimalType.Warthog, SelectedPredator = animal };

    void Complete(RuntimePlayer player, int index)
    {
        if (Config.GameMode == GameMode.TeamClassic) player.Team = index < Players.Length / 2 ? Team.Team0 : Team.Team1;
        player.LocalPlayerIndex = index;
        player.PlayerName ??= $"Player{index}{(player.BotType == BotType.None ? "" : "(BOT)")}";
        player.RankPoints = player.Difficulty switch
        {
            BotDifficulty.Hard => Random.Shared.Next(1500, 3000),
            BotDifficulty.Easy => Random.Shared.Next(100, 300),
            _ => Random.Shared.Next(400, 1200),
        };
        player.SelectedPreySkin ??= AnimalUtils.GetRandomSkinForBot(player.SelectedPrey, player.Difficulty);
        player.SelectedPredatorSkin ??= AnimalUtils.GetRandomSkinForBot(player.SelectedPredator, player.Difficulty);
    }

    public override void OnGameStart(RunningMatch game)
    {
        if (Online.Client.IsConnected) return;
        for (int i = 0; i < Players.Length; i++) game.SendPlayerData(i, RuntimePlayer.ToByteArray(Players[i]));
        GameController.isLocalDebug = true;
        gameController.match.localPlayerInfo = Chosen(Players[0]);
        if (Config.GameMode == GameMode.SoloClassic) gameController.match.opponentTeamInfo = Chosen(Players[1]);

        static RuntimePlayer Chosen(RuntimePlayer p) => new()
        {
            SelectedPrey = p.SelectedPrey, SelectedPredator = p.SelectedPredator, SelectedPreySkin = p.SelectedPreySkin,
            SelectedPredatorSkin = p.SelectedPredatorSkin,
        };
    }
}
