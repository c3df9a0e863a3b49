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
}
