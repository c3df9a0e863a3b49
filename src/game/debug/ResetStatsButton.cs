using Velmora.Game.Backend;
using Velmora.Game.Backend.Cloud;
using Velmora.Game.Core.Dialogs;

namespace Velmora.Game.Debug;

/// <summary>Sets all statistics of the player's account back to nothing.</summary>
public sealed class ResetStatsButton : Component
{
    public Button Build() => new("RESET", () => BrainCloudManager.ResetStatsAndMilestones((_, code, _, _) => Tell(code)), Theme.Red) { this };

    static void Tell(ResponseCode code) => ToastPanel.Display($"RESET {code}", isPositive: code == ResponseCode.Successful);
}
