namespace Velmora.Sim;

/// <summary>Turns a map's file into what a match plays on.</summary>
[OutsideSimulation]
public static class MapAssets
{
    /// <summary>Static colliders are numbered in this order. Grass and obstacles that the rules know have to come first.</summary>
    public static StaticMap BuildColliders(MapFile file)
    {
        var map = new StaticMap.Builder();
        foreach (var g in file.Grass) map.Box(g.At, Utils.GrassShape.A, Utils.GrassShape.B, rotation: 0, Layers.Grass);
        foreach (var o in file.Interactables) map.Polygon(Layers.Obstacle, o.Points);
        foreach (var o in file.Obstacles) map.Polygon(o.Low ? Layers.Low : Layers.Obstacle, o.Points);
        foreach (var solid in file.Water.SelectMany(w => w.Solid)) map.Polygon(Layers.Low, solid);
        foreach (var wall in file.Border.Walls) map.Polygon(Layers.Obstacle, wall);
        var corner = file.Size / 2 + new Fix2(BeyondBorder, BeyondBorder);
        return map.Build(new(-corner, corner));
    }

    // Room for the walls around the ground.
    const int BeyondBorder = 3;

    public static IEnumerable<Asset> Make(MapFile file)
    {
        var data = ReadPlaces(file);
        yield return data;
        yield return new MapAsset
        {
            Path = $"{file.Scene}MapAsset", Guid = $"{file.Scene}MapAsset", Scene = file.Scene, StaticMap = BuildColliders(file), UserAsset = data,
        };
    }

    static GameMapData ReadPlaces(MapFile file) => new()
    {
        Path = file.DataId, Guid = file.DataId,
        GrassSpawnPoints = [.. file.Grass.Select((g, i) => new GrassSpawnReferencePoint(
            g.Type, g.Size, GrassAmount: 0, ColliderId: (short)i, (byte)g.Region, g.At, g.HideInZombieTag))],
        ZombieTagDisabledGrassCount = file.Grass.Count(g => g.HideInZombieTag),
        InteractableReferencePoints = [.. file.Interactables.Select((o, i) => new InteractableObstacleReferencePoint(
            (short)(file.Grass.Length + i), o.Type, o.At, o.Angle, new(o.Scale, o.Scale, o.Scale), ColliderOffset: o.At,
            Shape2D.Circle(Fix2.Distance(o.At, o.Points[0]))))],
        JumpTriggerPoints = [.. file.Jumps.Select(j => new JumpTriggerReferencePoint((byte)j.Index, j.Trigger.At, j.Trigger.Angle, j.Trigger.HalfWidth))],
        JumpTargetPoints = [.. file.Jumps.Select(j => new JumpTargetReferencePoint((byte)j.Index, j.Target.At, j.Target.Angle, j.Target.HalfWidth))],
        PreySpawnPoints = [.. file.PreySpawns.Select(p => new PlayerSpawnReferencePoint(CharacterType.Prey, p))],
        PredatorSpawnPoints = [.. file.PredatorSpawns.Select(p => new PlayerSpawnReferencePoint(CharacterType.Predator, p))],
        GeneralSpawnPoints = [.. file.GeneralSpawns.Select(p => new PlayerSpawnReferencePoint(default, p))],
        PickupSpawnPoints = [.. file.Pickups.Select(p => new PickupReferencePoint(default, p.At, p.Radius))],
        SearchPoints = [.. file.SearchPoints.Select(p => new PreySearchReferencePoint(p))],
        EscapePoints = [.. file.EscapePoints.Select((e, i) => new EscapeReferencePoint((byte)i, e.At, [.. e.Links.Select(l => file.EscapePoints[l].At)]))],
    };
}
