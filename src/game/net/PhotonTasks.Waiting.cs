using Velmora.Game.Core.Analytics;
using Velmora.Game.Net.Schema;
using Velmora.Sim;

namespace Velmora.Game.Net;

// In a room, until it is full or the time is up.
public sealed partial class PhotonTasks
{
    const float refreshInterval = 0.5f;
    const string noRematch = "Rematch failed to start.";

    Routine? waiting, refreshing;

    /// <summary>These fill up with bots while people wait.</summary>
    bool IsTeamGame => currentMatchmaker?.gameMode is GameMode.TeamClassic or GameMode.ZombieTag or GameMode.TimedBattle;

    public bool IsPhotonRoomFull() => Client.Room is not null && currentMatchmaker is { } wish && PhotonUtils.GetRoomCount(includeBots: true) == wish.targetPlayers;

    void WaitForOpponents()
    {
        if (Client.Room is null || currentMatchmaker is not { } wish) return;
        isWaitingForOpponent = true;
        waiting?.Stop();
        waiting = Run(WaitRoutine);
        refreshing?.Stop();
        if (IsTeamGame) refreshing = Run(RefreshRoomCount);
        if (!wish.isRematch) _photonRoomStateListener?.GUIOnMatchmakingWaitingForOpponent(wish);
        TellRoomCount();
    }

    /// <summary>Whole seconds.</summary>
    int GetWaitingTimeInSeconds() => currentMatchmaker switch
    {
        { isRematch: true } => 30,
        { gameMode: GameMode.SoloClassic } => Random.Shared.Next(2, 6),
        { targetPlayers: 4 } => 10,
        _ => 15,
    };

    async Routine WaitRoutine()
    {
        if (Client.Room is null || hasGameStarted) return;
        int time = GetWaitingTimeInSeconds();
        Note(MatchmakingLogEvent.WaitingForOpponent);
        for (int passed = 0; ; passed++)
        {
            if (Client.IsMaster) TryAddBot(passed);
            if (passed >= time || Client.Room is null || IsPhotonRoomFull() || !isWaitingForOpponent) break;
            await Wait.Seconds(1);
        }
        if (hasGameStarted) return;
        if (IsPhotonRoomFull()) CheckForGameStart();
        else GiveUpWaiting();
    }

    void GiveUpWaiting()
    {
        var wish = currentMatchmaker!;
        if (wish.isRematch) _photonRoomStateListener?.GUIOnGameStartCanceled(noRematch);
        else if (wish.isRanked) { if (!shouldRejoinAfterWaiting) _photonRoomStateListener?.GUIOnMatchmakingDismissed(true); } // otherwise the search goes on
        else if (!shouldRejoinAfterWaiting || wish.gameMode == GameMode.SoloClassic && RNGRoll(Math.Clamp(quickMatchAttempts, 2, 4) * 15 + 40)) { StartGameAgainstBot(); return; }
        Note(MatchmakingLogEvent.NoOpponentsFound);
        LeaveRoom();
    }

    /// <summary>The room is complete.</summary>
    void StopWaiting()
    {
        waiting?.Stop();
        refreshing?.Stop();
        isWaitingForOpponent = false;
    }

    async Routine RefreshRoomCount()
    {
        for (; Client.Room is not null && !IsInMatch; await Wait.Seconds(refreshInterval)) UpdateRoomCount();
    }

    void UpdateRoomCount() { if (IsTeamGame) TellRoomCount(); }

    void TellRoomCount() => _photonRoomStateListener?.GUIOnMatchmakingSetRoomPlayerCountStatus(PhotonUtils.GetGameModeFromPropertiesOrRoom(null), PhotonUtils.GetRoomCount(includeBots: true), currentMatchmaker!.targetPlayers);

    /// <summary>True when the chance, of a hundred, is at least a number drawn from 0 to 99.</summary>
    public static bool RNGRoll(int chance) => chance >= Random.Shared.Next(100);
}
