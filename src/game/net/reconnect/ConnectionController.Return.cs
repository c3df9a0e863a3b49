using Velmora.Game.Core;
using Velmora.Game.Core.Analytics;
using Velmora.Game.Match.Bridge;
using Velmora.Game.Match.Controller;
using Velmora.Game.Net.Schema;
using Velmora.Lockstep;
using Velmora.Realtime;

namespace Velmora.Game.Net.Reconnect;

// The local player has lost the connection and finds back.
public sealed partial class ConnectionController
{
    const int secondsBeforeOptionalQuit = 10, reserve = 5, snapshotPatience = 30;

    bool isReconnecting, isReconnectingAndRejoining, isReconnectionCheckRunning;
    Routine? reconnectionCheckRoutine, snapshotRoutine;

    void IRealtimeCallbacks.OnConnectionFailed(Cause cause) => isReconnectingAndRejoining = isReconnecting = false;

    /// <summary>A match that is only just starting is brought back by its start.</summary>
    void IRealtimeCallbacks.OnDisconnected() { if (!GameController.isLocalDebug && !IsOver && !isLocalPlayerDisconnected && !PhotonTasks.hasGameStarted) LocalPlayerDisconnected(); }

    void LocalPlayerDisconnected()
    {
        isLocalPlayerDisconnected = true;
        snapshotRoutine?.Stop();
        Logger.FirebaseLog(QRVAnalytics.Event.LocalPlayerDisconnected);
        Panel.Deactivate(); // the own loss counts more than another player's
        Panel.ShowStatus(isWaitingForOpponent: false, Joystick);
        SetVerifiedFrame();
        reconnectionCheckRoutine?.Stop();
        StartReconnectionCheckRoutine(isWaitingForOtherPlayer: false);
        if (IsAlone) SaveSinglePlayerGame();
        MatchRunner.Instance?.Shutdown();
    }

    /// <summary>Keeps the match as it was last certain: if everybody has lost it, it goes on from here.</summary>
    void SetVerifiedFrame()
    {
        if (MatchRunner.Game is not { } game) return;
        var seen = snapshots.LastSeen = Savegame.Of(game);
        (Match.verifiedFrameNumber, Match.verifiedFrame) = (seen.Tick, seen.Frame);
    }

    public void StartReconnectionCheckRoutine(bool isWaitingForOtherPlayer) => reconnectionCheckRoutine = Run(() => ReconnectionCheck(isWaitingForOtherPlayer));

    async Routine ReconnectionCheck(bool isWaitingForOtherPlayer)
    {
        bool isSettled = false;
        isReconnectionCheckRunning = true;
        try
        {
            for (int seconds = 0; seconds < Match.playerTTL / 1000 - reserve; seconds++)
            {
                if (IsOver) { isSettled = true; break; }
                if (isWaitingForOtherPlayer && !areAllPlayersDisconnected)
                {
                    isSettled = areAllPlayersActive || hasBotTakenOver;
                    if (isSettled) { Panel.Reconnected(Joystick); break; }
                }
                else if (TryToReturn(ref isSettled)) break;
                if (isWaitingForOtherPlayer && seconds >= secondsBeforeOptionalQuit && !Panel.isOptionalQuit) Panel.SetOptionalQuit();
                await Wait.RealSeconds(1);
            }
            if (!isSettled) Panel.SetFailedToReconnect();
        }
        finally { isReconnectionCheckRunning = false; }
    }

    /// <summary>True when there is nothing more to try.</summary>
    bool TryToReturn(ref bool isSettled)
    {
        if (Client.IsReady)
        {
            isSettled = Client.Room is not null;
            if (!isSettled && !isReconnecting && !isReconnectingAndRejoining) AttemptRejoinRoom();
            return true;
        }
        if (!PhotonUtils.IsDisconnectedOrDisconnecting() || !NetworkUtils.IsConnectedToNetwork() || isReconnectingAndRejoining) return false;
        isReconnectingAndRejoining = Client.ReconnectAndRejoin();
        if (!isReconnectingAndRejoining && !isReconnecting) isReconnecting = Client.Reconnect();
        return false;
    }

    void AttemptRejoinRoom() => Client.RejoinRoom(Match.roomName);

    void IRealtimeCallbacks.OnJoinedRoom()
    {
        if (!isLocalPlayerDisconnected) return;
        isLocalPlayerDisconnected = isReconnecting = isReconnectingAndRejoining = false;
        reconnectionCheckRoutine?.Stop();
        snapshotRoutine?.Stop();
        snapshotRoutine = Run(GetMatchBack);
    }

    /// <summary>Back in the room, the match comes from somebody who still plays it, or from this machine if nobody else did.</summary>
    async Routine GetMatchBack()
    {
        for (int i = 0; i < snapshotPatience; i++)
        {
            if (i == 0 || snapshots is { LoadDone: false, AskedActor: { } asked } && Client.Room?.Find(asked) is null or { IsInactive: true }) AskForMatch();
            await Wait.RealSeconds(1);
            if (MatchRunner.Game is not null) return;
        }
        Panel.SetFailedToReconnect();
    }

    void AskForMatch()
    {
        if (IsAlone) ResetSinglePlayerGame();
        else ClientSnapshotHelper.Instance!.SnapshotJoinRoom();
        Panel.SetWaitingForOpponent(Joystick);
    }
}
