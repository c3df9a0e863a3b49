namespace Velmora.Sim;

/// <summary>Prey run from one escape point to the next, away from the hunters.</summary>
public static unsafe partial class Bots
{
    public static void RunAwayStartAction(Frame f, PlayerCharacter* bot)
    {
        BlackboardKeys.ContinuingEscape.In(ref bot->Machine) = false;
        StartReacting(f, bot);
    }

    public static void RunAwayAction(Frame f, PlayerCharacter* bot)
    {
        if (!Utils.IsGameRunning(f)) return;
        if (Utils.IsBotState(bot, BotState.Reacting)) React(f, bot, BotState.RunningAway);
        else if (Utils.IsBotState(bot, BotState.RunningAway))
        {
            ref var passed = ref bot->Bot.EscapeCheckTimeCounter;
            if (HasArrived(bot)) passed = 0;                     // a prey that stands and thinks is a caught prey
            if (passed == Fix.Zero) PreyRunningAwayAction(f, bot);
            passed += f.DeltaTime;
            if (passed > bot->Bot.EscapeCheckUpdateRatio) passed = 0;
        }
    }

    static bool HasArrived(PlayerCharacter* bot) => BlackboardKeys.IsRunningFromPredator.In(ref bot->Machine)
        && Utils.HasReachedPoint(bot->Transform.Position, BlackboardKeys.LastEscapePosition.In(ref bot->Machine));

    public static void RunAwayExitAction(Frame f, PlayerCharacter* bot)
    {
        BlackboardKeys.IsRunningFromPredator.In(ref bot->Machine) = false;
        bot->Bot.EscapeCheckTimeCounter = 0;
    }

    static void PreyRunningAwayAction(Frame f, PlayerCharacter* bot)
    {
        var pace = Utils.GetMovementTypeFromStamina(f, bot, forRunningAway: true);
        if (BlackboardKeys.IsRunningFromPredator.In(ref bot->Machine) && ShouldContinueEscapePath(f, bot, pace)) Utils.EvaluateInput(f, bot, pace);
        else FindEscapePointAndRun(f, bot, pace);
    }

    static void FindEscapePointAndRun(Frame f, PlayerCharacter* bot, MovementType pace)
    {
        Span<Fix2> memory = stackalloc Fix2[PlayerCharacter.MAX_COUNT];
        var predators = GetPredatorPositions(f, bot, memory, forceAll: false);
        if (predators.IsEmpty) predators = GetPredatorPositions(f, bot, memory, forceAll: true);
        if (predators.IsEmpty || !Utils.FindEscapeRoute(f, bot, predators, out var first, out var second))
        {
            Utils.StopMoving(f, bot);
            return;
        }
        BlackboardKeys.EscapePointA.In(ref bot->Machine) = first;
        BlackboardKeys.EscapePointB.In(ref bot->Machine) = second;
        SetEscapePosition(f, bot, second, pace);
        BlackboardKeys.IsRunningFromPredator.In(ref bot->Machine) = true;
    }

    /// <summary>Those near enough to flee from, or all.</summary>
    static ReadOnlySpan<Fix2> GetPredatorPositions(Frame f, PlayerCharacter* prey, Span<Fix2> memory, bool forceAll)
    {
        int count = 0;
        foreach (var c in f.GetAllPlayerCharacters())
        {
            if (!Utils.AreOpponents(prey, c, checkRoles: true)) continue;
            bool isNear = Utils.IsPointWithinSqrDistance(c->Transform.Position, prey->Transform.Position, prey->Fields.ChaseOrFleeRadius);
            if (forceAll ? Utils.IsPredator(c) : isNear) memory[count++] = c->Transform.Position;
        }
        return memory[..count];
    }

    static void SetEscapePosition(Frame f, PlayerCharacter* bot, Fix2 position, MovementType pace)
    {
        Utils.MoveCharacterToPosition(f, bot, position, pace, forceMove: true);
        Utils.SetBotState(f, bot, BotState.RunningAway);
        BlackboardKeys.LastEscapePosition.In(ref bot->Machine) = position;
    }

    /// <summary>Keeps running to the present point, or from there to the next. False asks for a new plan.</summary>
    static bool ShouldContinueEscapePath(Frame f, PlayerCharacter* bot, MovementType pace)
    {
        var opponent = Utils.GetNearestOpponent(f, bot);
        if (opponent == null) return false;
        var point = BlackboardKeys.LastEscapePosition.In(ref bot->Machine);
        Fix theirs = Utils.GetSquareDistance(opponent->Transform.Position, point), own = Utils.GetSquareDistance(bot->Transform.Position, point);
        if (theirs < own) return !Utils.HasBetterPoint(f, bot, opponent, own, theirs);
        if (own > Fix.One) return true;

        if (point == BlackboardKeys.EscapePointA.In(ref bot->Machine))
        {
            SetEscapePosition(f, bot, BlackboardKeys.EscapePointB.In(ref bot->Machine), pace);
            return true;
        }
        if (point != BlackboardKeys.EscapePointB.In(ref bot->Machine)) return false;
        if (Utils.RNGRoll(f, GetRandomChangeToChangePoint(f, bot, opponent)) && ChangeEscapePoint(f, bot, point, opponent, pace)) return true;
        BlackboardKeys.ContinuingEscape.In(ref bot->Machine) = false;
        return false;
    }

    /// <summary>The nearer the hunter, the more likely the bot runs on without thinking.</summary>
    static int GetRandomChangeToChangePoint(Frame f, PlayerCharacter* bot, PlayerCharacter* opponent)
    {
        var distance = Fix2.Distance(opponent->Transform.Position, bot->Transform.Position);
        return Utils.GetRollChanceWithMistake(f, 2 * Fix.Clamp(30 - distance, 1, 100).ToInt(), bot, reverse: false, isFlatReduction: false);
    }

    static bool ChangeEscapePoint(Frame f, PlayerCharacter* bot, Fix2 reached, PlayerCharacter* opponent, MovementType pace)
    {
        if (Utils.GetEscapePointWithPosition(f, reached) is not { LinkedPoints.Length: > 0 } point) return false;
        BlackboardKeys.ContinuingEscape.In(ref bot->Machine) = true;
        BlackboardKeys.EscapePointA.In(ref bot->Machine) = point.Position;
        BlackboardKeys.EscapePointB.In(ref bot->Machine) = Utils.GetFurthestLinkedPoint(opponent, point);
        SetEscapePosition(f, bot, point.Position, pace);
        return true;
    }
}
