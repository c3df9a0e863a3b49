using System.Runtime.InteropServices;

namespace Velmora.Sim;

/// <summary>A patch of tall grass: food for the prey and a place to hide in.</summary>
[StructLayout(LayoutKind.Sequential, Pack = 1)]
public struct Grass : IEntity
{
    public const int MAX_COUNT = 400;
    public static int TypeId => (int)EntityTypes.Grass;
    public Entity Entity;
    public Transform2D Transform;
    public ViewLink View;
    public GrassFields Fields;
    public readonly EntityRef EntityRef => Entity.Ref;
}

[StructLayout(LayoutKind.Sequential, Pack = 1)]
public struct GrassFields
{
    /// <summary>Position in the map's list of grass, modulo 256.</summary>
    public byte GrassIndex;
    public byte RegionIndex;
    public GrassType GrassType;
    public GrassSize GrassSize;
    public bool IsDepleted;
    public bool IsCollidedByHead;
    public bool IsInTransparentRange;
    public bool IsInRangeToBeEaten;
    public bool IsBeingEaten;
    public Fix InitialAmount;
    public Fix FoodAmount;
    /// <summary>Index of this patch in <see cref="GameData.StaticGrassReferences"/>.</summary>
    public short ColliderId;
}

/// <summary>A tree, rock or the like that runners bump into.</summary>
[StructLayout(LayoutKind.Sequential, Pack = 1)]
public struct InteractableObstacle : IEntity
{
    public const int MAX_COUNT = 20;
    public static int TypeId => (int)EntityTypes.InteractableObstacle;
    public Entity Entity;
    public Transform2D Transform;
    public ViewLink View;
    public Body2D Body;
    public InteractableObstacleFields Fields;
    public readonly EntityRef EntityRef => Entity.Ref;
}

[StructLayout(LayoutKind.Sequential, Pack = 1)]
public struct InteractableObstacleFields
{
    public ObstacleType ObstacleType;
    public Fix Rotation;
    public Fix3 PrefabScale;
    public Fix2 ColliderOffset;
}

/// <summary>An area that sends a character leaping to its <see cref="JumpTarget"/>.</summary>
[StructLayout(LayoutKind.Sequential, Pack = 1)]
public struct JumpTrigger : IEntity
{
    public const int MAX_COUNT = 20;
    public static int TypeId => (int)EntityTypes.JumpTrigger;
    public Entity Entity;
    public Transform2D Transform;
    public Body2D Body;
    public JumpTriggerFields Fields;
}

[StructLayout(LayoutKind.Sequential, Pack = 1)]
public struct JumpTriggerFields
{
    public EntityRef JumpTarget;
    public byte TargetIndex;
    public Fix Rotation;
}

[StructLayout(LayoutKind.Sequential, Pack = 1)]
public struct JumpTarget : IEntity
{
    public const int MAX_COUNT = 20;
    public static int TypeId => (int)EntityTypes.JumpTarget;
    public Entity Entity;
    public Transform2D Transform;
    public Body2D Body;
    public JumpTargetFields Fields;
}

[StructLayout(LayoutKind.Sequential, Pack = 1)]
public struct JumpTargetFields
{
    public EntityRef JumpTrigger;
    public byte Index;
    public Fix Rotation;
}

/// <summary>Something to run over: coins, or a boost.</summary>
[StructLayout(LayoutKind.Sequential, Pack = 1)]
public struct Pickup : IEntity
{
    public const int MAX_COUNT = 10;
    public static int TypeId => (int)EntityTypes.Pickup;
    public Entity Entity;
    public Transform2D Transform;
    public Body2D Body;
    public ViewLink View;
    public PickupFields Fields;
    public readonly EntityRef EntityRef => Entity.Ref;
}

[StructLayout(LayoutKind.Sequential, Pack = 1)]
public struct PickupFields
{
    public PickupType PickupType;
    public Fix BodyRadius;
    /// <summary>An amount of currency, or the seconds that a boost lasts.</summary>
    public Fix PickupValue;
    public Fix Lifespan;
    /// <summary>Seconds after the spawn in which nobody can take it.</summary>
    public Fix PickUpTimeBuffer;
    public bool CanPickUp;
    public bool PickedUp;
    public int PickedUpFrame;
    public Fix ExitAnimationLength;
    public bool IsExiting;
    public bool IsDestroying;
}
