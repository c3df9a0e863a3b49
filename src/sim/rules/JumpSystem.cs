namespace Velmora.Sim;

/// <summary>Places where a sprinting animal leaps: it takes off in a trigger and lands on the target of the same number.</summary>
public sealed unsafe class JumpSystem : MatchSystem, ISignalCreateJumpTrigger, ISignalCreateJumpTarget, ISignalOnTriggerDynamicJumpTriggerPlayerCharacter
{
    /// <summary>Where a landing is looked for, ahead of the animal.</summary>
    public static readonly Fix2 jumpOffset = new(0, 3 + Fix.Half + Fix.Ratio(1, 4));
    static readonly Fix ProbeRadius = Fix.Ratio(33, 100), HalfDepth = Fix.Ratio(1, 20) + Fix.Ratio(1, 10);

    public void CreateJumpTrigger(Frame f, Fix2 Position, Fix Rotation, Fix Size, byte Index)
    {
        var trigger = f.CreateJumpTrigger();
        if (trigger == null) return;
        trigger->Transform = new() { Position = Position, Rotation = Rotation };
        trigger->Body = AreaOf(Size);
        trigger->Fields = new() { TargetIndex = Index, Rotation = Rotation };
    }

    public void CreateJumpTarget(Frame f, Fix2 Position, Fix Rotation, Fix Size, byte TargetIndex)
    {
        var target = f.CreateJumpTarget();
        if (target == null) return;
        target->Transform = new() { Position = Position, Rotation = Rotation };
        target->Body = AreaOf(Size);
        target->Fields = new() { Index = TargetIndex, Rotation = Rotation };
    }

    static Body2D AreaOf(Fix size) => new() { Enabled = true, IsTrigger = true, IsKinematic = true, Layer = Layers.Jump, Shape = Shape2D.Box(size, HalfDepth) };

    public void OnTriggerDynamicJumpTriggerPlayerCharacter(Frame f, JumpTrigger* jumpTrigger, PlayerCharacter* character, ref DynamicCollisionInfo info)
    {
        var input = character->Movement.LastInput;
        if (Utils.IsZombie(character) || !character->Jump.IsReadyToJump || character->Movement.MovementType != MovementType.Sprint) return;
        if (character->Stamina.IsLowStamina || Fix.Abs(input.X) + Fix.Abs(input.Y) < Fix.One) return;

        var landing = character->Transform.Position + input.Normalized() * jumpOffset.Y;
        bool isHittingTarget = HasTarget(f, landing, jumpTrigger->Fields.TargetIndex);
        f.Events.DrawJumpDebugCircle(landing, ProbeRadius, isHittingTarget, character->EntityRef);
        if (!isHittingTarget) return;
        character->Jump.IsJumping = true;
        character->Animation.JumpTriggerFrame = f.Number;
        info.IgnoreCollision = true;
    }

    static bool HasTarget(Frame f, Fix2 landing, byte index)
    {
        foreach (var hit in f.Physics.OverlapCircle(f, landing, ProbeRadius, uint.MaxValue))
            if (f.Get<JumpTarget>(hit.Entity) is var target && target != null && target->Fields.Index == index) return true;
        return false;
    }
}
