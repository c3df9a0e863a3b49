using Velmora.Game.Backend;
using Velmora.Game.Backend.Cloud;
using Velmora.Game.Core.Dialogs;
using Velmora.Game.Core.Sound;
using Velmora.Game.Profile.Deeds;

namespace Velmora.Game.Debug;

/// <summary>Adds to one of the player's statistics in the account.</summary>
public sealed class TestIncreaseStatsButton(UserStatistic statistic, int valueToIncrement) : Component
{
    public Button Build() => new(statistic.Value, Increase) { this };

    void Increase()
    {
        SoundManager.Instance?.PlayButtonClickSound(false);
        BrainCloudManager.ProcessUserStatistics($"{new UserStatisticOperation(statistic, StatisticOp.Increment, valueToIncrement)}", (_, code, _, _) => ToastPanel.Display($"INCREMENT: {code}", isPositive: code == ResponseCode.Successful));
    }
}
