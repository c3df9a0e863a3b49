namespace Velmora.Sim;

/// <summary>Trees, rocks and the like that runners bump into. Everybody sees them shake.</summary>
public sealed unsafe class InteractableObstacleSystem : MatchSystem, ISignalSpawnInteractableObstacle
{
    /// <summary>Empty for kinds that have no look of their own.</summary>
    public static string GetViewPath(ObstacleType type) => type switch
    {
        ObstacleType.Tree1 => "Environment/Obstacles/Tree_1",
        ObstacleType.Tree2 => "Environment/Obstacles/Tree_2",
        ObstacleType.PineTree1 => "Environment/Obstacles/PineTree_1",
        ObstacleType.PineTree2 => "Environment/Obstacles/PineTree_2",
        ObstacleType.TreeBaobabSet => "Environment/Obstacles/Tree_BaobabSet",
        ObstacleType.TreeNoLeaves => "Environment/Obstacles/Tree_NoLeaves",
        ObstacleType.TreeStumpBig => "Environment/Obstacles/Tree_Stump_Big",
        ObstacleType.Torch => "Environment/Obstacles/Torch",
        ObstacleType.Cactus1 => "Environment/Obstacles/Cactus_1",
        ObstacleType.Cactus2 => "Environment/Obstacles/Cactus_2",
        ObstacleType.Cactus3 => "Environment/Obstacles/Cactus_3",
        ObstacleType.GiftSquare => "Environment/Obstacles/GiftSquare",
        ObstacleType.GiftRound => "Environment/Obstacles/GiftRound",
        ObstacleType.CandyCane => "Environment/Obstacles/CandyCane",
        ObstacleType.Snowman => "Environment/Obstacles/Snowman",
        ObstacleType.SnowPenguin => "Environment/Obstacles/SnowPenguin",
        _ => "",
    };

    public void SpawnInteractableObstacle(
        Frame f, ObstacleType ObstacleType, Fix2 Position, Fix Rotation, Fix3 PrefabScale, Fix2 ColliderOffset, short ColliderId)
    {
        var obstacle = f.CreateInteractableObstacle();
        if (obstacle == null) return;
        obstacle->View.Template = f.RefOf(GetViewPath(ObstacleType));
        obstacle->Transform = new() { Position = Position, Rotation = Rotation };
        if (ObstacleType == ObstacleType.TreeNoLeaves)
            f.Simulation.Log($"Tree_NoLeaves - SpawnInteractableObstacle - Position: {Position} Rotation: {Rotation}");
        obstacle->Fields = new() { ObstacleType = ObstacleType, PrefabScale = PrefabScale, Rotation = Rotation };
        f.Global->GameData.StaticObstacleReferences[ColliderId] = obstacle->EntityRef;
        f.Events.ObstacleSetPrefabScale(obstacle->EntityRef, PrefabScale);
    }
}
