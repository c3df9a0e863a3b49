namespace Velmora.Sim;

/// <summary>The places of a map that the rules know by name.</summary>
public sealed class GameMapData : Asset
{
    /// <summary>Where fleeing bots run to.</summary>
    public EscapeReferencePoint[] EscapePoints { get; init; } = [];
    /// <summary>Where searching bots look.</summary>
    public PreySearchReferencePoint[] SearchPoints { get; init; } = [];
    public GrassSpawnReferencePoint[] GrassSpawnPoints { get; init; } = [];
    public int ZombieTagDisabledGrassCount { get; init; }
    public PickupReferencePoint[] PickupSpawnPoints { get; init; } = [];
    public InteractableObstacleReferencePoint[] InteractableReferencePoints { get; init; } = [];
    public PlayerSpawnReferencePoint[] PreySpawnPoints { get; init; } = [];
    public PlayerSpawnReferencePoint[] PredatorSpawnPoints { get; init; } = [];
    /// <summary>Where characters start whose role does not matter.</summary>
    public PlayerSpawnReferencePoint[] GeneralSpawnPoints { get; init; } = [];
    public JumpTargetReferencePoint[] JumpTargetPoints { get; init; } = [];
    public JumpTriggerReferencePoint[] JumpTriggerPoints { get; init; } = [];
    public int GridColumns { get; init; }
    public int GridRows { get; init; }
}

/// <param name="LinkedPoints">Positions that can be reached from here in a straight run.</param>
public sealed record EscapeReferencePoint(byte Index, Fix2 Position, Fix2[] LinkedPoints);

public sealed record PreySearchReferencePoint(Fix2 Position, Fix LastFrameVisited = default);

/// <param name="ColliderId">The patch's static collider, counted from 0.</param>
public sealed record GrassSpawnReferencePoint(
    GrassType GrassType, GrassSize GrassSize, Fix GrassAmount, short ColliderId, byte GrassRegion, Fix2 Position, bool HideForZombieTag);

public sealed record PickupReferencePoint(PickupType PickupType, Fix2 Position, Fix BodyRadius);

public sealed record PlayerSpawnReferencePoint(CharacterType CharacterType, Fix2 Position, Fix2 Direction = default, bool isOccupied = false);

public sealed record JumpTriggerReferencePoint(byte TargetIndex, Fix2 Position, Fix Rotation, Fix Size);

public sealed record JumpTargetReferencePoint(byte Index, Fix2 Position, Fix Rotation, Fix Size);

/// <param name="ColliderId">The obstacle's static collider, counted from 0.</param>
public sealed record InteractableObstacleReferencePoint(
    short ColliderId, ObstacleType ObstacleType, Fix2 Position, Fix Rotation, Fix3 PrefabScale, Fix2 ColliderOffset, Shape2D DynamicShape);
