namespace Velmora.Sim;

/// <summary>When and where the next pickup appears.</summary>
public sealed unsafe partial class GameSystem
{
    public const int TargetFPS = 30;

    static void PickupManagerUpdate(Frame f)
    {
        ref var pickups = ref f.Global->PickupManager;
        if (pickups.TargetSpawnFrame == 0) pickups.TargetSpawnFrame = DrawSpawnFrame(f);
        if (f.Number != pickups.TargetSpawnFrame) return;
        if (f.MapData?.PickupSpawnPoints is not { Length: > 0 } points) return;

        int index = f.Rng.Next(0, points.Length);
        for (int redraws = 0; redraws < 10 && index == pickups.LastSpawnPositionIndex && CheckIfPlayerExistsInRadius(f, points[index].Position, 5); redraws++)
            index = f.Rng.Next(0, points.Length);

        if (DrawPickupType(f) is { } type)
        {
            f.Signals.SpawnPickup(points[index].Position, type, points[index].BodyRadius);
            pickups.LastSpawnPositionIndex = (byte)index;
        }
        else pickups.TargetSpawnFrame = DrawSpawnFrame(f);
    }

    static int DrawSpawnFrame(Frame f) => f.Number + TargetFPS * f.Rng.Next(3, 5);

    /// <summary>Rolls for one kind after the other; never the same kind twice in a row.</summary>
    static PickupType? DrawPickupType(Frame f)
    {
        ref var pickups = ref f.Global->PickupManager;
        if (pickups.GemCollectedCount <= 2 && Draw(ref pickups, PickupType.Gem, 15 - 2 * pickups.GemSpawnCount)) return PickupType.Gem;
        if (Draw(ref pickups, PickupType.Gold, 30 - 2 * pickups.GoldCollectedCount)) return PickupType.Gold;
        if (Draw(ref pickups, PickupType.Stamina, 40 - 2 * pickups.StaminaCollectedCount)) return PickupType.Stamina;
        if (Draw(ref pickups, PickupType.Speed, 40 - 2 * pickups.SpeedSpawnCount)) return PickupType.Speed;
        return null;

        bool Draw(ref PickupManager pickups, PickupType type, int chance) => Utils.RNGRoll(f, chance) && type != pickups.LastPickupType;
    }

    static bool CheckIfPlayerExistsInRadius(Frame f, Fix2 OriginPoint, Fix CheckRadius)
    {
        foreach (var c in f.GetAllPlayerCharacters())
            if (Utils.IsPointWithinSqrDistance(c->Transform.Position, OriginPoint, CheckRadius)) return true;
        return false;
    }
}
