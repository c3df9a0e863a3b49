namespace Velmora.Sim;

/// <summary>Hunters that search for prey fetch a boost when they see one near. Coins and gems are of no use to bots.</summary>
public static unsafe partial class Bots
{
    static readonly Fix PickupSight = 9;

    static void LookForPickup(Frame f, PlayerCharacter* bot)
    {
        if (!Utils.IsPredator(bot) || Utils.IsZombie(bot)) return;
        Pickup* nearest = null;
        var least = PickupSight * PickupSight;
        foreach (var pickup in f.GetAllPickups())
        {
            var distance = Utils.GetSquareDistance(bot->Transform, pickup->Transform);
            if (distance >= least || pickup->Fields is not { PickupType: PickupType.Speed or PickupType.Stamina, PickedUp: false, IsExiting: false }) continue;
            if (f.Physics.IsBlocked(bot->Transform.Position, pickup->Transform.Position, (uint)f.Global->GameData.ObstacleLayerMask)) continue;
            nearest = pickup;
            least = distance;
        }
        BlackboardKeys.IsPickupVisible.In(ref bot->Machine) = nearest != null;
        bot->Bot.BotData.PickupTarget = nearest == null ? default : nearest->EntityRef;
    }

    public static void PickupAction(Frame f, PlayerCharacter* bot)
    {
        QRVAIAction(f, bot);
        var pickup = f.GetPickup(bot->Bot.BotData.PickupTarget);
        if (Utils.IsGameRunning(f) && pickup != null) Utils.MoveCharacterToPosition(f, bot, pickup->Transform.Position, MovementType.None);
    }

    public static bool PickupTargetDecision(Frame f, PlayerCharacter* bot)
    {
        if (!Utils.CanDecide(f, bot) || !BlackboardKeys.IsPickupVisible.In(ref bot->Machine)) return false;
        bool isWorthIt = Utils.IsPredator(bot) ? IsWorthTheWay(f, bot) : !Utils.IsBotState(bot, BotState.RunningAway);
        BlackboardKeys.HasCollectedTargetPickup.In(ref bot->Machine) = false;
        BlackboardKeys.PreviousBotState.In(ref bot->Machine) = Utils.GetBotState(bot);
        Utils.SetBotState(f, bot, BotState.PickingUp);
        return isWorthIt;
    }

    /// <summary>For a hunter: nearer than what it is after.</summary>
    static bool IsWorthTheWay(Frame f, PlayerCharacter* bot)
    {
        var pickup = f.GetPickup(bot->Bot.BotData.PickupTarget);
        if (pickup == null) return false;
        var distance = Utils.GetSquareDistance(bot->Transform, pickup->Transform);
        switch (Utils.GetBotState(bot))
        {
            case BotState.Chasing or BotState.Reacting:
                var target = Utils.GetBotTarget(f, bot, resetIfCaught: false);
                return target != null && distance < Utils.GetSquareDistance(bot->Transform, target->Transform);
            case BotState.Searching: return distance < Utils.GetSquareDistance(bot->Transform.Position, Utils.GetSearchPointPosition(f, bot));
            case BotState.Resting: return Utils.HasStaminaRefilled(f, bot);
            default: return true;
        }
    }

    /// <summary>Asked once for every activity that a bot may go back to.</summary>
    public static bool FinishedPickingUpDecision(Frame f, PlayerCharacter* bot, BotState previousBotState)
    {
        if (BlackboardKeys.PreviousBotState.In(ref bot->Machine) != previousBotState) return false;
        var pickup = f.GetPickup(bot->Bot.BotData.PickupTarget);
        if (pickup == null) return true;
        if (!BlackboardKeys.HasCollectedTargetPickup.In(ref bot->Machine) && !pickup->Fields.IsDestroying && !pickup->Fields.PickedUp) return false;
        Utils.SetBotState(f, bot, previousBotState);
        return true;
    }
}
