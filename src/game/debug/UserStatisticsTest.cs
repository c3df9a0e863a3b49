using Velmora.Game.Core.Journal;
using Velmora.Game.Profile.Progress;

namespace Velmora.Game.Debug;

/// <summary>Writes into the log what the account would be sent for some changes of statistics.</summary>
public sealed class UserStatisticsTest(params UserStatisticOperation[] grammars) : Component
{
    public Button Build() => new("LOG TEXT", Test, Theme.Quiet) { this };

    public void Test()
    {
        if (grammars.Length > 0) Logger.Log($"Result: {(grammars is [var only] ? only.ToString() : UserStatisticOperation.GetOperationArrayString(grammars))}");
    }
}
