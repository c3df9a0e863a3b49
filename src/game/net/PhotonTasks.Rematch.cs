using Velmora.Game.Net.Schema;
using Velmora.Game.Profile;
using Velmora.Realtime;
using Velmora.Sim;

namespace Velmora.Game.Net;

// The players of a finished match meet again: its master makes the room, the others follow.
public sealed partial class PhotonTasks
{
    const int rematchPatience = 20; // seconds
    const float betweenTries = 0.25f;

    bool isCreatingRoomForRematch, isJoiningRoomForRematch;
    Routine? meeting;

    public void CreateRoomForRematch(RematchInfo rematchInfo)
    {
        isCreatingRoomForRematch = true;
        SetCurrentMatchmakerRematch(rematchInfo);
        MeetForRematch();
    }

    public void JoinRoomForRematch(RematchInfo rematchInfo)
    {
        isJoiningRoomForRematch = true;
        SetCurrentMatchmakerRematch(rematchInfo);
        MeetForRematch();
    }

    /// <summary>At once from the lobby, otherwise as soon as the player is back there.</summary>
    void MeetForRematch()
    {
        if (currentMatchmaker is not { isRematch: true, rematchInfo: { } old } || !isCreatingRoomForRematch && !isJoiningRoomForRematch) return;
        if (meeting is null or { Done: true }) meeting = Run(GiveUpRematch);
        if (!Client.IsInLobby) return;
        if (isCreatingRoomForRematch) CreateRoom(currentMatchmaker = MatchmakerFor(old));
        else Client.JoinRoom(old.temporaryRoomName);
        isCreatingRoomForRematch = isJoiningRoomForRematch = false;
    }

    /// <summary>The same kind of match as before.</summary>
    static Matchmaker MatchmakerFor(RematchInfo old)
    {
        var room = old.roomProperties;
        var wish = Matchmaker.GetMatchmaker((GameMode)old.gameMode, PhotonUtils.GetProperty<int>(room, RoomKeys.TargetPlayersKey), old.temporaryRoomName,
            PhotonUtils.GetProperty<bool>(room, RoomKeys.IsRankedKey), PhotonUtils.GetProperty<bool>(room, RoomKeys.IsRandomKey), isRematch: true, old);
        old.isCustomGame = PhotonUtils.GetProperty<bool>(room, RoomKeys.IsCustomGameKey);
        return wish;
    }

    void SetCurrentMatchmakerRematch(RematchInfo old)
    {
        currentMatchmaker ??= Matchmaker.GetMatchmaker((GameMode)old.gameMode, old.targetPlayers);
        (currentMatchmaker.isRematch, currentMatchmaker.rematchInfo) = (true, old);
    }

    public void ResetRematchInfo()
    {
        if (currentMatchmaker is { } wish) (wish.isRematch, wish.rematchInfo) = (false, null);
        isCreatingRoomForRematch = isJoiningRoomForRematch = false;
    }

    /// <summary>The old room of that name may still be closing.</summary>
    void CreateRematchRoomLater(RematchInfo old) => After(Wait.RealSeconds(betweenTries), () => { if (currentMatchmaker is { isRematch: true }) CreateRoomForRematch(old); });

    /// <summary>The master may be slower.</summary>
    void JoinRematchRoomLater(RematchInfo old) => After(Wait.RealSeconds(betweenTries), () => { if (currentMatchmaker is { isRematch: true }) JoinRoomForRematch(old); });

    async Routine GiveUpRematch()
    {
        for (int i = 0; i < rematchPatience; i++)
        {
            if (Client.State == ClientState.Room) return;
            await Wait.RealSeconds(1);
        }
        if (Client.State == ClientState.Room || currentMatchmaker is not { isRematch: true }) return;
        ResetRematchInfo();
        DismissButtonClicked(false);
        _photonRoomStateListener?.GUIOnGameStartCanceled(noRematch);
    }

    /// <summary>Who has made the room does not wait in it alone for ever.</summary>
    async Routine WaitForRematchOpponent()
    {
        for (int i = 0; i < rematchPatience && IsAlone(); i++) await Wait.Seconds(1);
        if (!IsAlone()) return;
        currentMatchmaker!.isRematch = false;
        LeaveRoom();

        static bool IsAlone() => Client is { IsReady: true, Room.Players.Count: < 2 };
    }

    /// <summary>Tells a duel's players by name, the local one first.</summary>
    public void GetUpdatedRematchDetails(RematchInfo rematchInfo)
    {
        if (PhotonUtils.GetGameModeFromPropertiesOrRoom(null) != GameMode.SoloClassic || rematchInfo.playerProperties is not [var first, var second, ..]) return;
        if (PhotonUtils.GetProperty<string>(first, PlayerKeys.GS_PlayerIDKey) != PlayerInfo.Instance!.PlayerId) (first, second) = (second, first);
        _photonRoomStateListener?.GUIOnUpdateMatchDetails(Name(first), Rank(first), Name(second), Rank(second));

        static string Name(Table player) => PhotonUtils.GetProperty<string>(player, PlayerKeys.PlayerNameKey);
        static int Rank(Table player) => PhotonUtils.GetProperty<int>(player, PlayerKeys.RankPointsKey);
    }
}
