using System.Runtime.InteropServices;

namespace Velmora.Sim;

/// <summary>What a character can do, computed from its animal when it spawns.</summary>
[StructLayout(LayoutKind.Sequential, Pack = 1), Record(139)]
public struct AnimalStats
{
    public Fix BaseSpeed, MinimumSpeed, WalkSpeed, SneakSpeed, MaximumSpeed, Acceleration, Deceleration, QuickTurnRate;
    public Fix BaseStamina, StaminaRegen, StaminaUsage, LowStaminaPercent;
    public Fix EatingSpeed, RotationLerpSpeed, JumpCooldownTime, JumpSpeed;
    public Fix PreyAccelerationBonusRate, PreyEatingAccelBoostMin, PreyEatingAccelBoostMax, PreyEatingAccelBoostDurationMax, PreyEatingAccelBoostGainRate;
    public Fix StunTime, SneakingStaminaRegenRate, WalkingStaminaRegenRate, EatingStaminaRegenRate, GrassTransparentRange;
}

[StructLayout(LayoutKind.Sequential, Pack = 1), Record(109)]
public struct StaminaComponent
{
    public Fix Stamina;
    public Fix RegenPerSecond;
    public bool IsLowStamina;
}

[StructLayout(LayoutKind.Sequential, Pack = 1), Record(113)]
public struct MovementComponent
{
    public Fix Speed;
    public Fix PreviousSpeed;
    public Fix LastDecayTime;
    public Fix DecaySneakMultiplier;
    public Fix DecayWalkMultiplier;
    /// <summary>Distance moved in the last tick.</summary>
    public Fix PositionDifference;
    public Fix2 LastInput;
    public Fix2 MovementDifference;
    public Fix2 PreviousMovementVector;
    public MovementType MovementType;
    public MovementType LastMovementType;
    public bool IsForceWalking;
    public Fix ReserveSpeed;
    public Fix ReserveSpeedMaxDecayDuration;
    public Fix ReserveSpeedMaxRate;
    public Fix ReserveSpeedMaxAdjustRate;
}

[StructLayout(LayoutKind.Sequential, Pack = 1), Record(131)]
public struct JumpComponent
{
    public Fix JumpCooldown;
    public Fix JumpLandingTimer;
    public bool IsJumping;
    public bool IsReadyToJump;
    public Fix2 JumpMovement;
    public bool JumpMovementSet;
}

/// <summary>Boosts from pickups.</summary>
[StructLayout(LayoutKind.Sequential, Pack = 1), Record(137)]
public struct BoostComponent
{
    public Fix SpeedBoostFactor;
    public Fix SpeedBoostTimeLeft;
    public EntityRef SpeedBoostEntityRef;
    public Fix StaminaBoostFactor;
    public Fix StaminaBoostTimeLeft;
    public EntityRef StaminaBoostEntityRef;
}

/// <summary>What the view needs to animate the character.</summary>
[StructLayout(LayoutKind.Sequential, Pack = 1), Record(127)]
public struct AnimatorComponent
{
    public Fix AnimAngle;
    public Fix AnimDirection;
    public Fix MovementMagnitude;
    public bool IsPivoting;
    public Fix2 PreviousPosition;
    public int JumpTriggerFrame;
    public int EatTriggerFrame;
    public int StunTriggerFrame;
    public int GetBackUpFrame;
    public bool NeedToPlayGetBackUpAnim;
    public int WinTriggerFrame;
    public int LoseTriggerFrame;
    public bool IsWin;
    public bool RoundResultAnimated;
    public AssetRef EventsHandler;
    public AnimationEventType LastEvent;
    public byte LastFootIndex;
    public Fix LastAnimatorTime;
}

[StructLayout(LayoutKind.Sequential, Pack = 1), Record(157)]
public struct AutoMoveComponent
{
    public Fix2 TargetPosition;
    public AutoMoveType AutoMoveType;
    public bool IsAutoMoving;
}

[StructLayout(LayoutKind.Sequential, Pack = 1), Record(151)]
public struct ZombieComponent
{
    public bool IsZombie;
    /// <summary>1 for the first zombie of the round.</summary>
    public byte TurnedOrder;
    public int ZombieTagScore;
    public Fix ZombieMaxSpeed;
}

/// <summary>Present on every character, active only on those that a bot drives.</summary>
[StructLayout(LayoutKind.Sequential, Pack = 1), Record(149)]
public struct BotComponent
{
    public BotData BotData;
    public bool IsBot;
    public Fix RecheckUpdateRatio;
    public Fix RecheckTimeCounter;
    public Fix EscapeCheckUpdateRatio;
    public Fix EscapeCheckTimeCounter;
    public Fix DecisionUpdateRatio;
    public Fix DecisionTimeCounter;
    /// <summary>The tick of the last decision: all decisions of one tick get the same answer.</summary>
    public Fix DecisionTimeFrame;
    public Fix ReactionTimeLeft;
    public Fix CloseChaseTimeLeft;
    public Fix CurrentSearchTime;
}

/// <summary>What a bot is up to, and the input that it gives its character.</summary>
[StructLayout(LayoutKind.Sequential, Pack = 1), Record(107)]
public struct BotData
{
    public Input BotInput;
    public BotState BotState;
    public BotDifficulty Difficulty;
    public EntityRefPlayerCharacter RescueTarget;
    public EntityRefPlayerCharacter CharacterTarget;
    public EntityRefPickup PickupTarget;
    public EntityRefGrass GrassTarget;
}
