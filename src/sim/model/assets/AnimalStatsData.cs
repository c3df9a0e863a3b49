/*
 * Holds the tuning numbers that all animals share, while the ratings of each animal are in its
 * CharacterSpec. MatchAssets reads them from a data file and has TuningLimits check some of them
 * together with the animals before a match can use them. No property is required, so one that the
 * data leaves out keeps its default.
 */
namespace Velmora.Sim;

/// <summary>Turns the ratings of a <see cref="CharacterSpec"/> into what a character can do.</summary>
public sealed class AnimalStatsData : Asset
{
    public Fix MinimumSpeed { get; init; }
    public Fix MinimumSpeedRate { get; init; }
    public Fix WalkRate { get; init; }
    public Fix SneakToWalkRate { get; init; }
    public Fix MaximumSpeedRate { get; init; }
    public Fix MaximumSpeedAdjustRate { get; init; }
    public Fix AccelerationRate { get; init; }
    public Fix AccelerationAdjustRate { get; init; }
    public Fix PreyAccelerationBonusRate { get; init; }
    /// <summary>
    /// Must not exceed PreyEatingAccelBoostMax; equal values are accepted.
    /// </summary>
    public Fix PreyEatingAccelBoostMin { get; init; }
    public Fix PreyEatingAccelBoostMax { get; init; }
    public Fix PreyEatingAccelBoostDurationMax { get; init; }
    /// <summary>
    /// Must be above 1, since the boost drains at 1 a second while it is gained: a rate of 1.5
    /// leaves a net gain of 0.5 a second.
    /// </summary>
    public Fix PreyEatingAccelBoostGainRate { get; init; }
    public Fix PreyReserveSpeedDecayDuration { get; init; }
    public Fix PredatorReserveSpeedDecayDuration { get; init; }
    public Fix ReserveSpeedDecayWalkMultiplier { get; init; }
    public Fix ReserveSpeedDecaySneakMultiplier { get; init; }
    public Fix ReserveSpeedMaxRate { get; init; }
    public Fix ReserveSpeedMaxAdjustRate { get; init; }
    public Fix DecelerationRate { get; init; }
    /// <summary>
    /// Limited by the fastest animal, as its product with SpeedPoints may not exceed 2: with 10
    /// points the rate can be 0.2 at most.
    /// </summary>
    public Fix QuickTurnRate { get; init; }
    public Fix BaseStamina { get; init; }
    public Fix StaminaAdjustValue { get; init; }
    public Fix StaminaRegenRate { get; init; }
    public Fix StaminaRegenAdjustValue { get; init; }
    public Fix PreyStaminaRegenBonusPercent { get; init; }
    public Fix SneakingStaminaRegenRate { get; init; }
    public Fix WalkingStaminaRegenRate { get; init; }
    public Fix EatingStaminaRegenRate { get; init; }
    public Fix StaminaUsageRate { get; init; }
    public Fix PreyStaminaUsageBonusPercent { get; init; }
    public Fix ZombieTagStaminaUsageAdjustRate { get; init; }
    public Fix PreyLowStaminaPercent { get; init; }
    public Fix PredatorLowStaminaPercent { get; init; }
    /// <summary>
    /// Bounded on both sides: at most 7, yet large enough that its product with each animal's
    /// JumpLandingTimer passes the shortest leap.
    /// </summary>
    public Fix JumpSpeed { get; init; }
    public Fix JumpCooldownTime { get; init; }
    public Fix RotationLerpSpeed { get; init; }
    public Fix EatingSpeed { get; init; }
    public Fix PreyStunTime { get; init; }
    public Fix PredatorStunTime { get; init; }
    public Fix GrassTransparentRange { get; init; }
}
