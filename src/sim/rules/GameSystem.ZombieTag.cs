namespace Velmora.Sim;

/// <summary>Rounds of Zombie Tag: zombies are Team0 and hunt, survivors are Team1.</summary>
public sealed unsafe partial class GameSystem
{
    /// <summary>Seconds that are left at most once the zombies outnumber the survivors.</summary>
    static readonly Fix FinalSpurt = 20;

    /// <summary>Called after every infection and when the time is up.</summary>
    public void ZombieTagRoundCheck(Frame f)
    {
        ref var game = ref f.Global->GameData;
        ref var timeLeft = ref f.Global->RoundData.RoundTimeLeft;
        if (!Utils.AreAllZombies(f) && timeLeft > Fix.Zero)
        {
            if (Utils.HasMoreZombiesThanSurvivors(f) && timeLeft >= FinalSpurt) timeLeft = FinalSpurt;
            return;
        }

        var winner = HandleZombieModeEndRound(f);
        byte next = (byte)(game.CurrentRound + 1);
        bool isGameOver = next >= game.TargetPoints;
        if (timeLeft <= Fix.Zero) f.Events.RoundTimesUp(winner, game.CurrentRound, isGameOver);
        if (isGameOver)
        {
            f.Events.ZombieTagGameEnd(next, winner);
            ChangeGameState(f, GameState.EndOfGame);
            return;
        }
        WaitForRoundEnd(f, winner);
        game.CurrentRound = next;
    }

    /// <summary>Hands out the bonuses and names the winner.</summary>
    static Team HandleZombieModeEndRound(Frame f)
    {
        int zombies = 0, survivors = 0;
        Team zombieTeam = Team.Team0, survivorTeam = Team.Team1;
        foreach (var c in f.GetAllPlayerCharacters())
        {
            if (Utils.IsZombie(c)) { zombies++; zombieTeam = c->Fields.Team; }
            else { survivors++; survivorTeam = c->Fields.Team; }
        }
        foreach (var c in f.GetAllPlayerCharacters())
        {
            if (!Utils.IsZombie(c)) Give(c, survivors == 1 ? 20 : 10, ScoreType.SurvivorBonus);
            else if (survivors == 0 && c->Zombie.TurnedOrder != zombies) Give(c, 10, ScoreType.ZombieBonus); // all but the last to turn
        }
        return survivors > 0 ? survivorTeam : zombieTeam;

        void Give(PlayerCharacter* c, int points, ScoreType type)
        {
            c->Zombie.ZombieTagScore += points;
            f.Events.ZombieTagScoreChanged(c->EntityRef, points, c->Zombie.ZombieTagScore, type);
        }
    }

    void WaitForRoundEnd(Frame f, Team winningTeam)
    {
        foreach (var c in f.GetAllPlayerCharacters()) SetWinLoseAnimation(f, c, null, winningTeam);
        f.Global->RoundData.AfterRoundTimer = f.GameParams.ZombieAfterRoundTime;
        f.Events.WaitForRoundEnd(winningTeam);
        ChangeGameState(f, GameState.WaitForRoundEnd);
    }

    /// <summary>Keeps zombies faster than any walking survivor and no faster than any running one.</summary>
    public void AdjustZombiesMaxSpeed(Frame f)
    {
        Fix fastestWalk = -32768, slowestRun = 32768;
        foreach (var c in f.GetAllPlayerCharacters())
        {
            if (Utils.IsZombie(c)) continue;
            fastestWalk = Fix.Max(fastestWalk, Utils.GetDynamicAnimalStatValue(f, c, c->Stats.WalkSpeed));
            slowestRun = Fix.Min(slowestRun, Utils.GetDynamicAnimalStatValue(f, c, c->Stats.MaximumSpeed));
        }
        // the narrow paths there give survivors no room to dodge
        var slower = f.MapData?.Guid == "ZambeziRevisedMapData" ? Fix.Half : Fix.Zero;
        foreach (var c in f.GetAllPlayerCharacters())
        {
            if (!Utils.IsZombie(c)) continue;
            var speed = c->Zombie.ZombieMaxSpeed < fastestWalk ? fastestWalk + 1 : Utils.GetZombieDefaultMaxSpeed(f, c);
            c->Zombie.ZombieMaxSpeed = Fix.Min(speed, slowestRun) - slower;
        }
    }
}
