namespace Velmora.Sim;

public sealed unsafe partial class Frame
{
    /// <summary>Tells everybody who listens to contacts at large, then those who listen to this pair of types.</summary>
    protected override void OnContact(ref Contact contact)
    {
        var info = new DynamicCollisionInfo { EntityA = contact.A, EntityB = contact.B };
        if (contact.IsTrigger) Signals.OnTriggerDynamic(ref info);
        else
        {
            (info.ContactPoint, info.ContactNormal, info.Penetration) = (contact.Point, contact.Normal, contact.Depth);
            Signals.OnCollisionDynamic(ref info);
        }

        // the type that a pair's name begins with comes first
        if ((info.EntityA.Type, info.EntityB.Type) is ((int)EntityTypes.PlayerCharacter, (int)EntityTypes.Pickup or (int)EntityTypes.JumpTrigger))
            (info.EntityA, info.EntityB) = (info.EntityB, info.EntityA);
        if (info.EntityB.Type == (int)EntityTypes.PlayerCharacter) RaisePair(ref info, contact.IsTrigger);
        contact.Ignore = info.IgnoreCollision;
    }

    protected override void OnMapContact(ref MapContact contact)
    {
        var info = new StaticCollisionInfo { Entity = contact.Entity, ColliderId = contact.ColliderId, Layer = contact.Layer };
        if (contact.IsTrigger) Signals.OnTriggerStatic(ref info);
        else
        {
            (info.ContactPoint, info.ContactNormal, info.Penetration) = (contact.Point, contact.Normal, contact.Depth);
            Signals.OnCollisionStatic(ref info);
        }
        contact.Ignore = info.IgnoreCollision;
    }

    void RaisePair(ref DynamicCollisionInfo info, bool isTrigger)
    {
        var first = Get(info.EntityA);
        var character = GetPlayerCharacter(info.EntityB);
        if (first == null || character == null) return; // an earlier contact of this tick ended one of them
        switch ((EntityTypes)first->Type, isTrigger)
        {
            case (EntityTypes.PlayerCharacter, false): Signals.OnCollisionDynamicPlayerCharacterPlayerCharacter((PlayerCharacter*)first, character, ref info); break;
            case (EntityTypes.PlayerCharacter, true): Signals.OnTriggerDynamicPlayerCharacterPlayerCharacter((PlayerCharacter*)first, character, ref info); break;
            case (EntityTypes.Pickup, false): Signals.OnCollisionDynamicPickupPlayerCharacter((Pickup*)first, character, ref info); break;
            case (EntityTypes.Pickup, true): Signals.OnTriggerDynamicPickupPlayerCharacter((Pickup*)first, character, ref info); break;
            case (EntityTypes.JumpTrigger, false): Signals.OnCollisionDynamicJumpTriggerPlayerCharacter((JumpTrigger*)first, character, ref info); break;
            case (EntityTypes.JumpTrigger, true): Signals.OnTriggerDynamicJumpTriggerPlayerCharacter((JumpTrigger*)first, character, ref info); break;
        }
    }
}
