using Velmora.Game.Net;
using Velmora.Game.Net.Schema;
using Velmora.Realtime;
using Velmora.Sim;

namespace Velmora.Game.Menu;

/// <summary>Two friends who agree on a name meet in the room of that name and play a duel.</summary>
public sealed class NamedRoom(PhotonTasks photonTasks) : Component, IRealtimeCallbacks
{
    Matchmaker? wish;

    public void Meet(string name)
    {
        wish = photonTasks.currentMatchmaker = Matchmaker.GetMatchmaker(GameMode.SoloClassic, 2, name, rematchInfo: new() { isCustomGame = true });
        photonTasks.isQuickMatchMode = true;
        photonTasks.JoinRoomFromName(name, isPartyInvite: false);
        MenuManager.Instance?.PresentMatchmakingSearchingForOpponent(wish);
    }

    bool IsMeeting => photonTasks.isQuickMatchMode && photonTasks.currentMatchmaker == wish;

    /// <summary>Whoever is first makes the room.</summary>
    void IRealtimeCallbacks.OnJoinRoomFailed(Refusal reason, string message)
    {
        if (!IsMeeting || PhotonTasks.hasGameStarted) return;
        var options = photonTasks.GetRoomOptions(wish!, forJoining: false);
        PhotonTasks.ChooseMap(options.Properties, wish!);
        Online.Client.CreateRoom(wish!.roomName!, options);
    }

    void IRealtimeCallbacks.OnJoinedRoom()
    {
        if (!IsMeeting || PhotonTasks.hasGameStarted) return;
        MenuManager.Instance?.PresentMatchmakingWaitingForOpponent(wish!);
        if (!photonTasks.IsPhotonRoomFull()) return;
        MenuManager.Instance?.PresentOtherPlayerHasJoinedRandomRoom(PhotonUtils.GetRuntimePlayerFromProperties(Online.Client.Room!.Players.First(p => !p.IsLocal).Properties, ""));
        photonTasks.CheckForGameStart();
    }
}
