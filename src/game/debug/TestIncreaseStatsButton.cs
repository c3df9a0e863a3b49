using Velmora.Game.Backend;
using Velmora.Game.Backend.Cloud;
using Velmora.Game.Core.Dialogs;
using Velmora.Game.Core.Sound;
using Velmora.Game.Profile.Progress;
using Velmora.Game.Profile;

namespace Velmora.Game.Debug;

/// <summary>Adds to one of the player's statistics in the account, and tells what it was when the account last sent them.</summary>
public sealed class TestIncreaseStatsButton(UserStatistic statistic, int valueToIncrement) : Component
{
    public Button Build() => new(statistic.Value, Increase) { this };

    void Increase()
    {
        SoundManager.Instance?.PlayButtonClickSound(false);
        BrainCloudManager.ProcessUserStatistics($"{new UserStatisticOperation(statistic, StatisticOp.Increment, valueToIncrement)}",
            (_, code, _, _) => ToastPanel.Display($"INCREMENT: {code} (was {PlayerInfo.Instance?.RawStatistics.GetValueOrDefault(statistic.Value)})",
                isPositive: code == ResponseCode.Successful));
    }
}
