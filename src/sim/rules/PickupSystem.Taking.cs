namespace Velmora.Sim;

/// <summary>What a pickup does for the character that touches it.</summary>
public sealed unsafe partial class PickupSystem
{
    public void OnTriggerDynamicPickupPlayerCharacter(Frame f, Pickup* pickup, PlayerCharacter* character, ref DynamicCollisionInfo info)
    {
        ref var fields = ref pickup->Fields;
        if (fields.PickedUp || !fields.CanPickUp) return;
        if (character->Bot.IsBot && f.GetPickup(character->Bot.BotData.PickupTarget) == pickup)
            BlackboardKeys.HasCollectedTargetPickup.In(ref character->Machine) = true;

        if (fields.PickupType is PickupType.Gold or PickupType.Gem)
            f.Events.CurrencyPickedUp(character->EntityRef, pickup->EntityRef, fields.PickupType, fields.PickupValue);
        else Boost(f, pickup, character);
        f.Global->PickupManager.CollectedCount(fields.PickupType)++;
        fields.CanPickUp = false;
        fields.PickedUp = fields.IsDestroying = true;
        fields.PickedUpFrame = f.Number;
        fields.Lifespan = 0;
    }

    /// <summary>Prey get more out of it, and sometimes twice as much.</summary>
    static void Boost(Frame f, Pickup* pickup, PlayerCharacter* character)
    {
        bool isPrey = Utils.IsPrey(character);
        int luck = isPrey ? f.Rng.Next(1, 3) : 1;
        ref var boost = ref character->Boost;
        ref var stats = ref character->Stats;
        if (pickup->Fields.PickupType == PickupType.Stamina)
        {
            var share = isPrey ? Fix.Half : Fix.Ratio(1, 5) * 2;
            character->Stamina.Stamina = Fix.Clamp(character->Stamina.Stamina + share * stats.BaseStamina, 0, stats.BaseStamina);
            boost.StaminaBoostEntityRef = pickup->EntityRef;
            boost.StaminaBoostFactor = pickup->Fields.PickupValue * luck;
            boost.StaminaBoostTimeLeft = BaseStaminaBoostTime * luck;
        }
        else
        {
            character->Movement.Speed = isPrey ? stats.MaximumSpeed : Fix.Clamp(character->Movement.Speed + 3, 0, stats.MaximumSpeed);
            boost.SpeedBoostEntityRef = pickup->EntityRef;
            boost.SpeedBoostFactor = pickup->Fields.PickupValue * luck;
            boost.SpeedBoostTimeLeft = BaseSpeedBoostTime * luck;
        }
        f.Events.BoostToggle(character->EntityRef, pickup->EntityRef, pickup->Fields.PickupType, EnableBoost: true, DisplayMessage: true);
    }
}
