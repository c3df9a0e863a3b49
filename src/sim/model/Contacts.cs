namespace Velmora.Sim;

/// <summary>Two entities that touch in this tick. A trigger only overlaps and has no point, normal or penetration.</summary>
public struct DynamicCollisionInfo
{
    public EntityRef EntityA, EntityB;
    public Fix2 ContactPoint, ContactNormal;
    public Fix Penetration;
    /// <summary>Set by a rule to let the two pass through each other in this tick.</summary>
    public bool IgnoreCollision;
}

/// <summary>An entity that touches a static collider of the map.</summary>
public struct StaticCollisionInfo
{
    public EntityRef Entity;
    public int ColliderId;
    public byte Layer;
    public Fix2 ContactPoint, ContactNormal;
    public Fix Penetration;
    public bool IgnoreCollision;
}
