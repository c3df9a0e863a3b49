using Velmora.Sim;

namespace Velmora.Game.Core;

// The course of the guided tutorial and its own small game.
public sealed partial class GameEvents
{
    public event Action? OnGuidedTutorialStarted;
    public void GuidedTutorialStarted() => OnGuidedTutorialStarted?.Invoke();

    public event Action? OnTutorialStepDone;
    public void TutorialStepDone() => OnTutorialStepDone?.Invoke();

    /// <summary>The places the player is sent to: grass to eat or points to reach.</summary>
    public event Action<int, bool, bool>? OnToggleTutorialPointsGroup;
    public void ToggleTutorialPointsGroup(int groupIndex, bool forGrass, bool show) => OnToggleTutorialPointsGroup?.Invoke(groupIndex, forGrass, show);

    public event Action<int, bool>? OnTutorialReachedTargetPoint;
    public void TutorialReachedTargetPoint(int targetPointIndex, bool forGrass) => OnTutorialReachedTargetPoint?.Invoke(targetPointIndex, forGrass);

    public event Action? OnTutorialAteGrass;
    public void TutorialAteGrass() => OnTutorialAteGrass?.Invoke();

    public event Action<float>? OnTutorialAteGrassSoFar;
    public void TutorialAteGrassSoFar(float amountEatenSoFar) => OnTutorialAteGrassSoFar?.Invoke(amountEatenSoFar);

    public event Action<int>? OnCharacterHiddenFor1Second;
    public void CharacterHiddenFor1Second(int playerIndex) => OnCharacterHiddenFor1Second?.Invoke(playerIndex);

    public event Action<int, int>? OnPredatorCaughtPrey;
    public void PredatorCaughtPrey(int predatorIndex, int preyIndex) => OnPredatorCaughtPrey?.Invoke(predatorIndex, preyIndex);

    public event Action<CharacterType>? OnTutorialWinRound;
    public void TutorialWinRound(CharacterType characterType) => OnTutorialWinRound?.Invoke(characterType);

    /// <summary>Characters go back to how they began.</summary>
    public event Action? OnClearForNextRound;
    public void ClearForNextRound() => OnClearForNextRound?.Invoke();

    public event Action? OnStartNextRoundEvent;
    public void StartNextRound() => OnStartNextRoundEvent?.Invoke();

    public event Action<int>? OnGrassRegionAnimatePlacing;
    public void GrassRegionAnimatePlacing(int grassRegion) => OnGrassRegionAnimatePlacing?.Invoke(grassRegion);

    /// <summary>Sends the opponent to the place of that number.</summary>
    public event Action<int, bool>? OnTutorialMoveEnemy;
    public void TutorialMoveEnemy(int moveEnemyIndex, bool movePredator) => OnTutorialMoveEnemy?.Invoke(moveEnemyIndex, movePredator);

    /// <summary>Shows or hides the predators, or else the prey.</summary>
    public event Action<bool, bool>? OnToggleEnemy;
    public void ToggleEnemy(bool showPredator, bool showEnemy) => OnToggleEnemy?.Invoke(showPredator, showEnemy);

    public event Action<int, bool>? OnToggleAlert;
    public void ToggleAlert(int playerIndex, bool showAlert) => OnToggleAlert?.Invoke(playerIndex, showAlert);

    public event Action<int, bool>? OnToggleStaminaRegen;
    public void ToggleStaminaRegen(int playerIndex, bool shouldRegen) => OnToggleStaminaRegen?.Invoke(playerIndex, shouldRegen);

    public event Action<int, bool>? OnToggleStaminaConsume;
    public void ToggleStaminaConsume(int playerIndex, bool shouldConsume) => OnToggleStaminaConsume?.Invoke(playerIndex, shouldConsume);

    public event Action<int>? OnTutorialDepleteStamina;
    public void TutorialDepleteStamina(int playerIndex) => OnTutorialDepleteStamina?.Invoke(playerIndex);
}
