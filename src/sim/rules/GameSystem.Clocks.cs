namespace Velmora.Sim;

/// <summary>The clocks that carry a match from state to state.</summary>
public sealed unsafe partial class GameSystem
{
    void UpdateRunning(Frame f)
    {
        bool connected = AreAllPlayersConnected(f);
        f.Global->GameData.MatchDuration += f.DeltaTime;
        f.Global->RoundData.RoundDuration += f.DeltaTime;
        if (Utils.IsGameMode(f, GameMode.SoloClassic, GameMode.TeamClassic, GameMode.TimedBattle, GameMode.ZombieTag)) PickupManagerUpdate(f);
        if (connected || !f.Global->GameData.CheckConnectivity) return;
        ChangeGameState(f, GameState.WaitForReconnect);
        f.Global->GameData.AllPlayersConnected = false;
        f.Global->RoundData.CountdownTimer = f.GameParams.RoundCountdownTime;
    }

    void UpdateCountdown(Frame f)
    {
        if (!IsOver(f, ref f.Global->RoundData.CountdownTimer)) return;
        f.Events.StopCountdown();
        ChangeGameState(f, GameState.Running);
    }

    static void UpdateRoundTimer(Frame f)
    {
        if (!Utils.IsGameRunning(f) || !Utils.RunsOut(f, ref f.Global->RoundData.RoundTimeLeft)) return;
        if (Utils.IsZombieTag(f)) f.Signals.ZombieTagRoundCheck();
        else ScoreForHoldingOut(f);
    }

    /// <summary>Every prey that is still free when the time is up is a point for its team, as every catch is one for the hunters.</summary>
    static void ScoreForHoldingOut(Frame f)
    {
        foreach (var c in f.GetAllPlayerCharacters())
        {
            if (Utils.IsCurrentGameState(f, GameState.EndOfGame)) return;
            if (!Utils.IsPrey(c) || c->Fields.IsCaught) continue;
            if (Utils.IsCurrentGameState(f, GameState.Running)) f.Signals.RoundEnd();
            f.Signals.TeamScore(c->Fields.Team, c);
        }
    }

    void UpdateWaitForRoundEnd(Frame f)
    {
        if (Utils.RunsOut(f, ref f.Global->RoundData.AfterRoundCleanupTimer)) f.Events.DisplayRoundEndUI();
        if (Utils.RunsOut(f, ref f.Global->RoundData.AfterRoundTimer)) RoundEnd(f);
    }

    void UpdateRoundEnd(Frame f)
    {
        if (Utils.RunsOut(f, ref f.Global->RoundData.RoundEndCleanupTimer))
        {
            ShowGrassAgain(f);
            f.Events.RoundCleanUp();
            f.Signals.PlayerCharacterSystem_CleanUp();
        }
        if (IsOver(f, ref f.Global->RoundData.RoundStartTimer)) StartNextRound(f);
    }

    /// <summary>Counts down and holds from the timer's end on.</summary>
    static bool IsOver(Frame f, ref Fix timer) => timer <= Fix.Zero || Utils.RunsOut(f, ref timer);
}
