using Velmora.Realtime;

namespace Velmora.Game.Net.Schema;

// Who is ready for what. Bots always are.
public static partial class PhotonUtils
{
    public static void SetPlayerReadyInRoom(bool isReady) => Publish(PlayerKeys.IsReadyKey, isReady);
    public static bool IsPlayerReady(Player photonPlayer) => Says(photonPlayer, PlayerKeys.IsReadyKey);
    public static void SetPlayerReadyToStart(bool isReadyToStart) => Publish(PlayerKeys.IsReadyToStartKey, isReadyToStart);

    /// <param name="isReadyToStart">For the match, not just in the party's or custom game's room.</param>
    public static bool ArePlayersInRoomReady(bool isReadyToStart) =>
        Client.IsReady && Room is { } room && room.Players.All(p => Says(p, isReadyToStart ? PlayerKeys.IsReadyToStartKey : PlayerKeys.IsReadyKey));

    static bool Says(Player player, string key) => player.Properties.GetValueOrDefault(key) is true;
}
