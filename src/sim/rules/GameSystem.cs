namespace Velmora.Sim;

/// <summary>The referee: leads a match through its states, spawns the characters of a round, counts points and ends the game.</summary>
public sealed unsafe partial class GameSystem : MatchSystem, ISignalChangeGameState, ISignalOnPlayerDataSet,
    ISignalRoundEnd, ISignalPlayerScore, ISignalTeamScore, ISignalZombieTagRoundCheck, ISignalAdjustZombiesMaxSpeed
{
    /// <summary>Every test reads the state afresh: a state entered by one step is acted on by the next steps of the same tick.</summary>
    public override void Update(Frame f)
    {
        ref var game = ref f.Global->GameData;
        ShowEmotes(f);
        if (game.CurrentGameState == GameState.EndOfGame) return;
        WaitForCommands(f);
        if (game.CurrentGameState == GameState.Running) UpdateRunning(f);
        switch (game.CurrentGameState)
        {
            case GameState.WaitForRoundEnd: UpdateWaitForRoundEnd(f); return;
            case GameState.RoundEnd: UpdateRoundEnd(f); return;
            case GameState.WaitForRoundStart: StartFirstRound(f); return;
            case GameState.WaitingForPlayers: UpdateWaitingForPlayers(f); return;
            case GameState.LoadingBuffer: UpdateLoading(f); break;
        }
        if (game.CurrentGameState is GameState.Countdown or GameState.Resuming) UpdateCountdown(f);
        UpdateRoundTimer(f);
    }

    public void ChangeGameState(Frame f, GameState NewGameState)
    {
        f.Global->GameData.CurrentGameState = NewGameState;
        f.Events.ChangeGameState(NewGameState);
    }
}
