namespace Velmora.Sim;

/// <summary>Pickups from their appearance to their end. When and where one appears is up to <see cref="GameSystem"/>.</summary>
public sealed unsafe partial class PickupSystem : MatchSystem, ISignalSpawnPickup, ISignalOnTriggerDynamicPickupPlayerCharacter
{
    public const int BaseSpeedBoostTime = 3, BaseStaminaBoostTime = 4;

    /// <summary>How long a pickup stays, in seconds, and what it is worth: both drawn from a range without its upper bound.</summary>
    readonly record struct Kind(string View, Fix LifespanLowerLimit, Fix LifespanUpperLimit, int ValueLowerLimit, int ValueUpperLimit);

    static Kind KindOf(PickupType type) => type switch
    {
        PickupType.Gold => new("Environment/Pickups/Gold", 6, 12, 2, 4),
        PickupType.Gem => new("Environment/Pickups/Gem", 4, 8, 1, 1),
        PickupType.Stamina => new("Environment/Pickups/Stamina", 5, 10, BaseStaminaBoostTime, BaseStaminaBoostTime),
        PickupType.Speed => new("Environment/Pickups/Speed", 5, 10, BaseSpeedBoostTime, BaseSpeedBoostTime),
        _ => new("", 0, 0, 0, 0),
    };

    public static string GetViewPath(PickupType type) => KindOf(type).View;

    // Taken or expired, a pickup stays for a last second, so that its view can end.
    static readonly Fix PickUpTimeBuffer = Fix.Ratio(33, 100), ExitAnimationLength = Fix.Ratio(3, 4), Afterlife = 1;

    public void SpawnPickup(Frame f, Fix2 Position, PickupType PickupType, Fix BodyRadius)
    {
        var pickup = f.CreatePickup();
        if (pickup == null) return;
        var kind = KindOf(PickupType);
        pickup->Transform.Position = Position;
        pickup->Body = new() { Enabled = true, IsTrigger = true, IsKinematic = true, Shape = Shape2D.Circle(BodyRadius) };
        pickup->View.Template = f.RefOf(kind.View);
        pickup->Fields = new()
        {
            PickupType = PickupType, BodyRadius = BodyRadius, PickUpTimeBuffer = PickUpTimeBuffer, ExitAnimationLength = ExitAnimationLength,
            Lifespan = PickUpTimeBuffer + f.Rng.Next(kind.LifespanLowerLimit, kind.LifespanUpperLimit),
            PickupValue = kind.ValueLowerLimit == kind.ValueUpperLimit ? kind.ValueLowerLimit : f.Rng.Next(kind.ValueLowerLimit, kind.ValueUpperLimit),
        };
        ref var manager = ref f.Global->PickupManager;
        manager.SpawnCount(PickupType)++;
        manager.LastPickupType = PickupType;
        manager.LastSpawnFrame = f.Number;
        manager.HasPickupAvailable = true;
        f.Events.PickupCreated(pickup->EntityRef);
    }

    public override void Update(Frame f)
    {
        foreach (var pickup in f.GetAllPickups()) Age(f, pickup);
    }

    static void Age(Frame f, Pickup* pickup)
    {
        ref var fields = ref pickup->Fields;
        if (fields.Lifespan <= Fix.Zero && !fields.IsDestroying) return;
        fields.Lifespan -= f.DeltaTime;
        if (fields.IsDestroying)
        {
            DestroyPickup(f, pickup);
            return;
        }
        if (!fields.CanPickUp)
        {
            fields.PickUpTimeBuffer -= f.DeltaTime;
            fields.CanPickUp = fields.PickUpTimeBuffer <= Fix.Zero;
            return;
        }
        if (fields.Lifespan <= fields.ExitAnimationLength && !fields.IsExiting)
        {
            fields.IsExiting = true;
            f.Events.PickupExitAnimation(pickup->EntityRef);
        }
        if (fields.Lifespan > Fix.Zero) return;
        fields.IsDestroying = fields.PickedUp = true;
        f.Global->PickupManager.HasPickupAvailable = false;
    }

    static void DestroyPickup(Frame f, Pickup* pickup)
    {
        if (pickup->Fields.Lifespan > -Afterlife) return;
        foreach (var c in f.GetAllPlayerCharacters()) if (c->Bot.IsBot) c->Bot.BotData.PickupTarget = default;
        f.Global->PickupManager.TargetSpawnFrame = 0;
        f.Destroy(pickup);
    }
}
