using System.Diagnostics.CodeAnalysis;
using System.Runtime.InteropServices;

namespace Velmora.Sim;

/// <summary>The pickup schedule's memory. The counts run through the whole match and steer the chances.</summary>
[StructLayout(LayoutKind.Sequential, Pack = 1), Record(97)]
public struct PickupManager
{
    public PickupType LastPickupType;
    public int LastSpawnFrame;
    /// <summary>The tick of the next pickup; 0 while none is planned.</summary>
    public int TargetSpawnFrame;
    public byte LastSpawnPositionIndex;
    public byte GemSpawnCount, GemCollectedCount;
    public byte GoldSpawnCount, GoldCollectedCount;
    public byte SpeedSpawnCount, SpeedCollectedCount;
    public byte StaminaSpawnCount, StaminaCollectedCount;
    public bool HasPickupAvailable;

    [UnscopedRef]
    public ref byte SpawnCount(PickupType type)
    {
        switch (type)
        {
            case PickupType.Gem: return ref GemSpawnCount;
            case PickupType.Gold: return ref GoldSpawnCount;
            case PickupType.Speed: return ref SpeedSpawnCount;
            default: return ref StaminaSpawnCount;
        }
    }

    [UnscopedRef]
    public ref byte CollectedCount(PickupType type)
    {
        switch (type)
        {
            case PickupType.Gem: return ref GemCollectedCount;
            case PickupType.Gold: return ref GoldCollectedCount;
            case PickupType.Speed: return ref SpeedCollectedCount;
            default: return ref StaminaCollectedCount;
        }
    }
}
