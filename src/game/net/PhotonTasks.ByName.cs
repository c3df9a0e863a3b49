using Velmora.Game.Core;
using Velmora.Game.Core.Analytics;
using Velmora.Game.Menu;
using Velmora.Game.Net.Schema;
using Velmora.Sim;

namespace Velmora.Game.Net;

// Into a room whose name the player knows: a code that was typed, or an invitation.
public sealed partial class PhotonTasks
{
    public void JoinRoomFromName(string roomName, bool isPartyInvite)
    {
        if (!Client.IsReady) { Run(() => JoinOnceConnected(roomName, isPartyInvite)); return; }
        currentMatchmaker ??= Matchmaker.GetMatchmaker(GameMode.SoloClassic, 2, roomName);
        currentMatchmaker.isRematch = false;
        if (!isPartyInvite)
        {
            Note(MatchmakingLogEvent.JoinCustomGame);
            Logger.FirebaseLog(QRVAnalytics.Event.CustomGame);
        }
        PhotonUtils.AddToPlayerProperties(addAnimals: true, addRankPoints: true, addAvatarIcon: true, addEmotes: true);
        Client.JoinRoom(roomName);
    }

    async Routine JoinOnceConnected(string roomName, bool isPartyInvite)
    {
        for (int i = 0; i < patience && !Client.IsReady; i++)
        {
            Note(MatchmakingLogEvent.AttemptConnection);
            await Wait.RealSeconds(1);
        }
        if (Client.IsReady) JoinRoomFromName(roomName, isPartyInvite);
        else PhotonFailedToConnect(GameScreen.CustomGame);
    }
}
