using Velmora.Game.Match.Views.Characters;
using Velmora.Sim;

namespace Velmora.Game.Match.Controller;

// Rounds and their scores.
public sealed partial class GameController
{
    /// <summary>Who is with the local player in this round, and who against it.</summary>
    void SetRoundOpponentsAndTeammatesForLocalPlayer(QuantumPlayer? local)
    {
        if (local is null) return;
        match.teammateQuantumPlayers = [.. match.allPlayers.Where(p => p != local && p.team == local.team)];
        match.opponentQuantumPlayers = [.. match.allPlayers.Where(p => p.team != local.team)];
        foreach (var mate in match.teammateQuantumPlayers) mate.SetIsLocalPlayerOrTeammate(false, true, isFOVEnabled, showTeammateUI: gameMode != GameMode.ZombieTag);
    }

    void OnStartNextRoundEvent(EventStartNextRound e) { if (e.currentRound > 0) match.hasInitializedPlayers = false; }
    void OnCountdownStarted(EventStartCountdown e) => ToggleRendererFeatures(true);
    void OnRoundStart(EventRoundStart e) { }
    void OnWaitForRoundEnd(EventWaitForRoundEnd e) => currentGameState = GameState.WaitForRoundEnd;
    void OnRoundEnd(EventRoundEnd e) { }
    void OnPreyScore(EventPreyScore e) { }
    void OnPredatorScore(EventPredatorScore e) { }
    void OnCharacterCleanupEvent(EventCharacterCleanUp e)
    {
        match.CleanUp();
        trackingController.StopTracking();
    }
    void OnCharacterDestroyed(EventCharacter_OnDestroyed e) { }
    void OnCharacterCreated(EventCharacter_OnCreated e) { }
}
