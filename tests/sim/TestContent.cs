using Velmora.Lockstep;

namespace Velmora.Sim.Tests;

/// <summary>A small meadow and plain animals, all alike, for tests that need round numbers.</summary>
public static class TestContent
{
    public static GameParams Rules { get; } = new()
    {
        Path = "GameParams", Guid = "GameParams", RoundCountdownTime = 1, RoundStartTime = 1, RoundEndCleanupTimer = Fix.Half,
        ZombieAfterRoundTime = 1, AfterRoundCleanupTime = Fix.Half, FoodTargetPerRound = 10,
    };

    /// <summary>Both stand aside, with a long run-up below them.</summary>
    public static readonly Fix2 Tree = new(9, 8), Rock = new(-9, 8);

    public static GameMapData Places { get; } = new()
    {
        Guid = "MeadowMapData",
        PreySpawnPoints = Row(8, -6), PredatorSpawnPoints = Row(8, 6), GeneralSpawnPoints = Row(8, 0),
        GrassSpawnPoints = [.. Enumerable.Range(0, 4).Select(i => new GrassSpawnReferencePoint(
            GrassType.Normal, GrassSize.Normal, GrassAmount: 0, ColliderId: (short)i, GrassRegion: 0, new(4 * i - 6, 3), HideForZombieTag: i == 3))],
        InteractableReferencePoints = [new(4, ObstacleType.Tree1, Tree, 0, new(1, 1, 1), default, default)],
        PickupSpawnPoints = [new(PickupType.Gold, new(0, 8), Fix.Half), new(PickupType.Gold, new(0, -8), Fix.Half)],
    };

    public static MapAsset Meadow { get; } = MakeMeadow();

    static readonly Asset[] All = [Rules, Places, Meadow, new AnimalStatsData
    {
        Path = "AnimalStatsData", Guid = "AnimalStatsData", MinimumSpeed = 3, WalkRate = Fix.Half, SneakToWalkRate = Fix.Half, MaximumSpeedRate = 2,
        AccelerationRate = 1, DecelerationRate = 1, QuickTurnRate = Fix.Ratio(1, 5), BaseStamina = 100, StaminaRegenRate = Fix.Ratio(1, 10),
        SneakingStaminaRegenRate = 1, WalkingStaminaRegenRate = 1, EatingStaminaRegenRate = 1, StaminaUsageRate = 50, JumpSpeed = 6, JumpCooldownTime = 1,
        RotationLerpSpeed = 10, EatingSpeed = 8, PreyEatingAccelBoostMin = 1 + Fix.Half, PreyEatingAccelBoostMax = 2,
        PreyEatingAccelBoostDurationMax = 5, PreyEatingAccelBoostGainRate = 2,
        PreyStunTime = 1, PredatorStunTime = 1, GrassTransparentRange = 3,
    }, .. Enum.GetValues<AnimalType>().Select(Spec)];

    public static AssetDatabase Assets { get; } = new(All);
    /// <summary>The same, but on a map with other places.</summary>
    public static AssetDatabase With(GameMapData? places)
    {
        var map = new MapAsset { Guid = Meadow.Guid, Scene = Meadow.Scene, StaticMap = Meadow.StaticMap, UserAsset = places };
        return new([.. All.Where(a => a is not (MapAsset or GameMapData)), .. places is { } p ? new Asset[] { p } : [], map]);
    }

    static PlayerSpawnReferencePoint[] Row(int count, int y) =>
        [.. Enumerable.Range(0, count).Select(i => new PlayerSpawnReferencePoint(default, new(2 * i - count + 1, y)))];

    static MapAsset MakeMeadow()
    {
        var map = new StaticMap.Builder();
        foreach (var g in Places.GrassSpawnPoints) map.Box(g.Position, Utils.GrassShape.A, Utils.GrassShape.B, 0, Layers.Grass);
        map.Circle(Tree, Fix.Half, Layers.Obstacle);
        map.Circle(Rock, Fix.Half, Layers.Obstacle);
        return new() { Guid = "MeadowMapAsset", Scene = "Meadow", StaticMap = map.Build(new(new(-10, -10), new(10, 10))), UserAsset = Places };
    }

    static CharacterSpec Spec(AnimalType animal) => new()
    {
        Path = animal.ToString().ToLowerInvariant(), Guid = $"{animal}Spec", AnimalType = animal,
        CharacterType = PlayerCharacterSystem.IsAnimalTypePrey(animal) ? CharacterType.Prey : CharacterType.Predator,
        SpeedPoints = 5, StaminaPoints = 5, DetectionAlertRadius = 10, HidingDetectionRadius = 2, ChaseOrFleeRadius = 10, JumpLandingTimer = Fix.Half,
        SneakAnimatorSpeed = 1, WalkAnimatorSpeed = 1, SprintAnimatorSpeedMultiplier = 1, SprintAnimatorSpeedMinimum = 1,
        headColliderOffset = new(0, Fix.Half), tailColliderOffset = new(0, -Fix.Half), ShapeConfig = Shape2D.Circle(Fix.Half),
    };
}
