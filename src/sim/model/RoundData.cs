using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Velmora.Sim;

/// <summary>The clocks of the round cycle, in seconds, and the food that the prey have to eat.</summary>
[StructLayout(LayoutKind.Sequential, Pack = 1), Record(83)]
public struct RoundData
{
    public Fix RoundDuration;
    public Fix CountdownTimer;
    public Fix RoundStartTimer;
    public Fix AfterRoundTimer;
    public Fix AfterRoundCleanupTimer;
    public Fix RoundEndCleanupTimer;
    public Fix RoundTimeLeft;
    public FoodTargets RoundFoodTarget;
    /// <summary>How many entries of <see cref="RoundFoodTarget"/> are in use.</summary>
    public byte FoodTargetCount;
    public byte CurrentFoodTarget;
    public Fix TotalFoodEaten;

    public const int RoundFoodTargetSize = 10;
}

[InlineArray(RoundData.RoundFoodTargetSize)] public struct FoodTargets { Fix first; }
