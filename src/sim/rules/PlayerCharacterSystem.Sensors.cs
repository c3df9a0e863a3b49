namespace Velmora.Sim;

/// <summary>The head and tail sensors: they follow their character and feel what it stands in and runs into.</summary>
public sealed unsafe partial class PlayerCharacterSystem
{
    public const short GRASS_REGION_DEFAULT = -1;

    static void HandleColliderMovementAndCollisions(Frame f, PlayerCharacter* c, Input* input)
    {
        var spec = f.SpecOf(c);
        bool isMoving = input->Movement != default;
        var head = f.GetHeadCollider(c->Fields.HeadCollider);
        if (head != null)
        {
            if (isMoving) LeaveFood(f, c, head);
            head->Fields.IsMoving = isMoving;
            head->Transform.Position = FollowOwner(c, spec.headColliderOffset);
        }
        var tail = f.GetTailCollider(c->Fields.TailCollider);
        if (tail != null)
        {
            tail->Fields.IsMoving = isMoving;
            tail->Transform.Position = FollowOwner(c, spec.tailColliderOffset);
        }
        if (head != null) FeelWithHead(f, c, head);
        if (tail != null) FeelWithTail(f, tail);
    }

    static Fix2 FollowOwner(PlayerCharacter* c, Fix2 offset) => c->Transform.Position + new Fix2(0, offset.Y).Rotated(c->Transform.Rotation);

    static void FeelWithHead(Frame f, PlayerCharacter* c, HeadCollider* head)
    {
        ref var feeding = ref head->Feeding;
        bool isFeeding = feeding.IsEating || feeding.HasMoreToEat;
        bool isCreeping = !isFeeding && c->Movement.MovementType is not (MovementType.Sprint or MovementType.Eating);
        if (head->Fields.IsCollided && isCreeping && f.RuntimeConfig.UseGrassTransparentEffect) CheckGrassesInTransparentRange(f, c, head);

        Grass* chosen = null;
        bool isHittingObstacle = false;
        Fix distance = 0;
        var hits = Touched(f, head->Transform, head->Body, f.Global->GameData.HeadColliderLayerMask);
        for (int i = 0; i < hits.Length; i++)
        {
            if (hits[i].Layer == Layers.Obstacle && !isHittingObstacle)
            {
                if (!head->Fields.IsHittingObstacle) PlayerCollidedWithObstacle(f, c, hits[i]);
                isHittingObstacle = true;
            }
            if (hits[i].Layer != Layers.Grass) continue;
            if (feeding.GrassIntReference != -1)
            {
                chosen = f.GetGrass(feeding.GrassEntityRef); // a mouthful is finished where it was begun
                continue;
            }
            var grass = GrassOf(f, hits[i]);
            if (grass == null) continue;
            var d = Utils.GetSquareDistance(head->Transform.Position, grass->Transform.Position);
            if (i != 0 && d <= distance) continue;
            chosen = grass;
            distance = d;
        }
        head->Fields.IsHittingObstacle = isHittingObstacle;
        CheckGrassCollisionWithHead(f, c, head, chosen);
    }

    static void FeelWithTail(Frame f, TailCollider* tail)
    {
        Grass* found = null;
        foreach (ref readonly var hit in Touched(f, tail->Transform, tail->Body, f.Global->GameData.TailColliderLayerMask))
            if ((found = GrassOf(f, hit)) != null) break;
        tail->Fields.IsCollided = found != null;
        tail->Fields.GrassRegionCollided = found != null ? found->Fields.RegionIndex : GRASS_REGION_DEFAULT;
    }

    static ReadOnlySpan<Hit> Touched(Frame f, in Transform2D place, in Body2D sensor, int mask) =>
        f.Physics.OverlapCircle(f, place.Position, sensor.Shape.A, (uint)mask, Utils.SkipNormalAndDynamic);

    /// <summary>The patch that a hit stands for; null when there is nothing left of it.</summary>
    static Grass* GrassOf(Frame f, in Hit hit)
    {
        if (hit.Entity.Type != (int)EntityTypes.Grass) return null;
        var grass = f.GetGrass(hit.Entity);
        return grass == null || grass->Fields.IsDepleted ? null : grass;
    }
}
