using Velmora.Sim;

namespace Velmora.Game.Match.Controller;

// What happens to the animals during a round.
public sealed partial class GameController
{
    void OnCharacterRanIntoObstacle(EventCharacterRanIntoObstacle e) { }
    void OnCharacterRanIntoStatic(EventCharacterRanIntoStatic e) { }
    void OnCurrencyPickedUp(EventCurrencyPickedUp e) { }
    void OnBoostToggled(EventBoostToggle e) { }
    void OnPreyFeedingEvent(EventPreyFeeding e) { }
    void OnPreySavedPreyEvent(EventPreySavedPrey e) { }
    void OnCharacterIFrameEvent(EventCharacterIFrame e) { }
    void OnPredatorCaughtPreyEvent(EventPredatorCaughtPrey e) { }
    void OnCharacterCloseToEnemyFor1Second(EventCharacterCloseToEnemyFor1Second e) { }
    void OnCharacterHiddenFor1Second(EventCharacterHiddenFor1Second e) { }
}
