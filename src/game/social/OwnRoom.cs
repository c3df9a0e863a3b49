using Velmora.Game.Backend;
using Velmora.Game.Net;
using Velmora.Game.Profile;

namespace Velmora.Game.Social;

/// <summary>Makes a room of the player's own, to which friends can come.</summary>
static class OwnRoom
{
    /// <summary>As soon as there is a code for it and the last room is left. Who changes his mind meanwhile only has to enter another gathering.</summary>
    /// <param name="create">Gets the code.</param>
    /// <param name="failed">There will be no room.</param>
    public static async Routine Open(Gathering.Opening opening, Func<string, bool> create, Action failed)
    {
        var (me, client) = (PlayerInfo.Instance!, Online.Client);
        string? code = null;
        bool isAnswered = false;
        me.Enter(opening);
        BackendManager.GenerateRoomCode(client.Region, answer => (code, isAnswered) = (answer, true));
        await Wait.Until(() => IsOver() || !client.IsConnected || isAnswered && client.IsInLobby);
        if (!IsOver() && code is not null && create(code)) await Wait.Until(() => IsOver() || !client.IsConnected || client.IsInLobby);
        if (!IsOver()) failed();

        bool IsOver() => !ReferenceEquals(me.Gathering, opening);
    }
}
