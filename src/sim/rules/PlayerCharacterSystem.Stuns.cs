namespace Velmora.Sim;

/// <summary>Running into things, and getting up again.</summary>
public sealed unsafe partial class PlayerCharacterSystem
{
    static readonly Fix StaminaLostByStun = 50, ZombieStunTime = 2;

    static void PlayerCollidedWithObstacle(Frame f, PlayerCharacter* c, in Hit hit)
    {
        if (c->Body.Velocity.Length <= FastSpeed || c->Fields.VelMagGT7Time < Fix.One) c->Fields.VelMagGT7Time = 0;
        else StunPlayer(f, c, Utils.IsZombieTag(f) && Utils.IsZombie(c) ? ZombieStunTime : c->Stats.StunTime, hit.Entity);
    }

    /// <param name="obstacle">None for a wall or another character.</param>
    static void StunPlayer(Frame f, PlayerCharacter* c, Fix stunTime, EntityRef obstacle)
    {
        if (obstacle != default) f.Events.CharacterRanIntoObstacle(c->EntityRef, obstacle);
        else f.Events.CharacterRanIntoStatic(c->EntityRef);
        c->Movement.Speed = Fix.Min(Utils.GetDynamicAnimalStatValue(f, c, c->Stats.MinimumSpeed), Utils.GetDynamicAnimalStatValue(f, c, c->Stats.MaximumSpeed));
        c->Movement.ReserveSpeed = 0;
        c->Body.Velocity = default;
        if (!Utils.IsZombie(c)) c->Stamina.Stamina = Fix.Max(0, c->Stamina.Stamina - StaminaLostByStun);
        c->Fields.StunTime = stunTime;
        c->Fields.VelMagGT7Time = 0;
        c->Animation.StunTriggerFrame = f.Number;
        CharacterBrake(f, c, 2);
    }

    static void HandleStunTimeUpdate(Frame f, PlayerCharacter* c)
    {
        if (c->Fields.StunTime <= Fix.Zero && !c->Fields.IsCaught) return;
        c->Fields.StunTime -= f.DeltaTime;
        if (c->Fields.StunTime <= Fix.Zero) SetPreyRescued(f, c, c);
        else Utils.StopMoving(f, c);
    }

    static void HandleInvulTimeUpdate(Frame f, PlayerCharacter* c)
    {
        if (!Utils.RunsOut(f, ref c->Fields.InvulTime)) return;
        c->Fields.InvulTime = 0;
        f.Events.CharacterIFrame(c->EntityRef, IsInvulnerable: false, InvulTime: 0);
    }
}
