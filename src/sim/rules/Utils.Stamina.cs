namespace Velmora.Sim;

public static unsafe partial class Utils
{
    public static void PlayerRegenerateStamina(Frame f, PlayerCharacter* character, Fix rate)
    {
        if (IsZombieTag(f) && IsZombie(character)) return;
        var gain = GetDynamicAnimalStatValue(f, character, rate * character->Stamina.RegenPerSecond * f.DeltaTime);
        var factor = character->Boost.StaminaBoostFactor;
        if (character->Boost.StaminaBoostTimeLeft > Fix.Zero) gain = factor >= Fix.One ? gain * factor : gain + gain * factor;
        character->Stamina.Stamina = Fix.Min(FullStamina(f, character), character->Stamina.Stamina + gain);
    }

    static Fix FullStamina(Frame f, PlayerCharacter* character) => GetDynamicAnimalStatValue(f, character, character->Stats.BaseStamina);

    public static bool IsStaminalessZombie(Frame f, PlayerCharacter* character) => IsZombieTag(f) && IsZombie(character) && !f.GameParams.ZT_ZombiesUseStamina;
    public static bool HasStamina(Frame f, PlayerCharacter* character) => IsStaminalessZombie(f, character) || character->Stamina.Stamina > Fix.Zero;
    public static bool IsStaminaFull(Frame f, PlayerCharacter* character) =>
        IsStaminalessZombie(f, character) || character->Stamina.Stamina >= FullStamina(f, character);

    /// <summary>Rested to a share drawn between three quarters and all.</summary>
    public static bool HasStaminaRefilled(Frame f, PlayerCharacter* character) =>
        IsStaminalessZombie(f, character) || HasStaminaRefilled(f, character, f.Rng.Next(Fix.Ratio(3, 4), 1));

    /// <param name="share">Of the full stamina; above 1 a percentage.</param>
    public static bool HasStaminaRefilled(Frame f, PlayerCharacter* character, Fix share) => IsStaminalessZombie(f, character)
        || character->Stamina.Stamina >= GetDynamicAnimalStatValue(f, character, (share <= Fix.One ? share : share / 100) * character->Stats.BaseStamina);

    /// <summary>A tired animal has slowed down as far as it does.</summary>
    public static bool AtMinimumSpeed(Frame f, PlayerCharacter* character) =>
        character->Movement.Speed <= GetDynamicAnimalStatValue(f, character, character->Stats.MinimumSpeed);

    public static bool HasAccelerationBoost(Frame f, PlayerCharacter* character)
    {
        var head = f.GetHeadCollider(character->Fields.HeadCollider);
        return head != null && head->Feeding.AccelerationBoost > Fix.Zero;
    }
}
