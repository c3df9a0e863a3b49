namespace Velmora.Sim;

/// <summary>Whom a bot is after, or afraid of.</summary>
public static unsafe partial class Utils
{
    public static PlayerCharacter* GetBotTarget(Frame f, PlayerCharacter* character, bool resetIfCaught)
    {
        if (!character->Bot.IsBot) return null;
        var target = f.GetPlayerCharacter(character->Bot.BotData.CharacterTarget);
        return target != null && resetIfCaught && target->Fields.IsCaught ? null : target;
    }

    /// <summary>A hunter has to look for somebody else once its prey is caught.</summary>
    public static bool IsValidCharacterTarget(Frame f, PlayerCharacter* character) =>
        !IsPredator(character) || GetBotTarget(f, character, resetIfCaught: true) != null;

    /// <summary>The present target for as long as it lives, else the nearest opponent; for hunters one that is free.</summary>
    public static PlayerCharacter* GetNearestOpponent(Frame f, PlayerCharacter* player)
    {
        var nearest = f.GetPlayerCharacter(player->Bot.BotData.CharacterTarget);
        if (nearest != null) return nearest;
        foreach (var c in f.GetAllPlayerCharacters())
        {
            if (!AreOpponents(player, c, checkRoles: true) || IsPredator(player) && c->Fields.IsCaught) continue;
            if (nearest == null || GetSquareDistance(player->Transform, c->Transform) < GetSquareDistance(player->Transform, nearest->Transform)) nearest = c;
        }
        return nearest;
    }

    public static PlayerCharacter* GetClosestPredatorChasingAfterPlayer(Frame f, PlayerCharacter* prey) => GetNearestOpponent(f, prey);

    public static bool IsOpponentVisible(PlayerCharacter* character) => character->Fields.AreOpponentsNearby;

    /// <summary>The first opponent within range decides; with <paramref name="checkVisibility"/> it also has to be seen.</summary>
    public static bool HasOpponentsNearbyPlayerRange(Frame f, PlayerCharacter* player, Fix range, bool checkVisibility)
    {
        foreach (var c in f.GetAllPlayerCharacters())
            if (AreOpponents(player, c, checkRoles: true) && IsPointWithinSqrDistance(c->Transform.Position, player->Transform.Position, range))
                return !checkVisibility || IsOtherPlayerInPlayerView(f, player, c, checkObstacles: true);
        return false;
    }
}
