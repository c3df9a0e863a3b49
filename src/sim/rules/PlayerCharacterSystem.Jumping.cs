namespace Velmora.Sim;

/// <summary>Leaps: readiness grows with every unbroken sprint; <see cref="JumpSystem"/> decides when one begins.</summary>
public sealed unsafe partial class PlayerCharacterSystem
{
    static void HandleJumping(Frame f, PlayerCharacter* c, Input* input)
    {
        if (c->Jump.IsJumping) Fly(f, c, input);
        else if (!Utils.IsZombie(c)) GetReadyToJump(f, c, input);
    }

    static void GetReadyToJump(Frame f, PlayerCharacter* c, Input* input)
    {
        ref var jump = ref c->Jump;
        if (input->MovementType == MovementType.Sprint)
        {
            jump.JumpCooldown -= f.DeltaTime;
            if (jump.JumpCooldown > Fix.Zero) return;
            jump.IsReadyToJump = true;
        }
        else jump.IsReadyToJump = false;
        jump.JumpCooldown = c->Stats.JumpCooldownTime;
    }

    /// <summary>Keeps the direction of the take-off until the landing. In the air a character passes through everything.</summary>
    static void Fly(Frame f, PlayerCharacter* c, Input* input)
    {
        ref var jump = ref c->Jump;
        if (jump.JumpLandingTimer <= Fix.Zero || !jump.JumpMovementSet && input->Movement == default)
        {
            JumpLanded(f, c);
            return;
        }
        if (jump.JumpMovementSet) input->Movement = jump.JumpMovement;
        else
        {
            f.Events.Character_Jumped(c->EntityRef);
            jump.IsReadyToJump = false;
            jump.JumpMovement = input->Movement;
            jump.JumpMovementSet = true;
            c->Body.IsTrigger = true;
        }
        jump.JumpLandingTimer -= f.DeltaTime;
        if (jump.JumpLandingTimer <= Fix.Zero) JumpLanded(f, c);
    }

    static void JumpLanded(Frame f, PlayerCharacter* c)
    {
        f.Events.Character_Landed(c->EntityRef);
        c->Body.IsTrigger = false;
        c->Jump.IsJumping = c->Jump.JumpMovementSet = false;
        c->Jump.JumpLandingTimer = f.SpecOf(c).JumpLandingTimer;
        c->Jump.JumpMovement = default;
        CharacterBrake(f, c, 1 + Fix.Half);
    }
}
