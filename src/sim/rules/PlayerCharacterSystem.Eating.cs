namespace Velmora.Sim;

/// <summary>A prey's mouth: which patch it is at, and when it may bite.</summary>
public sealed unsafe partial class PlayerCharacterSystem
{
    /// <summary>An eating head reaches further, so that the patch is not lost by a small turn.</summary>
    public static void AdjustPreyHeadColliderSize(HeadCollider* head, bool isEating) =>
        head->Body.Shape = isEating ? Shape2D.Circle(1) : Utils.HeadColliderShape;

    static void LeaveFood(Frame f, PlayerCharacter* c, HeadCollider* head)
    {
        if (Utils.IsPrey(c))
        {
            if (head->Feeding.IsEating)
            {
                Utils.StopHeadColliderEating(f, c, head, resetGrassReference: false, resetFoodEaten: false);
                f.Events.PlayerSetEating(isEating: false);
            }
            AdjustPreyHeadColliderSize(head, isEating: false);
        }
        head->Feeding.GrassIntReference = -1;
    }

    static void CheckGrassCollisionWithHead(Frame f, PlayerCharacter* c, HeadCollider* head, Grass* grass)
    {
        head->Fields.IsCollided = grass != null;
        head->Fields.GrassRegionCollided = grass != null ? grass->Fields.RegionIndex : GRASS_REGION_DEFAULT;
        bool isPreyIdle = Utils.IsPrey(c) && c->Movement.MovementType == MovementType.Idle;
        if (grass == null) ResetGrassCollision(f, c, head, isPreyIdle);
        else
        {
            HeadCollidedWithGrass(f, c, head, grass, isPreyIdle);
            if (isPreyIdle)
            {
                if (!grass->Fields.IsInRangeToBeEaten) AnnounceGrass(f, c, grass, isPreyIdle);
                grass->Fields.IsInRangeToBeEaten = true;
                HandleEatingFromCollision(f, c, head, grass);
                return;
            }
            grass->Fields.IsInRangeToBeEaten = false;
        }
        if (head->Feeding.IsEating)
        {
            f.Events.PlayerSetEating(isEating: false);
            AdjustPreyHeadColliderSize(head, isEating: false);
        }
        Utils.StopHeadColliderEating(f, c, head, resetGrassReference: false, resetFoodEaten: false);
    }

    static void HeadCollidedWithGrass(Frame f, PlayerCharacter* c, HeadCollider* head, Grass* grass, bool isPreyIdle)
    {
        var old = f.GetGrass(head->Fields.CollidedGrass);
        if (old != grass)
        {
            AnnounceGrass(f, c, grass, isPreyIdle);
            if (old != null)
            {
                LetGo(old);
                f.Events.GrassCollidedWithHead(old->EntityRef, c->EntityRef, Utils.IsPrey(c), isPreyIdle, IsCollided: false);
            }
        }
        head->Fields.CollidedGrass = grass->EntityRef;
        grass->Fields.IsCollidedByHead = true;
    }

    static void AnnounceGrass(Frame f, PlayerCharacter* c, Grass* grass, bool isPreyIdle)
    {
        if (c->Bot.IsBot) f.Events.MoveGrassOnce(grass->EntityRef);
        else f.Events.GrassCollidedWithHead(
            grass->EntityRef, c->EntityRef, Utils.IsPrey(c), isPreyIdle, IsCollided: !Utils.IsZombieTag(f) || !Utils.IsStaminaFull(f, c));
    }

    static void ResetGrassCollision(Frame f, PlayerCharacter* c, HeadCollider* head, bool isPreyIdle)
    {
        var old = f.GetGrass(head->Fields.CollidedGrass);
        if (old != null)
        {
            LetGo(old);
            if (!c->Bot.IsBot) f.Events.GrassCollidedWithHead(old->EntityRef, c->EntityRef, Utils.IsPrey(c), isPreyIdle, IsCollided: false);
        }
        head->Fields.CollidedGrass = default;
    }

    static void LetGo(Grass* grass) => grass->Fields.IsCollidedByHead = grass->Fields.IsInRangeToBeEaten = grass->Fields.IsBeingEaten = false;

    static void HandleEatingFromCollision(Frame f, PlayerCharacter* c, HeadCollider* head, Grass* grass)
    {
        bool isHungry = f.Global->GameData.GameMode switch
        {
            GameMode.SoloClassic or GameMode.TeamClassic => head->Feeding.FoodEaten < head->Feeding.FoodTarget,
            GameMode.TimedBattle => true,
            GameMode.ZombieTag => f.GameParams.ZT_EatToRegenStamina && !Utils.IsStaminaFull(f, c),
            _ => false,
        };
        if (Utils.IsZombieTag(f) && head->Feeding.IsEating && Utils.IsStaminaFull(f, c))
        {
            Utils.StopHeadColliderEating(f, c, head, resetGrassReference: false, resetFoodEaten: false);
            f.Events.PlayerSetEating(isEating: false);
        }
        if (isHungry && !grass->Fields.IsDepleted) Eat(f, c, head, grass);
    }

    static void Eat(Frame f, PlayerCharacter* c, HeadCollider* head, Grass* grass)
    {
        bool eats = FollowedInput(f, c)->Eat;
        if (eats)
        {
            if (f.RuntimeConfig.UseGrassTransparentEffect && f.Number % 3 == 0) CheckGrassesOutsideRange(f, c);
            f.Signals.EatGrass(grass, head);
        }
        grass->Fields.IsBeingEaten = eats;
        f.Events.DisplayTaptoEat(Eat: !eats, c->Fields.PlayerId);
    }
}
