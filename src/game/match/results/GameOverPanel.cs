using Velmora.Game.Match.Bridge;
using Velmora.Game.Match.Controller;
using Velmora.Game.Match.Views.Characters;

namespace Velmora.Game.Match.Results;

/// <summary>The end of the match, and the way out of it.</summary>
public sealed class GameOverPanel : Component
{
    bool isLeaving;

    /// <summary>The result of a classic match.</summary>
    public void DisplayResultPanel(MatchInfo matchInfo, bool isWin, int team0Score, int team1Score) { }

    /// <summary>The standings of Zombie Tag, after each round and at the end.</summary>
    public void DisplayZombieTagResult(ZombieTagPlayer[] zombieTagPlayers, QuantumPlayer quantumPlayer, MatchInfo matchInfo, bool isWin, bool isGameOver) { }

    /// <summary>The other player of a match between two has left it for good.</summary>
    public void OpponentHasQuit(MatchInfo matchInfo) { }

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
