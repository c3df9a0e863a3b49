namespace Velmora.Sim;

/// <summary>How fast a character is, from its way of moving, its stamina and its boosts.</summary>
public sealed unsafe partial class PlayerCharacterSystem
{
    /// <summary>The square of a whole direction's length; rounding may make it a little shorter than 1.</summary>
    static readonly Fix FullPush = Fix.Ratio(98, 100);

    static void HandleAcceleration(Frame f, PlayerCharacter* c, Input* input)
    {
        ref var movement = ref c->Movement;
        if (c->Jump.IsJumping)
        {
            movement.LastInput = input->Movement;
            movement.MovementType = MovementType.Sprint;
            movement.Speed = c->Stats.JumpSpeed;
            return;
        }

        Fix lowest = Utils.GetDynamicAnimalStatValue(f, c, c->Stats.MinimumSpeed), highest = Utils.GetDynamicAnimalStatValue(f, c, c->Stats.MaximumSpeed);
        Fix floor = lowest, top = Utils.IsZombie(c) ? Fix.Max(c->Zombie.ZombieMaxSpeed, lowest) : highest;
        switch (input->MovementType)
        {
            case MovementType.Idle: movement.Speed = c->Bot.IsBot ? lowest : 0; break;
            case MovementType.Sneak: floor = top = movement.Speed = StrollingSpeed(f, c, c->Stats.SneakSpeed); break;
            case MovementType.Walk: floor = top = movement.Speed = StrollingSpeed(f, c, c->Stats.WalkSpeed); break;
            case MovementType.Sprint: floor = Sprint(f, c, input, lowest, top); break;
        }
        if (f.GameParams.UseReserveSpeedFeature) UpdateReserveSpeed(f, c, input->MovementType, floor, lowest, highest, top);

        if (c->Bot.IsBot) HandleAgentSpeed(f, c, input, floor, top);
        else c->Fields.GroundCovered += movement.Speed * f.DeltaTime;
        movement.MovementType = input->MovementType;
        if (Utils.RunsOut(f, ref c->Boost.SpeedBoostTimeLeft))
            f.Events.BoostToggle(c->EntityRef, c->Boost.SpeedBoostEntityRef, PickupType.Speed, EnableBoost: false, DisplayMessage: false);
    }

    static Fix StrollingSpeed(Frame f, PlayerCharacter* c, Fix speed)
    {
        speed = Utils.IsZombieTag(f) && Utils.IsZombie(c) ? speed + 1 : Utils.GetDynamicAnimalStatValue(f, c, speed);
        return c->Boost.SpeedBoostTimeLeft > Fix.Zero ? speed + c->Boost.SpeedBoostFactor : speed;
    }

    /// <summary>Speeds up, or slows down when tired. Returns the speed that even a tired animal keeps.</summary>
    static Fix Sprint(Frame f, PlayerCharacter* c, Input* input, Fix lowest, Fix top)
    {
        ref var movement = ref c->Movement;
        bool isBoosted = c->Boost.SpeedBoostTimeLeft > Fix.Zero;
        bool isTired = Utils.IsZombieTag(f) ? !Utils.IsZombie(c) && c->Stamina.Stamina <= Fix.Zero : c->Stamina.IsLowStamina;
        if (f.GameParams.UseReserveSpeedFeature) movement.Speed = Fix.Max(movement.Speed, movement.ReserveSpeed);

        var floor = lowest;
        if (isTired)
        {
            if (isBoosted) floor += c->Boost.SpeedBoostFactor;
            var loss = Utils.GetDynamicAnimalStatValue(f, c, c->Stats.Deceleration, reverse: true) * f.DeltaTime;
            movement.Speed -= isBoosted ? loss / c->Boost.SpeedBoostFactor : loss;
        }
        else
        {
            var acceleration = c->Stats.Acceleration;
            if (Utils.HasAccelerationBoost(f, c))
            {
                var boost = f.GetHeadCollider(c->Fields.HeadCollider)->Feeding.AccelerationBoost;
                acceleration *= Fix.Clamp(boost, c->Stats.PreyEatingAccelBoostMin, c->Stats.PreyEatingAccelBoostMax);
            }
            var gain = Utils.GetDynamicAnimalStatValue(f, c, acceleration * f.DeltaTime);
            if (input->Movement.SqrLength < FullPush) gain *= input->Movement.SqrLength; // nobody gathers speed where it stands
            movement.Speed += isBoosted ? gain * c->Boost.SpeedBoostFactor : gain;
        }
        movement.Speed = movement.Speed < floor ? floor : Fix.Min(movement.Speed, top);
        return floor;
    }

    /// <summary>A sprinter banks some of its speed, which wears off while it is slower and lifts its next sprint.</summary>
    static void UpdateReserveSpeed(Frame f, PlayerCharacter* c, MovementType type, Fix floor, Fix lowest, Fix highest, Fix top)
    {
        ref var m = ref c->Movement;
        var adjustment = m.ReserveSpeedMaxAdjustRate * (5 - f.SpecOf(c).SpeedPoints);
        if (type == MovementType.Sprint)
        {
            m.LastDecayTime = 0;
            if (m.Speed > floor) m.ReserveSpeed = Fix.Min(top, m.ReserveSpeedMaxRate * m.Speed + adjustment);
            return;
        }
        if (m.ReserveSpeed <= floor) return;
        var full = Fix.Min(highest, m.ReserveSpeedMaxRate * highest + adjustment);
        var reserve = Fix.Lerp(full, lowest, Fix.Clamp(m.LastDecayTime / m.ReserveSpeedMaxDecayDuration, 0, 1));
        if (m.MovementType == MovementType.Walk) reserve /= m.DecayWalkMultiplier;
        if (m.MovementType == MovementType.Sneak) reserve /= m.DecaySneakMultiplier;
        m.LastDecayTime = reserve < floor ? 0 : m.LastDecayTime + f.DeltaTime;
        m.ReserveSpeed = Fix.Max(reserve, floor);
    }
}
