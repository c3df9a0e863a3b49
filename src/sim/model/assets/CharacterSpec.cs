namespace Velmora.Sim;

/// <summary>What makes one animal different from another. Found by the animal's name in lower case.</summary>
public class CharacterSpec : Asset
{
    public required CharacterType CharacterType { get; init; }
    public required AnimalType AnimalType { get; init; }
    /// <summary>Ratings on a scale up to 10 that <see cref="AnimalStatsData"/> turns into speeds and stamina.</summary>
    public required int SpeedPoints { get; init; }
    public required int StaminaPoints { get; init; }
    public required Fix DetectionAlertRadius { get; init; }
    public required Fix HidingDetectionRadius { get; init; }
    public required Fix ChaseOrFleeRadius { get; init; }
    public required Fix JumpLandingTimer { get; init; }
    public required Fix SneakAnimatorSpeed { get; init; }
    public required Fix WalkAnimatorSpeed { get; init; }
    public required Fix SprintAnimatorSpeedMultiplier { get; init; }
    public required Fix SprintAnimatorSpeedMinimum { get; init; }
    public required Fix2 headColliderOffset { get; init; }
    public required Fix2 tailColliderOffset { get; init; }
    public required Shape2D ShapeConfig { get; init; }
}
