namespace Velmora.Sim;

/// <summary>When prey take fright, and when they calm down.</summary>
public static unsafe partial class Bots
{
    static bool IsPlayerCaught(Frame f, PlayerCharacter* bot) => !Utils.IsZombieTag(f) && IsPreyCaughtDecision(f, bot);

    public static bool IsPreyCaughtDecision(Frame f, PlayerCharacter* bot) => Utils.IsPrey(bot) && bot->Fields.IsCaught;
    public static bool ShouldRunFromOpponentDecision(Frame f, PlayerCharacter* bot) => bot->Fields.AreOpponentsNearby;

    /// <summary>A hidden prey mostly keeps its nerve.</summary>
    public static bool ShouldRunAwayDecision(Frame f, PlayerCharacter* bot)
    {
        if (!Utils.CanDecide(f, bot) || IsPlayerCaught(f, bot) || !bot->Fields.AreOpponentsNearby) return false;
        var opponent = Utils.GetNearestOpponent(f, bot);
        if (opponent == null) return false;
        if (!IsHiddenFrom(bot, opponent)) return true;
        var distance = bot->Fields.ClosestOpponentDistance;
        if (distance <= 36) return Utils.RNGRoll(f, 6);
        return distance >= 49 && distance < 100 && Utils.RNGRoll(f, 3);
    }

    /// <summary>Good bots run on until the hunter is far behind, others only until it is out of sight. Survivors of Zombie Tag would rather hide.</summary>
    public static bool HasShakenOffHunterDecision(Frame f, PlayerCharacter* bot) =>
        !Utils.IsBotDifficulty(bot, BotDifficulty.Hard) || Utils.IsZombieTag(f) || !TargetIsNearDecision(f, bot);

    /// <summary>Whether a bot is after this prey, or a player has it in view.</summary>
    public static bool IsBeingTargetedDecision(Frame f, PlayerCharacter* bot)
    {
        if (!Utils.CanDecide(f, bot) || !Utils.IsPrey(bot)) return false;
        foreach (var c in f.GetAllPlayerCharacters())
        {
            if (!Utils.AreOpponents(bot, c, checkRoles: true)) continue;
            bool isAfterBot = c->Bot.IsBot
                ? f.GetPlayerCharacter(c->Bot.BotData.CharacterTarget) == bot
                : Utils.IsPlayerInOtherPlayerView(f, bot, c, checkObstacles: true, checkHidden: true);
            if (isAfterBot) return true;
        }
        return false;
    }

    public static bool IsPredatorMovingDecision(Frame f, PlayerCharacter* bot)
    {
        var opponent = Utils.GetBotTarget(f, bot, resetIfCaught: false);
        return opponent != null && opponent->Body.Velocity != default;
    }

    /// <param name="AIPlayerDistance">How far the hunter is.</param>
    public static bool IsSafeFromPredatorDecision(Frame f, PlayerCharacter* bot, Fix AIPlayerDistance)
    {
        if (!Utils.CanDecide(f, bot) || Utils.GetBotTarget(f, bot, resetIfCaught: false) == null || IsPredatorMovingDecision(f, bot)) return false;
        if (AIPlayerDistance <= Utils.GetDynamicValue(bot, bot->Fields.ChaseOrFleeRadius)) return false;
        BlackboardKeys.IsRunningFromPredator.In(ref bot->Machine) = false;
        return true;
    }

    public static bool HasReachedTargetPosition(Frame f, PlayerCharacter* bot, bool AIReachedEscapePosition) => AIReachedEscapePosition;

    public static bool IsTargetPositionReachableDecision(Frame f, PlayerCharacter* bot, BlackboardKey<Fix2> key) =>
        f.Simulation.NavMesh!.Contains(key.In(ref bot->Machine));

    public static bool ContinueFleeRunDecision(Frame f, PlayerCharacter* bot)
    {
        var opponent = Utils.GetBotTarget(f, bot, resetIfCaught: false);
        return bot->Stamina.Stamina > Fix.Zero || opponent != null && bot->Movement.Speed > opponent->Movement.Speed;
    }

    public static bool ContinueFleeWalkDecision(Frame f, PlayerCharacter* bot)
    {
        if (!Utils.CanDecide(f, bot)) return true;
        var opponent = Utils.GetBotTarget(f, bot, resetIfCaught: false);
        if (opponent == null) return true;
        var distance = BlackboardKeys.PlayerSquareDistance.In(ref bot->Machine);
        if (Utils.HasStaminaRefilled(f, bot, 75)) return false;
        if (bot->Movement.Speed > opponent->Movement.Speed && Utils.IsWithinSqrDistance(distance, 8)) return true;
        return !(Utils.IsWithinSqrDistance(distance, 6) && Utils.HasStaminaRefilled(f, bot, 50));
    }
}
