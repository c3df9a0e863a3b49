namespace Velmora.Sim;

/// <summary>What a bot keeps in mind. Every entry has its own cell in the bot's <see cref="BotMachine"/>, which starts at zero.</summary>
public static class BlackboardKeys
{
    // what it sees
    /// <summary>Squared, like all distances that bots compare.</summary>
    public static readonly BlackboardKey<Fix> PlayerSquareDistance = new(0);
    public static readonly BlackboardKey<bool> IsAnOpponentVisible = new(1);
    public static readonly BlackboardKey<bool> HasLostOpponent = new(2);
    public static readonly BlackboardKey<Fix2> LastVisibleOpponentPosition = new(3);
    public static readonly BlackboardKey<bool> HasReachedLastVisiblePosition = new(4);

    // searching
    public static readonly BlackboardKey<Fix2> LastSearchPointPosition = new(5);
    public static readonly BlackboardKey<Fix2> TargetSearchPointPosition = new(6);
    public static readonly BlackboardKey<bool> HasSelectedSearchPoint = new(7);
    public static readonly BlackboardKey<bool> HasReachedSearchPointPosition = new(8);
    public static readonly BlackboardKey<Fix> RandomSearchTimer = new(9);
    public static readonly BlackboardKey<Fix> CurrentSearchTime = new(10);
    public static readonly BlackboardKey<Fix> RandomRestTimer = new(11);

    // eating
    public static readonly BlackboardKey<bool> HasReachedTargetGrass = new(12);
    /// <summary>The patch it left last, plus 1, so that 0 names none.</summary>
    public static readonly BlackboardKey<int> LastGrassIndex = new(13);

    // running away
    public static readonly BlackboardKey<bool> IsRunningFromPredator = new(14);
    public static readonly BlackboardKey<bool> ContinuingEscape = new(15);
    public static readonly BlackboardKey<Fix2> EscapePointA = new(16);
    public static readonly BlackboardKey<Fix2> EscapePointB = new(17);
    public static readonly BlackboardKey<Fix2> LastEscapePosition = new(18);

    // picking up
    public static readonly BlackboardKey<bool> IsPickupVisible = new(19);
    public static readonly BlackboardKey<bool> HasCollectedTargetPickup = new(20);
    public static readonly BlackboardKey<BotState> PreviousBotState = new(21);
}
