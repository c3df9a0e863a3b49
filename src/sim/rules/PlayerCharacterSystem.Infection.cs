namespace Velmora.Sim;

/// <summary>Zombie Tag: a touch turns a survivor, and everybody near it gets points.</summary>
public sealed unsafe partial class PlayerCharacterSystem
{
    const int Award = 10;
    static readonly Fix InfectionStunTime = 1, LastSeconds = 20, ExtraSeconds = 5;

    static void HandleZombieTagCollision(Frame f, PlayerCharacter* a, PlayerCharacter* b)
    {
        if (Utils.IsZombie(a) == Utils.IsZombie(b)) return;
        PlayerCharacter* zombie = Utils.IsZombie(a) ? a : b, victim = Utils.IsZombie(a) ? b : a;
        Utils.TurnToZombie(f, victim, zombie->Fields.Team);
        GiveScoreFromPlayerTurned(f, victim, zombie);
        if (victim->Bot.IsBot) ReplaceWithBot(f, victim, replaceExisting: true);
        StunPlayer(f, victim, InfectionStunTime, obstacle: default);
        StunPlayer(f, zombie, InfectionStunTime, obstacle: default);
        ref var left = ref f.Global->RoundData.RoundTimeLeft;
        if (left <= LastSeconds) left = Fix.Min(left + ExtraSeconds, LastSeconds);
        f.Signals.ZombieTagRoundCheck();
    }

    static void GiveScoreFromPlayerTurned(Frame f, PlayerCharacter* turned, PlayerCharacter* catcher)
    {
        bool areAllZombies = Utils.AreAllZombies(f);
        foreach (var c in f.GetAllPlayerCharacters())
        {
            if (c == turned) continue;
            if (c == catcher)
            {
                if (!areAllZombies) ZombieTagPlayerScored(f, c, ScoreType.CaughtPrey);
            }
            else if (!Utils.IsZombie(c)) ZombieTagPlayerScored(f, c, ScoreType.Survived);
            else if (Utils.IsPlayerInOtherPlayerView(f, c, turned, checkObstacles: true, checkHidden: false)
                || Utils.IsPlayerInOtherPlayerView(f, c, catcher, checkObstacles: false, checkHidden: false)) ZombieTagPlayerScored(f, c, ScoreType.Assist);
        }
    }

    static void ZombieTagPlayerScored(Frame f, PlayerCharacter* c, ScoreType type)
    {
        c->Zombie.ZombieTagScore += Award;
        f.Events.ZombieTagScoreChanged(c->EntityRef, Award, c->Zombie.ZombieTagScore, type);
    }

    static void HandleZombieTagPreyToPreyCollision(Frame f, PlayerCharacter* a, PlayerCharacter* b, ref DynamicCollisionInfo info)
    {
        if (!f.GameParams.ZT_CanPreysCollide) info.IgnoreCollision = true;
        else if (f.GameParams.ZT_StunOnPreyCollision && (a->Fields.VelMagGT7Time > Fix.One || b->Fields.VelMagGT7Time > Fix.One))
        {
            StunPlayer(f, a, InfectionStunTime, obstacle: default);
            StunPlayer(f, b, InfectionStunTime, obstacle: default);
        }
        else
        {
            if (a->Body.Velocity != default) a->Fields.VelMagGT7Time = 0;
            if (b->Body.Velocity != default) b->Fields.VelMagGT7Time = 0;
        }
    }
}
