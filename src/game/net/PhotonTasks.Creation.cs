using Velmora.Game.Core;
using Velmora.Game.Core.Analytics;
using Velmora.Game.Net.Schema;
using Velmora.Game.Profile;
using Velmora.Realtime;

namespace Velmora.Game.Net;

// Making rooms.
public sealed partial class PhotonTasks
{
    const int minute = 60_000, seeds = 100;

    bool isCreatingRoomForBot;

    public void CreateRoom(Matchmaker matchmaker)
    {
        if (!Client.IsInLobby)
        {
            _photonRoomStateListener?.GUIOnGameStartCanceled(KWStringConstants.NOT_CONNECTED_TO_SERVER);
            LeftRandomRoom(false);
            return;
        }
        Logger.FirebaseLog(QRVAnalytics.Event.CreateRoom, new Dictionary<string, object?> { ["isRanked"] = matchmaker.isRanked });
        Note(MatchmakingLogEvent.CreateRoom, details: new Dictionary<string, string> { ["isRanked"] = $"{matchmaker.isRanked}" });
        var options = GetRoomOptions(matchmaker, forJoining: false);
        if (isCreatingRoomForBot) options = options with { IsVisible = false, IsOpen = false };
        Client.CreateRoom(matchmaker.roomName ?? "", options, matchmaker.isRanked ? rankedLobby : RealtimeClient.DefaultLobby);
    }

    /// <param name="forJoining">The room does not decide yet what is played in it.</param>
    public RoomOptions GetRoomOptions(Matchmaker matchmaker, bool forJoining) => new()
    {
        LobbyKeys =
        [
            RoomKeys.IsRandomKey, RoomKeys.IsRankedKey, RoomKeys.GameModeKey, RoomKeys.TargetPlayersKey,
            .. matchmaker.isRanked ? [RoomKeys.RankBracketSQL] : (string[])[], .. matchmaker.isRematch ? [RoomKeys.IsRematchGame] : (string[])[],
        ],
        Properties = matchmaker is { isRematch: true, rematchInfo: { } old } ? old.roomProperties : InitialRoomProperties(matchmaker, forJoining),
        IsVisible = matchmaker is { isRandom: true, isRematch: false }, IsOpen = true, MaxPlayers = matchmaker.targetPlayers, PlayerTimeToLive = minute, EmptyTimeToLive = minute,
    };

    /// <summary>What a search compares.</summary>
    static Table WishProperties(Matchmaker matchmaker) => new()
    {
        [RoomKeys.GameModeKey] = (int)matchmaker.gameMode, [RoomKeys.TargetPlayersKey] = matchmaker.targetPlayers,
        [RoomKeys.IsRandomKey] = matchmaker.isRandom, [RoomKeys.IsRankedKey] = matchmaker.isRanked,
    };

    static Table InitialRoomProperties(Matchmaker matchmaker, bool forJoining)
    {
        var properties = WishProperties(matchmaker);
        if (matchmaker.isRandom && !forJoining) ChooseMap(properties, matchmaker);
        if (matchmaker.isRanked) properties[RoomKeys.RankBracketSQL] = OwnBracket;
        return properties;
    }

    /// <summary>Decides what is left to chance in a match: all its players have to know the same.</summary>
    public static void ChooseMap(Table properties, Matchmaker matchmaker)
    {
        int map = MultiplayerSetting.Instance!.multiplayerSceneBuildIndex = PhotonUtils.GetRandomMap(matchmaker.gameMode, matchmaker.targetPlayers);
        properties[RoomKeys.MapKey] = MapUtils.GetSceneNameFromMapBuildIndex(map);
        properties[RoomKeys.RNGSeedKey] = Random.Shared.Next(seeds);
    }

    void IRealtimeCallbacks.OnCreatedRoom()
    {
        if (IsInMatch || PlayerInfo.Instance!.InPartyAndRoom) return;
        if (isLeavingForCustomGame) LeaveRoom(true);
        else if (currentMatchmaker is { isRematch: true }) Run(WaitForRematchOpponent);
        else _photonRoomStateListener?.GUIOnPhotonCreateRoomSuccess(isQuickMatchMode);
    }

    void IRealtimeCallbacks.OnCreateRoomFailed(Refusal reason, string message)
    {
        if (currentMatchmaker is { isRematch: true, rematchInfo: { } rematch }) { CreateRematchRoomLater(rematch); return; }
        bool wasSearching = isQuickMatchMode;
        isQuickMatchMode = isFindingRandomRoom = false;
        _photonRoomStateListener?.GUIOnPhotonCreateRoomFailed($"Room Creation Failed ({(int)reason}): {message}");
        if (!wasSearching) return;
        _photonRoomStateListener?.GUIOnGameStartCanceled(cannotStart); // or the player would wait for ever
        LeftRandomRoom(false);
    }
}
