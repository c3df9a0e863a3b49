using Velmora.Game.Match.Bridge;
using Velmora.Game.Net;
using Velmora.Game.Net.Schema;
using Velmora.Sim;

namespace Velmora.Game.Match.Controller;

// The beginning of a match: who plays it, by which rules, and in which state it is.
public sealed partial class GameController
{
    /// <summary>Tells the match that this machine has loaded the map.</summary>
    void OnPlayerDataSet(EventPlayerDataSet e)
    {
        if (MatchRunner.Game is not { } game) return;
        int player = e.playerRef.Index;
        bool againstBots = Online.Client.IsReady && PhotonUtils.GetProperty<bool>(Online.Client.Room?.Properties, RoomKeys.IsAgainstBotKey);
        int times = !againstBots ? game.LocalSlots.Count(slot => slot < game.Terms.Players) : game.IsLocal(player) ? 1 : 0;
        for (int i = 0; i < times; i++) game.SendCommand(new LoadedSceneCommand((byte)player));
    }

    unsafe void OnGameInitializedEvent(EventGameInitialized e)
    {
        quantumRunnerAdded = MatchRunner.IsActive;
        if (QuantumHelpers.GetCurrentFrame() is not { } f) { App.Log.Error("OnGameInitializedEvent - cant find quantumRunner"); return; }
        deterministicGameMode = MatchRunner.Game!.Mode;
        var config = f.RuntimeConfig;
        (shouldCheckConnectivity, isInitialized, isSinglePlayer, gameMode) = (config.CheckConnectivity, true, config.IsSinglePlayer, config.GameMode);
        match.SetBasicMatchInfo(gameMode, isLocalDebug, f.Global->GameData.TargetPoints);
    }

    /// <summary>The frame knows better: of several changes in one tick the newest is told first.</summary>
    void OnChangeGameStateEvent(EventChangeGameState e) => currentGameState = QuantumHelpers.GetCurrentFrame() is null ? e.NewGameState : QuantumHelpers.GetQuantumGameState();

    void OnAllCharactersCreated(EventAllCharactersCreated e) => MatchInfo.shouldGetPlayerReference = true;
    void OnAllGrassCreated(EventAllGrassCreated e) => MatchInfo.shouldGetGrassReference = true;
    void OnMapDataErrorEvent(EventMapDataError e) => App.Log.Error($"The map cannot be played: {e.MapError}");
    void OnExceededWaitLimit(EventExceededWaitLimit e) => matchGUI.gameOverPanel.StartOnLeaveRoutine(isGameCanceled: true);
}
