namespace Velmora.Sim;

/// <summary>How a round begins and ends.</summary>
public sealed unsafe partial class GameSystem
{
    void StartFirstRound(Frame f)
    {
        StartRound(f);
        f.Events.GameStart(f.Global->GameParams);
    }

    void StartNextRound(Frame f)
    {
        StartRound(f);
        f.Events.StartNextRound(f.Global->GameData.CurrentRound);
    }

    void StartRound(Frame f)
    {
        ChooseRoles(f);
        SpawnAndInitializePlayers(f);
        ref var round = ref f.Global->RoundData;
        round.RoundDuration = 0;
        round.CurrentFoodTarget = 0;
        round.TotalFoodEaten = 0;
        round.RoundTimeLeft = Utils.IsGameMode(f, GameMode.TimedBattle, GameMode.ZombieTag, GameMode.StatsDemo) ? f.RuntimeConfig.RoundTimeLimit : 0;
        f.Events.StartCountdown();
        ChangeGameState(f, GameState.Countdown);
        round.CountdownTimer = f.GameParams.RoundCountdownTime;
        f.Signals.RoundStart();
        f.Events.RoundStart();
    }

    /// <summary>Sides swap their roles every round by themselves; this decides whether they start the other way round.</summary>
    static void ChooseRoles(Frame f)
    {
        ref var game = ref f.Global->GameData;
        if (game.CurrentRound == 0) game.IsReverseRoleRound = f.RuntimeConfig.Reverse1stRound;
        else if (game.CurrentRound % 2 == 0 && f.RuntimeConfig.RandomizeRoleAfter2Rounds) game.IsReverseRoleRound = f.Rng.Next(1, 100) % 2 == 0;
    }

    public void RoundEnd(Frame f)
    {
        ref var round = ref f.Global->RoundData;
        round.RoundStartTimer = f.GameParams.RoundStartTime;
        round.RoundEndCleanupTimer = f.GameParams.RoundEndCleanupTimer;
        if (round.AfterRoundCleanupTimer <= Fix.Zero) round.AfterRoundCleanupTimer = f.GameParams.AfterRoundCleanupTime;
        f.Global->PickupManager.LastSpawnFrame = 0;
        f.Global->PickupManager.TargetSpawnFrame = 0;
        ChangeGameState(f, GameState.RoundEnd);
    }

    /// <summary>Ends the transparency of all grass.</summary>
    static void ShowGrassAgain(Frame f)
    {
        foreach (var grass in f.GetAllGrass())
        {
            if (!grass->Fields.IsInTransparentRange) continue;
            grass->Fields.IsInTransparentRange = false;
            f.Events.GrassTransparencyChanged(PlayerCollided: 0, grass->EntityRef, IsTransparent: false, IsRoundEnd: true);
        }
    }

    /// <summary>Everybody stops where they are and what they are doing.</summary>
    static void RoundCleanup(Frame f)
    {
        foreach (var head in f.GetAllHeadColliders()) Utils.StopHeadColliderEating(f, null, head, resetGrassReference: true, resetFoodEaten: true);
        foreach (var c in f.GetAllPlayerCharacters())
        {
            c->Body.Enabled = false;
            c->Movement.MovementType = MovementType.Idle;
            if (c->Bot.IsBot) f.Assets.Find<StateGraph>(c->Machine.Graph)?.Send(f, &c->Entity, ref c->Machine, BotEvents.RoundOver);
        }
    }

    void GameEnd(Frame f, CharacterType roleOfScorer)
    {
        ref var game = ref f.Global->GameData;
        byte first = game.TeamPoints[0], second = game.TeamPoints[1];
        f.Events.GameEnd((byte)(game.CurrentRound - 1), first > second ? Team.Team0 : Team.Team1, first, second, roleOfScorer, game.MatchDuration);
        ChangeGameState(f, GameState.EndOfGame);
    }
}
