using Velmora.Game.Core;
using Velmora.Game.Core.Analytics;
using Velmora.Game.Core.Dialogs;
using Velmora.Game.Menu;
using Velmora.Game.Net.Schema;
using Velmora.Game.Profile;
using Velmora.Game.Social;
using Velmora.Realtime;
using Velmora.Sim;

namespace Velmora.Game.Net;

// Entering and leaving rooms.
public sealed partial class PhotonTasks
{
    bool isLeavingToRestartMatchmaking;

    /// <summary>The player is on the way to a custom game.</summary>
    public bool isLeavingForCustomGame { get; set; }

    void IRealtimeCallbacks.OnJoinedRoom()
    {
        if (IsInMatch || Client.Room is not { } room) return;
        if (hasGameStarted) { TellReadiness(); return; } // back in the middle of a start: what was said meanwhile, nobody has heard
        bool isParty = room.Properties.GetValueOrDefault(RoomKeys.IsPartyRoomKey) is true, isCustom = room.Properties.GetValueOrDefault(RoomKeys.IsCustomGameKey) is true;
        if (isCustom && !isParty && currentMatchmaker is not { isRematch: true }) EnterCustomGame(room);
        else if (isParty && !isCustom) EnterByCode(room);
        else if (!isParty && !PlayerInfo.Instance!.InPartyAndRoom) EnterForMatch(room);
    }

    static void EnterCustomGame(Room room)
    {
        var profile = PlayerInfo.Instance!;
        profile.InPartyFlagOnly = profile.isCreatingOrJoiningParty = false;
        if (ScreenUtils.IsCurrentScreen(GameScreen.CustomGame)) return;
        EnterByCode(room);
        ScreenUtils.transition.Invoke(Transition.CodeJoinToCustomGame);
    }

    static void EnterByCode(Room room)
    {
        if (PlayerInfo.Instance is { RoomCode.Length: > 0 } profile) profile.RoomCode = room.Name;
        ChallengeManager.Instance._HasAcceptedMatchInvite = true;
    }

    void EnterForMatch(Room room)
    {
        Client.SetPlayerProperties(Client.LocalPlayer, new Table(PhotonUtils.InitializeLocalPlayerProperties()) { [PlayerKeys.IsReadyToStartKey] = isCreatingRoomForBot });
        UpdateRoomCount();
        if (isCreatingRoomForBot)
        {
            isCreatingRoomForBot = false;
            ContinueMatchAgainstBot();
            return;
        }
        if (!isFindingRandomRoom && currentMatchmaker is not { isRematch: true } && room.Properties.GetValueOrDefault(RoomKeys.IsRandomKey) is true)
        {
            LeaveRoom(); // the player has changed his mind while the answer was under way
            return;
        }
        if (currentMatchmaker is { } wish) room.MaxPlayers = wish.targetPlayers;
        if (isFindingRandomRoom) Logger.FirebaseLog(QRVAnalytics.Event.JoinedRandomRoom);
        else if (currentMatchmaker is not { isRematch: true })
        {
            if (ChallengeManager.Instance._HasAcceptedMatchInvite) _photonRoomStateListener?.GUIOnPhotonJoinCustomGameSuccess();
            return;
        }
        isFindingRandomRoom = false;
        if (!IsPhotonRoomFull()) { WaitForOpponents(); return; }
        StopWaiting();
        if (currentMatchmaker!.gameMode == GameMode.SoloClassic && GetOpponentDetails() is { } opponent) _photonRoomStateListener?.GUIOnPhotonShouldStartMatch(opponent);
        CheckForGameStart();
    }

    /// <summary>Whoever was in the room before.</summary>
    static RuntimePlayer? GetOpponentDetails() => Client.Room!.Players.FirstOrDefault(p => !p.IsLocal) is { } other ? Describe(other) : null;

    /// <summary>What a card shows of a player.</summary>
    static RuntimePlayer Describe(Player player) => PhotonUtils.GetRuntimePlayerFromProperties(player.Properties, "");

    void IRealtimeCallbacks.OnPlayerEntered(Player player)
    {
        UpdateRoomCount();
        if (IsInMatch || !isQuickMatchMode && currentMatchmaker is not { isRematch: true }) return;
        MakeRoomForPeople();
        if (currentMatchmaker!.gameMode == GameMode.SoloClassic) _photonRoomStateListener?.GUIOnOtherPlayerJoinedRoom(Describe(player));
        if (!IsPhotonRoomFull()) return;
        isFindingRandomRoom = false;
        CheckForGameStart();
    }

    void IRealtimeCallbacks.OnPlayerLeft(Player player) => UpdateRoomCount();

    void IRealtimeCallbacks.OnJoinRoomFailed(Refusal reason, string message)
    {
        if (IsInMatch || hasGameStarted) return; // they try again themselves
        if (currentMatchmaker is { isRematch: true, rematchInfo: { } again }) { JoinRematchRoomLater(again); return; }
        LoadingPanel.Display(false);
        if (ScreenUtils.IsCurrentScreen(GameScreen.PartyJoin)) ErrorDialog_V2.ShowMessage("Failed to join room. Check the room code or region and try again.");
        else _photonRoomStateListener?.GUIOnPhotonJoinRoomFailed("Failed to join room");
    }

    /// <summary>For good, not to come back.</summary>
    public void LeaveRoom(bool isLeavingForCustomGame = false)
    {
        this.isLeavingForCustomGame = isLeavingForCustomGame;
        Note(MatchmakingLogEvent.LeaveRoom, details: new Dictionary<string, string> { ["isLeaveForCustomGame"] = $"{isLeavingForCustomGame}" });
        if (isLeavingForCustomGame)
        {
            isQuickMatchMode = isFindingRandomRoom = isWaitingForOpponent = false;
            if (Client.Room is null) { LeftRandomRoom(true); return; }
        }
        if (Client.Room is { } room) room.EmptyTimeToLive = 0;
        Client.LeaveRoom();
    }

    void IRealtimeCallbacks.OnLeftRoom()
    {
        if (ChallengeManager.Instance._HasAcceptedMatchInvite) ChallengeManager.Instance.Reset();
        else if (isQuickMatchMode && !shouldRejoinAfterWaiting) LeftRandomRoom(false);
        if (PlayerInfo.Instance is { RoomCode.Length: > 0 } profile) profile.RoomCode = "";
    }
}
