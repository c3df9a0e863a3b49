namespace Velmora.Sim;

/// <summary>Getting one's breath back.</summary>
public static unsafe partial class Bots
{
    public static void RestEnterAction(Frame f, PlayerCharacter* bot) =>
        BlackboardKeys.RandomRestTimer.In(ref bot->Machine) = Utils.IsZombie(bot) ? f.Rng.Next(Fix.Zero, 1) : f.Rng.Next(1, 3);

    public static void RestAction(Frame f, PlayerCharacter* bot)
    {
        QRVAIAction(f, bot);
        if (Utils.IsGameRunning(f))
        {
            bot->Bot.BotData.BotInput.Eat = false;
            SetBotInputMovementType(bot, BlackboardKeys.PlayerSquareDistance.In(ref bot->Machine));
            Utils.SetBotState(f, bot, BotState.Resting);
        }
        Utils.StopMoving(f, bot);
    }

    /// <summary>Prey do not rest deeply while a hunter is about.</summary>
    static void SetBotInputMovementType(PlayerCharacter* bot, Fix playerDistance)
    {
        var range = bot->Fields.ChaseOrFleeRadius;
        bot->Bot.BotData.BotInput.MovementType = !Utils.IsPrey(bot) ? MovementType.Idle
            : Utils.IsWithinSqrDistance(playerDistance, range * (1 + Fix.Half)) ? MovementType.Walk
            : Utils.IsWithinSqrDistance(playerDistance, range * 2) ? MovementType.Sneak : MovementType.Idle;
    }

    public static bool ShouldStopRestingToSearchDecision(Frame f, PlayerCharacter* bot)
    {
        bool isFit = Utils.HasStaminaRefilled(f, bot), hasWaited = UpdateTimerRun(f, ref BlackboardKeys.RandomRestTimer.In(ref bot->Machine)) <= Fix.Zero;
        if (!isFit || !hasWaited || BlackboardKeys.IsAnOpponentVisible.In(ref bot->Machine)) return false;
        Utils.SetBotState(f, bot, BotState.Searching);
        return true;
    }

    /// <summary>A fit hunter jumps up for any prey it sees, a half-rested one also for one that comes near.</summary>
    public static bool ShouldStopRestingToChaseDecision(Frame f, PlayerCharacter* bot)
    {
        if (!Utils.IsPredator(bot)) return true;
        bool chases = BlackboardKeys.IsAnOpponentVisible.In(ref bot->Machine);
        if (!Utils.IsStaminaFull(f, bot))
        {
            bool hasTarget = Utils.GetBotTarget(f, bot, resetIfCaught: false) != null;
            bool isNear = Utils.IsWithinSqrDistance(bot->Fields.ClosestOpponentDistance, Utils.GetDynamicValue(bot, bot->Fields.ChaseOrFleeRadius) / 2);
            chases = Utils.HasStaminaRefilled(f, bot, 60) && (chases || hasTarget && isNear);
        }
        if (chases) Utils.SetBotState(f, bot, BotState.Reacting);
        return chases;
    }
}
