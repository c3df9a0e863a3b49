namespace Velmora.Sim;

/// <summary>Running tires, everything else rests.</summary>
public sealed unsafe partial class PlayerCharacterSystem
{
    static void HandleStamina(Frame f, PlayerCharacter* c)
    {
        if (!Utils.IsCurrentGameState(f, GameState.Running)) return;
        var type = c->Bot.IsBot ? c->Bot.BotData.BotInput.MovementType : c->Movement.MovementType;
        if (type != MovementType.Sprint) RegenerateStamina(f, c, type);
        else if (c->Movement.PositionDifference >= Fix.Ratio(1, 100)) ConsumeStamina(f, c); // pushing against a wall is free
        c->Stamina.IsLowStamina = c->Stamina.Stamina / c->Stats.BaseStamina * 100 <= c->Stats.LowStaminaPercent;
        if (Utils.RunsOut(f, ref c->Boost.StaminaBoostTimeLeft))
            f.Events.BoostToggle(c->EntityRef, c->Boost.StaminaBoostEntityRef, PickupType.Stamina, EnableBoost: false, DisplayMessage: false);
    }

    static void ConsumeStamina(Frame f, PlayerCharacter* c)
    {
        var usage = Utils.GetDynamicAnimalStatValue(f, c, c->Stats.StaminaUsage * f.DeltaTime * (c->Jump.IsJumping ? 2 : 1), reverse: true);
        if (Utils.IsStaminalessZombie(f, c)) return;
        if (c->Boost.StaminaBoostTimeLeft > Fix.Zero) usage /= c->Boost.StaminaBoostFactor;
        c->Stamina.Stamina = Fix.Max(0, c->Stamina.Stamina - Fix.Max(0, usage));
    }

    /// <summary>Not in Zombie Tag, where only grass gives strength.</summary>
    static void RegenerateStamina(Frame f, PlayerCharacter* c, MovementType type)
    {
        if (Utils.IsZombieTag(f)) return;
        Utils.PlayerRegenerateStamina(f, c, type switch
        {
            MovementType.Idle => Fix.One,
            MovementType.Sneak => c->Stats.SneakingStaminaRegenRate,
            MovementType.Walk => c->Stats.WalkingStaminaRegenRate,
            MovementType.Eating => c->Stats.EatingStaminaRegenRate,
            _ => Fix.Ratio(33, 100),
        });
    }

    /// <summary>What a prey has eaten makes it quicker for a while.</summary>
    static void HandlePreyAccelerationBoostUpdate(Frame f, PlayerCharacter* c)
    {
        var head = f.GetHeadCollider(c->Fields.HeadCollider);
        if (Utils.IsPrey(c) && head != null) Utils.RunsOut(f, ref head->Feeding.AccelerationBoost);
    }
}
