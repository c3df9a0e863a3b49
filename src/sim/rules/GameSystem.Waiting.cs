namespace Velmora.Sim;

/// <summary>Before the first round: who is here, and who has loaded the map.</summary>
public sealed unsafe partial class GameSystem
{
    /// <summary>Seconds after which the players are told that somebody is missing.</summary>
    static readonly Fix WaitingTimeLimit = 20;

    /// <summary>Every arrival counts; the last one ends the wait for players.</summary>
    public void OnPlayerDataSet(Frame f, int player)
    {
        ref var game = ref f.Global->GameData;
        game.ConnectedPlayerCount++;
        if (game.ConnectedPlayerCount != game.RealPlayersInRoom || game.CurrentGameState != GameState.WaitingForPlayers) return;
        game.AllPlayersConnected = true;
        ChangeGameState(f, GameState.LoadingBuffer);
        f.Events.PlayerDataSet(player);
    }

    static void UpdateWaitingForPlayers(Frame f)
    {
        if (!f.Global->GameData.ExceededWaitingLimit) Wait(f);
    }

    static void Wait(Frame f)
    {
        ref var game = ref f.Global->GameData;
        game.WaitingTime += f.DeltaTime;
        if (game.WaitingTime <= WaitingTimeLimit) return;
        game.ExceededWaitingLimit = true;
        f.Events.ExceededWaitLimit();
    }

    void UpdateLoading(Frame f)
    {
        Wait(f);
        ref var game = ref f.Global->GameData;
        bool all = true;
        for (int slot = 0; slot < f.PlayerCount; slot++)
        {
            game.PlayerSceneLoaded[slot] |= slot < game.RealPlayersInRoom
                ? f.GetCommand(slot) is LoadedSceneCommand
                : PlayerCharacterSystem.GetRuntimePlayerOrBotFromIndex(f, slot) is { BotType: not BotType.None };
            all &= game.PlayerSceneLoaded[slot];
        }
        if (all || f.RuntimeConfig.IsDebug) ChangeGameState(f, GameState.WaitForRoundStart);
    }
}
