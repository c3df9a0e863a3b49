namespace Velmora.Sim;

/// <summary>The first frame of a match: rules, food and the map's objects.</summary>
public sealed unsafe partial class GameSystem
{
    public override void Initialise(Frame f)
    {
        CopyRules(f);
        SetClocks(f);
        SetFoodTargets(f);
        f.Global->GameData.HasInitialized = true;
        if (FindMapData(f) is { } map)
        {
            CreateObstacles(f, map);
            CreateJumpPoints(f, map);
            CreateGrass(f, map);
        }
        f.Events.GameInitialized();
    }

    void CopyRules(Frame f)
    {
        var config = f.RuntimeConfig;
        f.Global->GameParams = new(f.Assets.FindByPath<GameParams>("GameParams")!.Id);
        ref var game = ref f.Global->GameData;
        game.HeadColliderLayerMask = 1 << Layers.Grass | 1 << Layers.Obstacle;
        game.TailColliderLayerMask = 1 << Layers.Grass;
        game.ObstacleLayerMask = 1 << Layers.Obstacle;
        game.PlayerMask = 1 << Layers.Player;
        game.PlayerAndPickupMask = 1 << Layers.Player | 1 << Layers.Pickup;
        game.GameMode = config.GameMode;
        game.TargetPoints = (byte)config.ScoreLimit;
        game.TargetPlayers = config.TargetPlayers;
        game.RealPlayersInRoom = config.RealPlayersInRoom;
        game.BotPlayersInRoom = config.BotPlayerInfo.Count;
        game.TimeNotPresentLimit = config.TimeNotPresentLimit;
        game.CheckConnectivity = config.CheckConnectivity;
        game.IsSinglePlayer = config.IsSinglePlayer;
        game.IsCustomGame = config.IsCustomGame;
        game.IsRankedMatch = config.IsRankedMatch;
        game.ShouldRunBots = true;
        game.CheckHidingTimeRatio = Fix.Ratio(1, 4);
        ChangeGameState(f, GameState.WaitingForPlayers);
    }

    static void SetClocks(Frame f)
    {
        var rules = f.GameParams;
        ref var round = ref f.Global->RoundData;
        round.CountdownTimer = rules.RoundCountdownTime;
        round.RoundStartTimer = rules.RoundStartTime;
        round.RoundEndCleanupTimer = rules.RoundEndCleanupTimer;
        (round.AfterRoundTimer, round.AfterRoundCleanupTimer) = f.Global->GameData.GameMode switch
        {
            GameMode.SoloClassic or GameMode.TeamClassic => (rules.ClassicAfterRoundTime, rules.ClassicAfterRoundTime / 2),
            GameMode.ZombieTag => (rules.ZombieAfterRoundTime, rules.AfterRoundCleanupTime),
            _ => default,
        };
    }

    /// <summary>What the prey have to eat in a round. More players eat faster, but not in step with their number.</summary>
    static void SetFoodTargets(Frame f)
    {
        var config = f.RuntimeConfig;
        var perRound = f.GameParams.FoodTargetPerRound;
        ref var round = ref f.Global->RoundData;
        switch (config.GameMode)
        {
            case GameMode.SoloClassic or GameMode.TeamClassic:
                round.FoodTargetCount = 1;
                if (config.GameMode == GameMode.TeamClassic) perRound *= TeamShare(config.TargetPlayers);
                for (int i = 0; i < RoundData.RoundFoodTargetSize; i++) round.RoundFoodTarget[i] = perRound * (config.TargetPlayers / 2);
                break;
            case GameMode.TimedBattle or GameMode.ZombieTag:
                round.FoodTargetCount = (byte)config.FoodTargetCount;
                for (int i = 0; i < round.FoodTargetCount; i++) round.RoundFoodTarget[i] = TargetStep(config.TargetPlayers) * (i + 1) * perRound;
                break;
        }

        static Fix TeamShare(int players) => players switch { 4 => Fix.Ratio(1, 5) * 3, 6 => Fix.Ratio(1, 5) * 2, 8 => Fix.Half, _ => Fix.One };
        static Fix TargetStep(int players) => players switch
        {
            4 => Fix.Half + Fix.Ratio(1, 5) + Fix.Ratio(1, 5),
            6 => Fix.Half + Fix.Ratio(1, 5) + Fix.Ratio(1, 10) + Fix.Ratio(1, 20),
            8 => Fix.Half + Fix.Ratio(1, 5) + Fix.Ratio(1, 10),
            _ => Fix.Zero,
        };
    }

    /// <summary>The map's data, or null after telling the players what is wrong with it.</summary>
    static GameMapData? FindMapData(Frame f)
    {
        var asset = f.Map?.UserAsset;
        if (asset is GameMapData map) return map;
        f.Events.MapDataError(asset == null ? MapError.MapInstanceIsNull : MapError.TypeMismatch);
        return null;
    }

    static void CreateObstacles(Frame f, GameMapData map)
    {
        foreach (var o in map.InteractableReferencePoints)
            f.Signals.SpawnInteractableObstacle(o.ObstacleType, o.Position, o.Rotation, o.PrefabScale, o.ColliderOffset, o.ColliderId);
    }

    static void CreateJumpPoints(Frame f, GameMapData map)
    {
        foreach (var j in map.JumpTriggerPoints) f.Signals.CreateJumpTrigger(j.Position, j.Rotation, j.Size, j.TargetIndex);
        foreach (var j in map.JumpTargetPoints) f.Signals.CreateJumpTarget(j.Position, j.Rotation, j.Size, j.Index);
    }

    /// <summary>Spreads the food that a whole match can need evenly over the patches, and as much again and a quarter to spare.</summary>
    static void CreateGrass(Frame f, GameMapData map)
    {
        int patches = map.GrassSpawnPoints.Length;
        if (patches == 0) f.Events.MapDataError(MapError.GrassSpawnPointZero);
        bool isZombieTag = Utils.IsZombieTag(f);
        for (int i = 0; i < patches; i++)
        {
            var g = map.GrassSpawnPoints[i];
            if (isZombieTag && g.HideForZombieTag) continue;
            var type = isZombieTag && g.GrassType > GrassType.Normal ? GrassType.FallRed : g.GrassType;
            var amount = f.GameParams.FoodTargetPerRound * (2 * f.Global->GameData.TargetPoints - 1) / patches * (2 + Fix.Ratio(1, 4));
            f.Signals.SpawnGrass((short)i, g.ColliderId, type, g.GrassSize, amount, g.Position, g.GrassRegion);
        }
        f.Events.AllGrassCreated();
    }
}
