using Velmora.Sim;

namespace Velmora.Game.Match.Controller;

// Rounds and their scores.
public sealed partial class GameController
{
    void OnStartNextRoundEvent(EventStartNextRound e) { }
    void OnCountdownStarted(EventStartCountdown e) { }
    void OnRoundStart(EventRoundStart e) { }
    void OnWaitForRoundEnd(EventWaitForRoundEnd e) { }
    void OnRoundEnd(EventRoundEnd e) { }
    void OnPreyScore(EventPreyScore e) { }
    void OnPredatorScore(EventPredatorScore e) { }
    void OnCharacterCleanupEvent(EventCharacterCleanUp e) { }
    void OnCharacterDestroyed(EventCharacter_OnDestroyed e) { }
    void OnCharacterCreated(EventCharacter_OnCreated e) { }
}
