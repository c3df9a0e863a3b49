using Velmora.Game.Backend;
using Velmora.Game.Core;
using Velmora.Game.Core.Analytics;

namespace Velmora.Game.Net;

// Back in the lobby: a search goes on, ends, or gives way to something else.
public sealed partial class PhotonTasks
{
    const int mostRejoins = 2;

    void IRealtimeCallbacks.OnJoinedLobby()
    {
        if (IsInMatch || hasGameStarted) return;
        if (shouldRejoinAfterWaiting && isQuickMatchMode) GoOnSearching();
        else if (isLeavingToRestartMatchmaking) SearchAgain();
        else if (isLeavingForCustomGame)
        {
            isLeavingForCustomGame = false;
            LeftRandomRoom(true);
            _photonRoomStateListener?.GUIOnMatchmakingDismissed(false);
        }
        else MeetForRematch();
    }

    /// <summary>Nobody came in time. A second room gets a chance; after that bots have to do, but never in ranked matches.</summary>
    void GoOnSearching()
    {
        if (++rejoinAttempts < mostRejoins)
        {
            if (isWaitingForOpponent) SearchAgain();
            return;
        }
        rejoinAttempts = 0;
        if (currentMatchmaker is { isRanked: false }) { StartGameAgainstBot(); return; }
        ResetFlags();
        _photonRoomStateListener?.GUIOnMatchmakingDismissed(true);
        Logger.CrashlyticsLog($"{MatchmakingLogEvent.StopMatchmaking}", CrashlyticsSeverity.Info);
    }

    void SearchAgain()
    {
        isLeavingToRestartMatchmaking = false;
        _photonRoomStateListener?.GUIOnMatchmakingTakingTooLong("Taking too long? Invite a friend instead!");
        JoinRandomRoom(currentMatchmaker!);
    }

    /// <summary>Leaves the room to look for another one.</summary>
    public void RestartMatchmaking()
    {
        UpdateRoomCount();
        rejoinAttempts = 0;
        isLeavingToRestartMatchmaking = true;
        waiting?.Stop();
        LeaveRoom();
    }

    /// <summary>The player does not want to wait any longer.</summary>
    public void DismissButtonClicked(bool leaveRoom)
    {
        if (leaveRoom)
        {
            shouldRejoinAfterWaiting = false;
            LeaveRoom();
        }
        else LeftRandomRoom(false);
        StopSearching();
    }

    void LeftRandomRoom(bool hasLeftForCustomGame)
    {
        ResetFlags();
        _photonRoomStateListener?.GUIOnPhotonLeftRandomRoom(hasLeftForCustomGame);
    }

    void StopSearching()
    {
        joining?.Stop();
        joiningWhenConnected?.Stop();
        waiting?.Stop();
    }

    void ResetFlags()
    {
        (quickMatchAttempts, rejoinAttempts, rankedMatchAttempts) = (0, 0, 0);
        hasGameStarted = isGameAgainstBot = false;
        shouldRejoinAfterWaiting = isQuickMatchMode = isFindingRandomRoom = isWaitingForOpponent = isLeavingToRestartMatchmaking = isCreatingRoomForBot = false;
        hasFailedPhotonConnection = isReconnectingFromBackground = shouldReconnectFromBackground = isSwitchingRegionFromInvite = false;
        App.Preferences.Set(GSKeys.ReconnectingFromBackgroundKey(), 0);
        StopSearching();
        refreshing?.Stop();
        starting?.Stop();
    }
}
