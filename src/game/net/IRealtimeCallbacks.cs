using Velmora.Realtime;

namespace Velmora.Game.Net;

/// <summary>For components that hear the realtime service as long as they are active. They write only what concerns them.</summary>
public interface IRealtimeCallbacks
{
    void OnConnected() { }
    /// <summary>An attempt has failed, or the connection was lost: then <see cref="OnDisconnected"/> follows.</summary>
    void OnConnectionFailed(Cause cause) { }
    void OnDisconnected() { }

    /// <summary>After connecting and after every room.</summary>
    void OnJoinedLobby() { }
    /// <summary><see cref="OnJoinedRoom"/> follows.</summary>
    void OnCreatedRoom() { }
    void OnJoinedRoom() { }
    void OnLeftRoom() { }
    void OnCreateRoomFailed(Refusal reason, string message) { }
    void OnJoinRandomFailed(Refusal reason, string message) { }
    void OnJoinRoomFailed(Refusal reason, string message) { }

    void OnRoomChanged() { }
    void OnPlayerEntered(Player player) { }
    /// <summary>Gone for good. Who may come back only changes activity.</summary>
    void OnPlayerLeft(Player player) { }
    void OnPlayerActivityChanged(Player player) { }
    void OnPlayerChanged(Player player) { }
    void OnMasterSwitched(Player master) { }

    /// <param name="content">From another player: it may be anything.</param>
    /// <param name="sender">Actor number.</param>
    void OnEvent(byte code, object? content, int sender) { }
}
