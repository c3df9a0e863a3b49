using Velmora.Game.Core;
using Velmora.Game.Core.Analytics;
using Velmora.Game.Match.Bridge;
using Velmora.Game.Match.Controller;
using Velmora.Game.Net.Schema;
using Velmora.Game.Profile;
using Velmora.Sim;

namespace Velmora.Game.Net.Reconnect;

// Other players who are lost, back, or gone for good.
public sealed partial class ConnectionController
{
    /// <summary>Actor numbers of those who have quit.</summary>
    readonly HashSet<int> quitters = [];

    void OnPlayerNotConnected(EventPlayerNotConnected e)
    {
        ReplaceQuitters();
        if (shouldIgnoreDisconnection || IsOver) return;
        Panel.ShowStatus(isWaitingForOpponent: true, Joystick);
        areAllPlayersActive = false;
        if (!isReconnectionCheckRunning) StartReconnectionCheckRoutine(isWaitingForOtherPlayer: true); // a lost player must not hold the others for ever
    }

    void OnBotHasTakenOver(EventBotHasTakenOver e)
    {
        if (!IsCustomGameOrRankedGame)
        {
            hasBotTakenOver = true;
            RaiseStartBotCommand();
        }
        else if (PhotonUtils.IsCustomGame()) Panel.OpponentLeftGame(Joystick);
    }

    void OnGameResumed(EventGameResumedFromCommand e) => Panel.Hide(Joystick);

    static bool IsCustomGameOrRankedGame => PhotonUtils.IsCustomGame() || PhotonUtils.IsRankedMatch();

    void RaiseStartBotCommand()
    {
        Logger.FirebaseLog(QRVAnalytics.Event.ReplacedDisconnectedPlayerWithBot);
        QuantumHelpers.SendQuantumCommand<StartBotCommand>(isLocalPlayerCommand: true);
        Panel.Hide(Joystick);
    }

    void CheckIfPlayersAreActive()
    {
        if (!GameController.isInitialized || hasBotTakenOver && !GameController.shouldCheckConnectivity || IsAlone || IsOver) return;
        int count = PhotonUtils.GetRoomBotCount() + Client.Room!.Players.Count(p => !p.IsInactive);
        areAllPlayersActive = count == PhotonUtils.GetRoomTargetPlayers(null);
        if (!GameController.shouldCheckConnectivity || Client.LocalPlayer.Properties.GetValueOrDefault(RoomKeys.IsRoomFull) is not true) return;
        if (count == 0) AllPlayersDisconnected();
        else if (count < MultiplayerSetting.Instance!.maxPlayers) SomePlayerIsInactive();
    }

    void AllPlayersDisconnected()
    {
        areAllPlayersDisconnected = true;
        Logger.FirebaseLog(QRVAnalytics.Event.AllPlayersDisconnected);
    }

    void SomePlayerIsInactive()
    {
        if (Client.LocalPlayer.IsInactive) return;
        areAllPlayersActive = false;
        if (isReconnectionCheckRunning) return;
        StartReconnectionCheckRoutine(isWaitingForOtherPlayer: true);
        if (!IsOver && !shouldIgnoreDisconnection) Panel.ShowStatus(isWaitingForOpponent: true, Joystick);
    }

    void IRealtimeCallbacks.OnEvent(byte code, object? content, int sender)
    {
        if (!Client.IsReady) return;
        switch (code)
        {
            case KWEvents.PlayerLeftGameEvent when content is int actor && actor == sender: HandleLeftGameEvent(actor); break;
            case KWEvents.PlayerSendFrameEvent when content is Dictionary<byte, object?> frame: HandleSendFrameEvent(frame); break;
            case KWEvents.PlayerResumedQuantum: HandleResumeQuantumEvent(); break;
            case KWEvents.PlayerLeftPartyEvent when content is object?[] list && list is [int leaver, ..] && leaver == Client.LocalPlayer.Number: HandleLeftPartyEvent(); break;
            case KWEvents.RestartFromSnapshotEvent: HandleRestartFromSnapshotEvent(sender); break;
        }
    }

    void HandleLeftGameEvent(int actor)
    {
        if (IsOver) return;
        if (Client.Room is { } room) room.EmptyTimeToLive = 0;
        if (!IsCustomGameOrRankedGame)
        {
            shouldIgnoreDisconnection = true;
            quitters.Add(actor);
            ReplaceQuitters();
            return;
        }
        if (PhotonUtils.GetGameModeFromPropertiesOrRoom(null) != GameMode.SoloClassic || actor == Client.LocalPlayer.Number) return;
        shouldIgnoreDisconnection = true;
        GameController.currentGameState = GameState.EndOfGame;
        gameController.matchGUI.OnOpponentQuit(Match, hasOpponentQuit: true);
        Panel.OpponentLeftGame(Joystick);
    }

    /// <summary>A bot may only take over while the match stands still for the quitter, and that is after the news of his leaving: so it is told again.</summary>
    void ReplaceQuitters()
    {
        if (quitters.Count == 0 || QuantumHelpers.GetCurrentFrame() is not { } frame || QuantumHelpers.GetQuantumGameState() != GameState.WaitForReconnect) return;
        int own = SlotOf(frame, Client.LocalPlayer.Number);
        foreach (int quitter in quitters) if (SlotOf(frame, quitter) is >= 0 and var slot) QuantumHelpers.SendBotTakeoverCommand(own, slot);
    }

    static int SlotOf(Frame frame, int actor)
    {
        for (int slot = 0; slot < frame.PlayerCount; slot++) if (frame.PlayerToActorId(slot) == actor) return slot;
        return -1;
    }

    void HandleResumeQuantumEvent()
    {
        QuantumHelpers.SendQuantumCommand<ResumeGameCommand>(isLocalPlayerCommand: true);
        didRestartQuantumRunner = false;
        Panel.Hide(Joystick);
    }

    static void HandleLeftPartyEvent()
    {
        PhotonUtils.SetPlayerPartyName("");
        if (PlayerInfo.Instance is { } player) player.InPartyFlagOnly = false;
    }
}
