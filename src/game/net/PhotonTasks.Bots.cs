using Velmora.Game.Core;
using Velmora.Game.Net.Schema;
using Velmora.Game.Profile;
using Velmora.Lockstep;
using Velmora.Realtime;
using Velmora.Sim;

namespace Velmora.Game.Net;

// Bots take the seats for which nobody comes. They live in the room's properties; the master brings them.
public sealed partial class PhotonTasks
{
    const int leastRankPoints = 50;

    /// <summary>The longer people have waited, the surer one comes.</summary>
    void TryAddBot(int timePassed)
    {
        if (!IsTeamGame || IsPhotonRoomFull()) return;
        bool isDuel = currentMatchmaker!.targetPlayers == 2;
        int chance = Math.Clamp((isDuel ? Random.Shared.Next(30, 50) : Random.Shared.Next(20, 40)) * (timePassed + 1), isDuel ? 50 : 30, 100);
        if (RNGRoll(chance)) GenerateBotPlayer(addToRoomProperty: true);
    }

    RuntimePlayer GenerateBotPlayer(bool addToRoomProperty)
    {
        var profile = PlayerInfo.Instance!;
        var winRate = Fix.FromFloat(Math.Max(0, profile.WinRate));
        if (!winRate.IsUsable) winRate = 10 * Random.Shared.Next(1, 5);
        var bot = RuntimePlayer.GeneratePlayer(MultiplayerSetting.GetRandomName(PhotonUtils.GetBotNames()), Math.Max(leastRankPoints, profile.RankPoints), winRate, profile.SelectedPrey, profile.SelectedPredator, isBot: true);
        bot.SetSkins(AnimalUtils.GetRandomSkinForBot(bot.SelectedPrey, bot.Difficulty), AnimalUtils.GetRandomSkinForBot(bot.SelectedPredator, bot.Difficulty));
        if (!addToRoomProperty) return bot;

        PhotonUtils.AddPlayerToRoomProperty(bot, isBot: true);
        TellRoomCount();
        if (IsPhotonRoomFull()) CloseRoom();
        Client.RaiseEvent(KWEvents.PlayerAddedBotEvent, null);
        return bot;
    }

    static void CloseRoom() { if (Client.Room is { } room) room.IsOpen = room.IsVisible = false; }

    void StartGameAgainstBot()
    {
        if (currentMatchmaker is not { isRanked: false } wish) { _photonRoomStateListener?.GUIOnMatchmakingDismissed(true); return; }
        isGameAgainstBot = true;
        if (Client.Room is not null) { ContinueMatchAgainstBot(); return; }
        isCreatingRoomForBot = true;
        CreateRoom(wish);
    }

    /// <summary>Bots take all free seats at once.</summary>
    void ContinueMatchAgainstBot()
    {
        if (currentMatchmaker is not { isRanked: false } wish) { _photonRoomStateListener?.GUIOnMatchmakingDismissed(true); return; }
        if (!Client.IsMaster) { WaitForOpponents(); return; } // the master brings them
        if (!hasGameStarted)
        {
            CloseRoom();
            while (PhotonUtils.GetRoomCount(includeBots: true) < wish.targetPlayers)
            {
                var bot = GenerateBotPlayer(addToRoomProperty: true);
                if (wish.gameMode == GameMode.SoloClassic) _photonRoomStateListener?.GUIOnPhotonShouldStartMatch(bot);
            }
        }
        CheckForGameStart();
    }

    /// <summary>Somebody came while the last seat was being given to a bot: people go first.</summary>
    void MakeRoomForPeople()
    {
        if (!Client.IsMaster || currentMatchmaker is not { } wish) return;
        int tooMany = PhotonUtils.GetRoomCount(includeBots: true) - wish.targetPlayers, bots = PhotonUtils.GetRoomBotCount();
        if (tooMany <= 0 || bots == 0) return;
        Client.SetRoomProperties(new Table { [RoomKeys.BotCountKey] = Math.Max(0, bots - tooMany) });
        isGameAgainstBot = false;
        PhotonUtils.AssignPlayerTeams();
    }

    void IRealtimeCallbacks.OnEvent(byte code, object? content, int sender) { if (code == KWEvents.PlayerAddedBotEvent && Client.IsReady) UpdateRoomCount(); }
}
