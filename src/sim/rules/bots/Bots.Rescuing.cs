namespace Velmora.Sim;

/// <summary>Freeing a caught teammate.</summary>
public static unsafe partial class Bots
{
    public static void RescueTeammateAction(Frame f, PlayerCharacter* bot)
    {
        if (!Utils.IsGameRunning(f)) Utils.StopMoving(f, bot);
        else if (Utils.IsPrey(bot) && f.GetPlayerCharacter(bot->Bot.BotData.RescueTarget) is var mate && mate != null)
        {
            Utils.MoveCharacterToPosition(f, bot, mate->Transform.Position, MovementType.None);
            Utils.SetBotState(f, bot, BotState.Rescuing);
        }
    }

    /// <summary>Goes for a mate in sight, as long as it gets there before the hunter or the air is clear.</summary>
    public static bool ShouldRescueTeammateDecision(Frame f, PlayerCharacter* bot)
    {
        if (!Utils.CanDecide(f, bot) || !Utils.IsGameMode(f, GameMode.TeamClassic, GameMode.TimedBattle) || !Utils.IsPrey(bot)) return false;
        var mate = FindCaughtMate(f, bot);
        if (mate == null) return false;
        bot->Bot.BotData.RescueTarget = mate->EntityRef;
        if (!Utils.IsOtherPlayerInPlayerView(f, bot, mate, checkObstacles: true)) return false;
        return IsNearerThanGuard(f, bot, mate) || !bot->Fields.AreOpponentsNearby;
    }

    static PlayerCharacter* FindCaughtMate(Frame f, PlayerCharacter* bot)
    {
        foreach (var c in f.GetAllPlayerCharacters()) if (!Utils.AreOpponents(bot, c, checkRoles: false) && IsPreyCaughtDecision(f, c)) return c;
        return null;
    }

    static bool IsNearerThanGuard(Frame f, PlayerCharacter* bot, PlayerCharacter* mate)
    {
        var guard = Utils.GetNearestOpponent(f, mate);
        return guard != null && Utils.GetSquareDistance(bot->Transform, mate->Transform) < Utils.GetSquareDistance(guard->Transform, mate->Transform);
    }

    public static bool ContinueRescueDecision(Frame f, PlayerCharacter* bot)
    {
        if (!Utils.CanDecide(f, bot)) return true;
        var mate = f.GetPlayerCharacter(bot->Bot.BotData.RescueTarget);
        return mate != null && mate->Fields.IsCaught && !Utils.HasOpponentsNearbyPlayerRange(f, mate, bot->Fields.ChaseOrFleeRadius / 2, checkVisibility: false)
            && IsNearerThanGuard(f, bot, mate);
    }
}
