namespace Velmora.Sim;

public sealed unsafe partial class Frame
{
    protected override void OnCreated(Entity* entity)
    {
        Signals.OnEntityCreated(entity);
        switch ((EntityTypes)entity->Type)
        {
            case EntityTypes.Grass: Signals.OnGrassCreated((Grass*)entity); break;
            case EntityTypes.InteractableObstacle: Signals.OnInteractableObstacleCreated((InteractableObstacle*)entity); break;
            case EntityTypes.JumpTrigger: Signals.OnJumpTriggerCreated((JumpTrigger*)entity); break;
            case EntityTypes.JumpTarget: Signals.OnJumpTargetCreated((JumpTarget*)entity); break;
            case EntityTypes.Pickup: Signals.OnPickupCreated((Pickup*)entity); break;
            case EntityTypes.PlayerCharacter: Signals.OnPlayerCharacterCreated((PlayerCharacter*)entity); break;
            case EntityTypes.TailCollider: Signals.OnTailColliderCreated((TailCollider*)entity); break;
            case EntityTypes.HeadCollider: Signals.OnHeadColliderCreated((HeadCollider*)entity); break;
        }
    }

    protected override void OnDestroyed(Entity* entity)
    {
        switch ((EntityTypes)entity->Type)
        {
            case EntityTypes.Grass: Signals.OnGrassDestroy((Grass*)entity); break;
            case EntityTypes.InteractableObstacle: Signals.OnInteractableObstacleDestroy((InteractableObstacle*)entity); break;
            case EntityTypes.JumpTrigger: Signals.OnJumpTriggerDestroy((JumpTrigger*)entity); break;
            case EntityTypes.JumpTarget: Signals.OnJumpTargetDestroy((JumpTarget*)entity); break;
            case EntityTypes.Pickup: Signals.OnPickupDestroy((Pickup*)entity); break;
            case EntityTypes.PlayerCharacter: Signals.OnPlayerCharacterDestroy((PlayerCharacter*)entity); break;
            case EntityTypes.TailCollider: Signals.OnTailColliderDestroy((TailCollider*)entity); break;
            case EntityTypes.HeadCollider: Signals.OnHeadColliderDestroy((HeadCollider*)entity); break;
        }
        Signals.OnEntityDestroy(entity);
    }
}
