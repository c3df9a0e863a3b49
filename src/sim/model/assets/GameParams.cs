namespace Velmora.Sim;

/// <summary>The clocks of a match and the switches of its modes.</summary>
public sealed class GameParams : Asset
{
    /// <summary>Whole seconds before a round runs, and before play goes on after a lost connection.</summary>
    public int RoundCountdownTime { get; init; }
    /// <summary>Pause between a round's end and the next round. Has to be longer than <see cref="RoundEndCleanupTimer"/>,
    /// or the old characters still hold their places.</summary>
    public Fix RoundStartTime { get; init; }
    public Fix ClassicAfterRoundTime { get; init; }
    public Fix ZombieAfterRoundTime { get; init; }
    public Fix RoundEndCleanupTimer { get; init; }
    public Fix AfterRoundCleanupTime { get; init; } = 2;
    public byte TargetPoints { get; init; } = 3;
    public Fix TimeNotPresentLimit { get; init; } = 3;
    /// <summary>What the food of a round, of a patch and of a prey is derived from.</summary>
    public Fix FoodTargetPerRound { get; init; } = 200;
    public bool CheckConnectivity { get; init; } = true;
    public bool UseReserveSpeedFeature { get; init; }
    public bool ZT_ZombiesUseStamina { get; init; }
    public bool ZT_EatToRegenStamina { get; init; } = true;
    public bool ZT_UseInfectionLevel { get; init; }
    public bool ZT_PreysSeeEachOther { get; init; }
    public bool ZT_CanPreysCollide { get; init; } = true;
    public bool ZT_StunOnPreyCollision { get; init; } = true;
}
