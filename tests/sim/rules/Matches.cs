using Velmora.Lockstep;

namespace Velmora.Sim.Tests;

/// <summary>Matches led to the point where a test begins.</summary>
public static unsafe class Matches
{
    /// <summary>People on the first seats, bots on the others; seats take turns between the teams.</summary>
    public static RuntimeConfig Config(GameMode mode, int seats, int people) => new()
    {
        GameMode = mode, TargetPlayers = seats, RealPlayersInRoom = people, ScoreLimit = 2, RoundTimeLimit = mode == GameMode.ZombieTag ? 60 : 0,
        BotPlayerInfo = [.. Enumerable.Range(people, seats - people).Select(i => new BotPlayerInfo
        {
            PlayerIndex = i, Team = (Team)(i % 2), SelectedPrey = AnimalType.Zebra, SelectedPredator = AnimalType.Lion,
        })],
    };

    /// <summary>Everybody arrives and loads the map; the first round runs.</summary>
    public static TestMatch Running(RuntimeConfig config, params SystemBase[] more)
    {
        var match = new TestMatch(config, TestContent.Assets, [new GameSystem(), new PlayerCharacterSystem(), .. more]);
        Arrive(match);
        match.RunUntil(() => match.Frame.Global->GameData.CurrentGameState == GameState.Running);
        return match;
    }

    /// <summary>The whole game with people on all seats. They stand still until they are steered.</summary>
    public static TestMatch Playing(GameMode mode, int seats)
    {
        var match = new TestMatch(Config(mode, seats, seats), TestContent.Assets, SystemSetup.CreateSystems());
        Arrive(match);
        match.RunUntil(() => match.State() == GameState.Running);
        return match;
    }

    /// <summary>Holds a player's stick from now on; a direction shorter than 1 is a stick pushed half-way.</summary>
    public static void Steer(this TestMatch match, int slot, Fix2 stick = default, MovementType pace = default, bool eat = false) =>
        match.Send(slot, new Input { Player = slot, RawMovement = stick, Movement = stick, MovementType = pace, LookAngle = Fix.MaxValue, Eat = eat });

    public static void Arrive(TestMatch match)
    {
        int people = match.Frame.RuntimeConfig.RealPlayersInRoom;
        for (int slot = 0; slot < people; slot++)
            match.Send(slot, new RuntimePlayer
            {
                PlayerName = $"Player {slot}", LocalPlayerIndex = slot, Team = (Team)(slot % 2), SelectedPredator = AnimalType.Wolf,
            });
        match.Run(1);
        for (int slot = 0; slot < people; slot++) match.Send(slot, new LoadedSceneCommand((byte)slot));
        match.Run(1);
    }

    public static PlayerCharacter* Character(this TestMatch match, int slot)
    {
        foreach (var c in match.Frame.GetAllPlayerCharacters()) if (c->Fields.PlayerId.Index == slot) return c;
        return null;
    }

    public static GameState State(this TestMatch match) => match.Frame.Global->GameData.CurrentGameState;
}
