/*
 * Checks rules, stats and animals against each other and refuses combinations that the game cannot
 * play. Check first tests the shared values, then each animal with them, and gathers the faults
 * through Must, so that one exception lists them together. MatchAssets calls it while loading.
 */
namespace Velmora.Sim;

/// <summary>What tuning may not do, because the rules would come apart.</summary>
[OutsideSimulation]
public static class TuningLimits
{
    /// <summary>How far ahead of the take-off a landing is looked for.</summary>
    static readonly Fix ShortestLeap = 3 + Fix.Ratio(3, 4);

    public static void Check(GameParams rules, AnimalStatsData stats, IReadOnlyList<CharacterSpec> animals)
    {
        var faults = new List<string>();
        // Notes the fault and goes on, so later tests run even after one has failed.
        void Must(bool isFine, string fault) { if (!isFine) faults.Add(fault); }

        Must(rules.RoundStartTime > rules.RoundEndCleanupTimer,
            "RoundStartTime must be longer than RoundEndCleanupTimer, or the new characters find no free places.");
        Must(rules.ZombieAfterRoundTime > rules.AfterRoundCleanupTime,
            "ZombieAfterRoundTime must be longer than AfterRoundCleanupTime, or the round's result never shows.");
        Must(rules.FoodTargetPerRound > Fix.Zero, "FoodTargetPerRound must be above 0, or a round ends with the first bite.");

        Must(stats.MinimumSpeed > Fix.Zero, "MinimumSpeed must be above 0.");
        Must(stats.StaminaUsageRate > Fix.Zero, "StaminaUsageRate must be above 0.");
        Must(stats.JumpSpeed <= 7, "JumpSpeed must not exceed 7, or leaping animals stun themselves at what they leap over.");
        Must(stats.PreyEatingAccelBoostGainRate > Fix.One,
            "PreyEatingAccelBoostGainRate must be above 1, because the boost runs out at 1 a second while it is gained.");
        Must(stats.PreyEatingAccelBoostMin <= stats.PreyEatingAccelBoostMax, "PreyEatingAccelBoostMin must not exceed PreyEatingAccelBoostMax.");

        foreach (var animal in animals)
        {
            Must(animal.SpeedPoints is >= 1 and <= 10 && animal.StaminaPoints is >= 1 and < 10,
                $"{animal.AnimalType}: SpeedPoints must lie between 1 and 10, StaminaPoints between 1 and 9.");
            // Reads from the left: whether the type is Prey must equal whether the animal counts
            // as prey. It therefore catches a mistake in either direction.
            Must(animal.CharacterType == CharacterType.Prey == PlayerCharacterSystem.IsAnimalTypePrey(animal.AnimalType),
                $"{animal.AnimalType}: the CharacterType is wrong.");
            Must(stats.QuickTurnRate * animal.SpeedPoints <= 2, $"{animal.AnimalType}: QuickTurnRate times SpeedPoints must not exceed 2.");
            // A rating of 5 leaves BaseStamina as it is. With a base of 100 and an adjustment of
            // 30, 1 point gives 100 - 120 = -20 and fails, while 2 points give 10 and pass.
            Must(stats.BaseStamina + stats.StaminaAdjustValue * (animal.StaminaPoints - 5) > Fix.Zero,
                $"{animal.AnimalType}: BaseStamina leaves it no stamina.");
            // The product is the distance leapt and must be above 3.75, not equal to it: speed 6
            // with a timer of 0.625 fails, with 0.75 it gives 4.5 and passes.
            Must(stats.JumpSpeed * animal.JumpLandingTimer > ShortestLeap,
                $"{animal.AnimalType}: JumpSpeed times JumpLandingTimer must exceed {ShortestLeap}, or it lands on what it leaps over.");
        }
        if (faults.Count > 0) throw new InvalidDataException("The tuning cannot be played. " + string.Join(" ", faults));
    }
}
