namespace Velmora.Sim;

/// <summary>How a stick becomes a heading and a velocity.</summary>
public sealed unsafe partial class PlayerCharacterSystem
{
    /// <summary>Whoever is faster than this for a while is stunned by what it runs into.</summary>
    static readonly Fix FastSpeed = 7;

    static void HandleMovement(Frame f, PlayerCharacter* c, Input* input)
    {
        if (c->Fields.StunTime > Fix.Zero || c->Fields.IsCaught) return;
        c->Movement.LastInput = c->Jump.IsJumping ? c->Jump.JumpMovement : input->Movement;
        HandleRotation(f, c, input);
        HandleJumping(f, c, input);
        HandleAcceleration(f, c, input);
        c->Body.Velocity = input->Movement * (c->Movement.Speed * input->Movement.Length);
        c->Fields.LastMovementVector = c->Body.Velocity.Normalized();
        if (c->Body.Velocity.Length > FastSpeed) c->Fields.VelMagGT7Time += f.DeltaTime;
        else c->Fields.VelMagGT7Time = 0;
        HandleColliderMovementAndCollisions(f, c, input);
    }

    static void HandleRotation(Frame f, PlayerCharacter* c, Input* input)
    {
        if (input->MovementType == MovementType.Idle) return;
        var target = c->Fields.LastRotation;
        if (!c->Jump.IsJumping)
        {
            if (input->LookAngle != Fix.MaxValue) target = input->LookAngle;
            else if (input->Movement.Length > Fix.Ratio(1, 10)) target = input->Movement.Heading();
        }
        c->Fields.LastRotation = FixMath.LerpAngle(c->Fields.LastRotation, target, c->Stats.RotationLerpSpeed * f.DeltaTime);
        c->Transform.Rotation = c->Fields.LastRotation;
    }

    static void StopMovement(PlayerCharacter* c) => c->Movement.LastInput = c->Body.Velocity = c->Fields.LastMovementVector = default;

    /// <summary>Whoever turns sharply or stops dead out of a run loses speed. Remembers this tick for the next.</summary>
    static void HandleMovementDifference(Frame f, PlayerCharacter* c)
    {
        if (!Utils.IsCurrentGameState(f, GameState.Running)) return;
        ref var m = ref c->Movement;
        if (m.LastMovementType == MovementType.Sprint && m.MovementType == MovementType.Sprint)
        {
            var turn = Utils.GetSquareDistance(m.PreviousMovementVector, c->Fields.LastMovementVector);
            var ratio = c->Stats.MaximumSpeed / Fix.Max(m.Speed, 1);
            if (turn > Fix.Ratio(1, 4) && ratio >= Fix.Ratio(2, 5)) CharacterBrake(f, c, turn / ratio);
        }
        else if (m.LastMovementType == MovementType.Sprint && m.MovementType == MovementType.Idle)
        {
            var ratio = m.PreviousSpeed / Fix.Max(m.Speed, 1);
            if (ratio >= Fix.Ratio(7, 4)) CharacterBrake(f, c, ratio * Fix.Ratio(3, 4));
        }
        m.PreviousMovementVector = c->Fields.LastMovementVector;
        m.LastMovementType = m.MovementType;
        m.PreviousSpeed = m.Speed;
        m.PositionDifference = Fix2.Distance(c->Transform.Position, c->Fields.LastPosition);
        c->Fields.LastPosition = c->Transform.Position;
    }

    static void CharacterBrake(Frame f, PlayerCharacter* c, Fix rate)
    {
        var brake = Fix.Clamp(rate - c->Stats.QuickTurnRate, c->Stats.QuickTurnRate, 2);
        var speed = brake >= Fix.One ? c->Movement.Speed / brake : c->Movement.Speed * brake;
        c->Movement.Speed = Fix.Clamp(speed, c->Stats.MinimumSpeed, c->Stats.MaximumSpeed);
        f.Events.QuickTurn(c->EntityRef, rate);
    }
}
