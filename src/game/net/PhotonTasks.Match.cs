using Velmora.Game.Backend;
using Velmora.Game.Core;
using Velmora.Game.Match.Bridge;
using Velmora.Game.Match.Controller;
using Velmora.Game.Net.Schema;
using Velmora.Game.Profile;
using Velmora.Sim;

namespace Velmora.Game.Net;

// The last steps of a start: the map is loaded over the menu, and the match begins on it.
public sealed partial class PhotonTasks
{
    const float networkPatience = 15;

    async Routine EnterMatch(string map)
    {
        var loadSceneOperation = App.Scenes.LoadOnTop(map);
        _ = Run(() => TellWhenLoaded(loadSceneOperation));
        BackendManager.UpdateInGameStatus((_, _, _, _) => { }, GSPlayer.PlayerStatus.InGame, PlayerInfo.Instance!.PlayerDefaultTeamId);
        for (bool stands = false; !stands; await Wait.Seconds(0.1f)) stands = IsInMatch || loadSceneOperation.IsCompleted;

        for (float waited = 0; !CanPlay && waited <= networkPatience; waited += tick)
        {
            await Wait.Seconds(tick);
            RejoinIfOutside();
        }
        await WaitForRoom();
        if (!CanPlay) { GameStartCanceled(notConnected); return; }
        try { StartRunner(map); }
        catch (Exception e)
        {
            App.Log.Error(e);
            GameStartCanceled(notConnected, sendDestroyLevelEvent: true);
            return;
        }
        _photonRoomStateListener?.GUIOnGameWillStart();
    }

    static bool CanPlay => NetworkUtils.IsConnectedToNetwork() && Client.IsReady;

    static async Routine TellWhenLoaded(Task<Node> scene)
    {
        await Wait.For(scene);
        GameEvents.Instance?.GameSceneLoaded();
    }

    void StartRunner(string map)
    {
        var wish = currentMatchmaker!;
        PhotonUtils.AddLocalPlayerIndexAndTeamToAllPlayers();
        if (Client.Room is { } room) room.IsOpen = false;
        wish.forceBot &= PhotonUtils.GetRoomCount(includeBots: false) == 1; // people who have met play together
        var parameters = QuantumHelpers.GetStartParametersAndConfig(map, wish, PhotonUtils.GetTargetPointsForGame(PhotonUtils.GetGameModeFromPropertiesOrRoom(null)));
        int players = PhotonUtils.GetRoomTargetPlayers(null);
        if (players == 0 && wish.gameMode == GameMode.SoloClassic) players = 2;
        PhotonUtils.SetGameGUIDProperty(gameGUID!);
        (GameController.isLocalDebug, GameController.isSinglePlayer, GameController.deterministicGameMode) = (false, false, parameters.Mode); // the last match left others
        MatchRunner.Instance!.StartGame(parameters with { Session = parameters.Session with { Players = players } });
    }
}
