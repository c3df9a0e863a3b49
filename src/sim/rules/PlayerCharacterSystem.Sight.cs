namespace Velmora.Sim;

/// <summary>Who notices whom, and who is hidden from whom.</summary>
public sealed unsafe partial class PlayerCharacterSystem
{
    static readonly Fix CloseRange = 6;

    static void HandleCheckOpponentsUpdate(Frame f, PlayerCharacter* c)
    {
        ref var fields = ref c->Fields;
        if (fields.CheckOpponentsTimeCounter <= Fix.Zero)
        {
            if (f.RuntimeConfig.UseGrassTransparentEffect) CheckGrassesOutsideRange(f, c);
            CheckForNearbyOpponents(f, c);
            TrackHiding(f, c);
        }
        fields.CheckOpponentsTimeCounter += f.DeltaTime;
        if (fields.CheckOpponentsTimeCounter >= fields.CheckOpponentsUpdateRatio) fields.CheckOpponentsTimeCounter = 0;
        if (!c->Bot.IsBot && !fields.IsCaught) CountSeconds(f, c);
    }

    /// <summary>What people have to do for some seconds counts in every tick, however seldom they look around.</summary>
    static void CountSeconds(Frame f, PlayerCharacter* c)
    {
        ref var fields = ref c->Fields;
        if (fields.IsHidden && IsSecondFull(f, ref fields.SecondsHidden)) f.Events.CharacterHiddenFor1Second(c->EntityRef);
        bool isClose = fields.AreOpponentsNearby && Utils.IsWithinSqrDistance(fields.ClosestOpponentDistance, CloseRange);
        if (isClose && IsSecondFull(f, ref fields.SecondsCloseToEnemy)) f.Events.CharacterCloseToEnemyFor1Second(c->EntityRef);
    }

    static bool IsSecondFull(Frame f, ref Fix passed)
    {
        passed += f.DeltaTime;
        if (passed < Fix.One) return false;
        passed = 0;
        return true;
    }

    static void CheckForNearbyOpponents(Frame f, PlayerCharacter* c)
    {
        ref var fields = ref c->Fields;
        fields.ClosestOpponentDistance = 0;
        if (fields.IsCaught)
        {
            fields.AreOpponentsNearby = false;
            return;
        }

        var range = Utils.GetVisibilityShape(f, c->Bot.BotData.Difficulty);
        if (Utils.IsZombieTag(f) && !Utils.IsZombie(c)) range.A += 2;
        bool isNearby = false;
        PlayerCharacter* closest = null;
        foreach (ref readonly var hit in f.Physics.OverlapShape(f, c->Transform.Position, 0, range, Utils.PlayerLayerMask, Utils.SkipStaticAndNormal))
        {
            var other = f.GetPlayerCharacter(hit.Entity);
            if (!Utils.AreOpponents(c, other, checkRoles: true) || other->Fields.IsCaught) continue;
            isNearby = isNearby || Notices(f, c, other); // whoever notices one opponent looks around for all of them
            if (!isNearby) continue;
            var distance = Utils.GetSquareDistance(c->Transform, other->Transform);
            if (closest != null && distance >= fields.ClosestOpponentDistance) continue;
            closest = other;
            fields.ClosestOpponentDistance = distance;
        }
        fields.AreOpponentsNearby = isNearby;

        if (c->Bot.IsBot) RememberTarget(f, c, closest);
    }

    static void RememberTarget(Frame f, PlayerCharacter* bot, PlayerCharacter* closest)
    {
        ref var target = ref bot->Bot.BotData.CharacterTarget;
        var old = f.GetPlayerCharacter(target);
        if (old != null && old->Fields.IsCaught) target = default;
        if (closest != null) target = closest->EntityRef;
    }

    /// <summary>Prey always feel a hunter; hunters do not see the hidden. Bots also need a free line of sight.</summary>
    static bool Notices(Frame f, PlayerCharacter* c, PlayerCharacter* other)
    {
        if (Utils.IsPredator(c) && other->Fields.IsHiddenToPlayer[c->Fields.PlayerId.Index]) return false;
        return !c->Bot.IsBot || !other->Fields.IsHidden && !Utils.IsViewToOtherCharacterBlocked(f, c, other);
    }

    static void TrackHiding(Frame f, PlayerCharacter* c)
    {
        ref var fields = ref c->Fields;
        HeadCollider* head = f.GetHeadCollider(fields.HeadCollider);
        TailCollider* tail = f.GetTailCollider(fields.TailCollider);
        if (head == null || tail == null) return;
        bool isInGrass = head->Fields.IsCollided && tail->Fields.IsCollided;
        bool isRestless = head->Feeding.IsEating || c->Movement.MovementType == MovementType.Sprint;
        bool trustsTeam = !Utils.IsZombieTag(f) || Utils.IsZombie(c); // survivors hide from each other
        foreach (var other in f.GetAllPlayerCharacters())
        {
            ref bool isHiddenToOther = ref fields.IsHiddenToPlayer[other->Fields.PlayerId.Index];
            isHiddenToOther = false;
            if (other == c || fields.IsCaught || trustsTeam && other->Fields.Team == fields.Team) continue;

            bool isExposed = !isInGrass || GetCollidedRegion(f, c) == GetCollidedRegion(f, other) && IsOpponentInDetectionRange(f, c, other);
            isHiddenToOther = fields.IsHidden = !isExposed && !isRestless;
        }
    }

    static int GetCollidedRegion(Frame f, PlayerCharacter* c)
    {
        var head = f.GetHeadCollider(c->Fields.HeadCollider);
        if (head != null && head->Fields.GrassRegionCollided != GRASS_REGION_DEFAULT) return head->Fields.GrassRegionCollided;
        var tail = f.GetTailCollider(c->Fields.TailCollider);
        return tail != null ? tail->Fields.GrassRegionCollided : GRASS_REGION_DEFAULT;
    }

    /// <summary>Somebody in the same grass finds whoever hides there from near.</summary>
    static bool IsOpponentInDetectionRange(Frame f, PlayerCharacter* c, PlayerCharacter* opponent)
    {
        var head = f.GetHeadCollider(opponent->Fields.HeadCollider);
        return head != null && head->Fields.IsCollided
            && Utils.IsWithinSqrDistance(Utils.GetSquareDistance(c->Transform, opponent->Transform), Utils.GetDynamicValue(c, c->Fields.HidingDetectionRadius));
    }
}
