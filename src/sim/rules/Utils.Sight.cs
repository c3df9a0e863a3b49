namespace Velmora.Sim;

public static unsafe partial class Utils
{
    /// <summary>Different teams and, if asked, different roles; or one of them is a zombie.</summary>
    public static bool AreOpponents(PlayerCharacter* c1, PlayerCharacter* c2, bool checkRoles) =>
        c1 != c2 && c1->Fields.Team != c2->Fields.Team && (!checkRoles || c1->Fields.CharacterType != c2->Fields.CharacterType) || IsZombie(c1) != IsZombie(c2);

    /// <summary>What a character has on its screen. Zombie Tag looks around in a circle.</summary>
    public static Shape2D GetVisibilityShape(Frame f, PlayerCharacter* character) =>
        GetVisibilityShape(f, character->Bot.IsBot ? character->Bot.BotData.Difficulty : IsZombieTag(f) ? BotDifficulty.Hard : BotDifficulty.Normal);

    public static Shape2D GetVisibilityShape(Frame f, BotDifficulty difficulty) => (difficulty, IsZombieTag(f)) switch
    {
        (BotDifficulty.Hard, true) => HardCircleVisibilityShape,
        (BotDifficulty.Easy, true) => EasyCircleVisibilityShape,
        (_, true) => NormalCircleVisibilityShape,
        (BotDifficulty.Hard, false) => HardVisibilityBoxShape,
        (BotDifficulty.Easy, false) => EasyVisibilityBoxShape,
        (_, false) => NormalVisibilityBoxShape,
    };

    /// <summary>Whether <paramref name="other"/> sees <paramref name="player"/>.</summary>
    public static bool IsPlayerInOtherPlayerView(Frame f, PlayerCharacter* player, PlayerCharacter* other, bool checkObstacles, bool checkHidden)
    {
        if (checkHidden && player->Fields.IsHiddenToPlayer[other->Fields.PlayerId.Index]) return false;
        var view = GetVisibilityShape(f, other);
        foreach (ref readonly var hit in f.Physics.OverlapShape(f, other->Transform.Position, 0, view, PlayerLayerMask, SkipStaticAndNormal))
            if (hit.Entity == player->EntityRef) return !checkObstacles || !IsViewToOtherCharacterBlocked(f, other, player);
        return false;
    }

    public static bool IsOtherPlayerInPlayerView(Frame f, PlayerCharacter* player, PlayerCharacter* other, bool checkObstacles) =>
        IsPlayerInOtherPlayerView(f, other, player, checkObstacles, checkHidden: true);

    public static bool IsViewToOtherCharacterBlocked(Frame f, PlayerCharacter* looking, PlayerCharacter* lookedAt) =>
        f.Physics.IsBlocked(looking->Transform.Position, lookedAt->Transform.Position, (uint)f.Global->GameData.ObstacleLayerMask);

    /// <summary>Whether a patch of grass at that point would be in view.</summary>
    public static bool IsPointInPlayerView(Frame f, PlayerCharacter* viewer, Fix2 point)
    {
        var view = GetVisibilityShape(f, viewer->Bot.BotData.Difficulty);
        var way = point - viewer->Transform.Position;
        return view.Kind == ShapeKind.Circle
            ? way.SqrLength <= view.A * view.A
            : Fix.Abs(way.X) <= view.A + GrassShape.A && Fix.Abs(way.Y) <= view.B + GrassShape.B;
    }
}
