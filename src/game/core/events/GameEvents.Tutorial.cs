using Velmora.Sim;

namespace Velmora.Game.Core.Events;

// The course of the guided tutorial and its own small game.
public sealed partial class GameEvents
{
    public News<Action> OnGuidedTutorialStarted { get; } = new();
    public void GuidedTutorialStarted() => OnGuidedTutorialStarted.Tell?.Invoke();

    public News<Action> OnTutorialStepDone { get; } = new();
    public void TutorialStepDone() => OnTutorialStepDone.Tell?.Invoke();

    /// <summary>The places the player is sent to: grass to eat or points to reach.</summary>
    public News<Action<int, bool, bool>> OnToggleTutorialPointsGroup { get; } = new();
    public void ToggleTutorialPointsGroup(int groupIndex, bool forGrass, bool show) => OnToggleTutorialPointsGroup.Tell?.Invoke(groupIndex, forGrass, show);

    public News<Action<int, bool>> OnTutorialReachedTargetPoint { get; } = new();
    public void TutorialReachedTargetPoint(int targetPointIndex, bool forGrass) => OnTutorialReachedTargetPoint.Tell?.Invoke(targetPointIndex, forGrass);

    public News<Action> OnTutorialAteGrass { get; } = new();
    public void TutorialAteGrass() => OnTutorialAteGrass.Tell?.Invoke();

    public News<Action<float>> OnTutorialAteGrassSoFar { get; } = new();
    public void TutorialAteGrassSoFar(float amountEatenSoFar) => OnTutorialAteGrassSoFar.Tell?.Invoke(amountEatenSoFar);

    public News<Action<int>> OnCharacterHiddenFor1Second { get; } = new();
    public void CharacterHiddenFor1Second(int playerIndex) => OnCharacterHiddenFor1Second.Tell?.Invoke(playerIndex);

    public News<Action<int, int>> OnPredatorCaughtPrey { get; } = new();
    public void PredatorCaughtPrey(int predatorIndex, int preyIndex) => OnPredatorCaughtPrey.Tell?.Invoke(predatorIndex, preyIndex);

    public News<Action<CharacterType>> OnTutorialWinRound { get; } = new();
    public void TutorialWinRound(CharacterType characterType) => OnTutorialWinRound.Tell?.Invoke(characterType);

    /// <summary>Characters go back to how they began.</summary>
    public News<Action> OnClearForNextRound { get; } = new();
    public void ClearForNextRound() => OnClearForNextRound.Tell?.Invoke();

    public News<Action> OnStartNextRoundEvent { get; } = new();
    public void StartNextRound() => OnStartNextRoundEvent.Tell?.Invoke();

    public News<Action<int>> OnGrassRegionAnimatePlacing { get; } = new();
    public void GrassRegionAnimatePlacing(int grassRegion) => OnGrassRegionAnimatePlacing.Tell?.Invoke(grassRegion);

    /// <summary>The opponent should be at the place of that number. Nobody hears it yet: the lessons send it along waypoints.</summary>
    public News<Action<int, bool>> OnTutorialMoveEnemy { get; } = new();
    public void TutorialMoveEnemy(int moveEnemyIndex, bool movePredator) => OnTutorialMoveEnemy.Tell?.Invoke(moveEnemyIndex, movePredator);

    /// <summary>Shows or hides the predators, or else the prey.</summary>
    public News<Action<bool, bool>> OnToggleEnemy { get; } = new();
    public void ToggleEnemy(bool showPredator, bool showEnemy) => OnToggleEnemy.Tell?.Invoke(showPredator, showEnemy);

    public News<Action<int, bool>> OnToggleAlert { get; } = new();
    public void ToggleAlert(int playerIndex, bool showAlert) => OnToggleAlert.Tell?.Invoke(playerIndex, showAlert);

    public News<Action<int, bool>> OnToggleStaminaRegen { get; } = new();
    public void ToggleStaminaRegen(int playerIndex, bool shouldRegen) => OnToggleStaminaRegen.Tell?.Invoke(playerIndex, shouldRegen);

    public News<Action<int, bool>> OnToggleStaminaConsume { get; } = new();
    public void ToggleStaminaConsume(int playerIndex, bool shouldConsume) => OnToggleStaminaConsume.Tell?.Invoke(playerIndex, shouldConsume);

    public News<Action<int>> OnTutorialDepleteStamina { get; } = new();
    public void TutorialDepleteStamina(int playerIndex) => OnTutorialDepleteStamina.Tell?.Invoke(playerIndex);
}
