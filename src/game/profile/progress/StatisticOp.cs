namespace Velmora.Game.Profile.Progress;

/// <summary>How a statistic changes, in the words of the account service.</summary>
public sealed record StatisticOp(string Value)
{
    public static readonly StatisticOp
        Set = new("SET"), Reset = new("RESET"), Increment = new("INC"), Decrement = new("DEC"),
        IncrementLimit = new("INC_TO_LIMIT"), DecrementLimit = new("DEC_TO_LIMIT"), Max = new("MAX"), Min = new("MIN");

    public override string ToString() => Value;
}
