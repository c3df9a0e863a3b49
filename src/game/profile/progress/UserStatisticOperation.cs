using System.Globalization;

namespace Velmora.Game.Profile.Progress;

/// <summary>One change of a statistic. Written it is what the account service reads: {"grassEaten":"INC#3"}.</summary>
public sealed record UserStatisticOperation(UserStatistic StatisticKey, StatisticOp Operation, float Value, float LimitValue = 0)
{
    /// <summary>Changes of the same kind become one.</summary>
    public string GetDictionaryString() => $"{StatisticKey}-{Operation}";

    /// <summary>This change and then a later one of the same kind.</summary>
    public UserStatisticOperation Then(UserStatisticOperation later) => later with
    {
        Value = Operation.Value switch { "INC" or "DEC" or "INC_TO_LIMIT" or "DEC_TO_LIMIT" => Value + later.Value, "SET" => later.Value, _ => Value },
    };

    public override string ToString() => ToString(solo: true);

    /// <param name="solo">Stands alone and not among others.</param>
    public string ToString(bool solo) => solo ? $"{{{Entry}}}" : Entry;

    public static string GetOperationArrayString(IEnumerable<UserStatisticOperation> operations) => $"{{{string.Join(", ", operations.Select(o => o.Entry))}}}";

    string Entry => string.Create(CultureInfo.InvariantCulture, $"\"{StatisticKey}\":\"{Operation}{Operation.Value switch
    {
        "RESET" => "",
        "INC_TO_LIMIT" or "DEC_TO_LIMIT" => string.Create(CultureInfo.InvariantCulture, $"#{Value}#{LimitValue}"),
        _ => string.Create(CultureInfo.InvariantCulture, $"#{Value}"),
    }}\"");
}
