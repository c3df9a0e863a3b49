using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Velmora.Sim;

/// <summary>The part of a frame that belongs to no entity.</summary>
[StructLayout(LayoutKind.Sequential, Pack = 1)]
public struct Globals
{
    public Inputs Inputs;
    public Rng RngSession;
    public AssetRef Map;
    public BitSet256 Systems;
    public Fix DeltaTime;
    /// <summary>A set bit marks a region of the navigation mesh that is switched off.</summary>
    public ulong NavMeshRegions;
    public GameData GameData;
    public RoundData RoundData;
    public PickupManager PickupManager;
    public AssetRef GameParams;
    /// <summary>What each seat has earned in the earlier rounds of Zombie Tag: animals live for one round only.</summary>
    public EarlierPoints EarlierPoints;
}

[InlineArray(Frame.Seats)] public struct EarlierPoints { int first; }
