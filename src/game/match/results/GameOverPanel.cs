using Velmora.Game.Match.Bridge;
using Velmora.Game.Match.Controller;

namespace Velmora.Game.Match.Results;

/// <summary>The end of the match, and the way out of it.</summary>
public sealed class GameOverPanel : Component
{
    bool isLeaving;

    public void ExitButtonClicked() => StartOnLeaveRoutine(isGameCanceled: false);

    /// <summary>Leaves without telling the other players. Once is enough: several alarms may ring for one match.</summary>
    public void StartOnLeaveRoutine(bool isGameCanceled)
    {
        if (isLeaving) return;
        isLeaving = true;
        MatchRunner.Instance?.Shutdown();
        if (GameController.isLocalDebug) App.Scenes.Load("MainMenu");
    }
}
