using System.Runtime.InteropServices;

namespace Velmora.Sim;

/// <summary>Goes ahead of a character: finds the grass it can eat and the obstacles it runs into.</summary>
[StructLayout(LayoutKind.Sequential, Pack = 1)]
public struct HeadCollider : IEntity
{
    public const int MAX_COUNT = 10;
    public static int TypeId => (int)EntityTypes.HeadCollider;
    public Entity Entity;
    public Transform2D Transform;
    public Body2D Body;
    public FeedingComponent Feeding;
    public HeadColliderFields Fields;
    public readonly EntityRef EntityRef => Entity.Ref;
}

[StructLayout(LayoutKind.Sequential, Pack = 1)]
public struct HeadColliderFields
{
    public EntityRefPlayerCharacter Owner;
    public EntityRefGrass CollidedGrass;
    public bool IsMoving;
    public bool IsCollided;
    public bool IsHittingObstacle;
    public short GrassRegionCollided;
}

[StructLayout(LayoutKind.Sequential, Pack = 1), Record(163)]
public struct FeedingComponent
{
    /// <summary>Food eaten in this round, and the whole units of it.</summary>
    public Fix FoodEaten;
    public short IntFoodEaten;
    public Fix FoodTarget;
    public Fix EatingSpeed;
    public bool IsEating;
    /// <summary><see cref="GrassFields.GrassIndex"/> of the patch being eaten; -1 for none.</summary>
    public short GrassIntReference;
    public bool HasMoreToEat;
    public Fix AccelerationBoost;
    public EntityRefGrass GrassEntityRef;
}

/// <summary>Follows a character and tells whether its hind part is inside grass.</summary>
[StructLayout(LayoutKind.Sequential, Pack = 1)]
public struct TailCollider : IEntity
{
    public const int MAX_COUNT = 10;
    public static int TypeId => (int)EntityTypes.TailCollider;
    public Entity Entity;
    public Transform2D Transform;
    public Body2D Body;
    public TailColliderFields Fields;
    public readonly EntityRef EntityRef => Entity.Ref;
}

[StructLayout(LayoutKind.Sequential, Pack = 1)]
public struct TailColliderFields
{
    public EntityRefPlayerCharacter Owner;
    public bool IsMoving;
    public bool IsCollided;
    public short GrassRegionCollided;
}
