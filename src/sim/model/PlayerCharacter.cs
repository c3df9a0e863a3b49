using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Velmora.Sim;

/// <summary>An animal on the map, driven by a player or a bot.</summary>
[StructLayout(LayoutKind.Sequential, Pack = 1)]
public struct PlayerCharacter : IEntity
{
    public const int MAX_COUNT = 10;
    public static int TypeId => (int)EntityTypes.PlayerCharacter;
    public Entity Entity;
    public Transform2D Transform;
    public Body2D Body;
    public ViewLink View;
    public AnimatorState Animator;
    public BotComponent Bot;
    public NavAgent Agent;
    public AnimalStats Stats;
    public StaminaComponent Stamina;
    public MovementComponent Movement;
    public JumpComponent Jump;
    public BoostComponent Boost;
    public AnimatorComponent Animation;
    public AutoMoveComponent AutoMove;
    public ZombieComponent Zombie;
    /// <summary>The bot's place in its state graph and its memory.</summary>
    public BotMachine Machine;
    public PlayerCharacterFields Fields;

    public readonly EntityRef EntityRef => Entity.Ref;
    public readonly int EntityIndex => Entity.Index;
}

/// <summary>A character's identity, role and condition.</summary>
[StructLayout(LayoutKind.Sequential, Pack = 1)]
public struct PlayerCharacterFields
{
    public PlayerSlot PlayerId;
    public Team Team;
    public CharacterType CharacterType;
    public AnimalType AnimalType;
    public AssetRef CharacterSpec;
    public Fix DistanceAlertRadius;
    /// <summary>From how near a hidden opponent is noticed.</summary>
    public Fix HidingDetectionRadius;
    public Fix ChaseOrFleeRadius;
    public Fix LastRotation;
    public Fix LastRotationForAnim;
    public Fix2 LastMovementVector;
    public Fix2 LastPosition;
    public Fix TimeNotPresent;
    public bool IsConnected;
    /// <summary>Seconds spent faster than 7: whoever bumps into something then is stunned.</summary>
    public Fix VelMagGT7Time;
    public Fix StunTime;
    public Fix InvulTime;
    public Fix NavMeshUpdateRatio;
    public Fix NavMeshTimeCounter;
    public Fix CheckOpponentsUpdateRatio;
    public Fix CheckOpponentsTimeCounter;
    public Fix GroundCovered;
    public Fix SecondsHidden;
    public Fix SecondsCloseToEnemy;
    public bool IsHidden;
    public bool AreOpponentsNearby;
    /// <summary>A caught prey waits for a teammate.</summary>
    public bool IsCaught;
    public Fix HideTime;
    /// <summary>Per player slot: that player cannot see this character. The one answer for rules, bots and views.</summary>
    public Flags10 IsHiddenToPlayer;
    /// <summary>The square of the distance to the nearest opponent.</summary>
    public Fix ClosestOpponentDistance;
    public EntityRefHeadCollider HeadCollider;
    public EntityRefTailCollider TailCollider;
    public GrassesInRange GrassesInTransparentRange;
    public byte GrassHitsLastCount;

    public const int IsHiddenToPlayerSize = 10, GrassesInTransparentRangeSize = 20;
}

[InlineArray(PlayerCharacterFields.GrassesInTransparentRangeSize)] public struct GrassesInRange { EntityRefGrass first; }
