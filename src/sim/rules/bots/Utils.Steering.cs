namespace Velmora.Sim;

/// <summary>How a bot's wish to be somewhere becomes a path and an input.</summary>
public static unsafe partial class Utils
{
    public static bool HasReachedPoint(Fix2 position, Fix2 targetPosition) => IsPointWithinSqrDistance(targetPosition, position, 1);

    /// <param name="forceType">None lets the input choose.</param>
    /// <returns>Whether the place can be walked to.</returns>
    public static bool MoveCharacterToPosition(
        Frame f, PlayerCharacter* character, Fix2 targetPosition, MovementType forceType, bool forceMove = false, int updateRatioMultiplier = 1)
    {
        var mesh = f.Simulation.NavMesh!;
        var here = character->Transform.Position;
        if (!IsGameRunning(f) || IsPrey(character) && character->Fields.IsCaught) targetPosition = here;

        ref var fields = ref character->Fields;
        fields.NavMeshTimeCounter += f.DeltaTime;
        if (forceMove || fields.NavMeshTimeCounter > fields.NavMeshUpdateRatio * updateRatioMultiplier)
        {
            fields.NavMeshTimeCounter = 0;
            if (!targetPosition.IsUsable) f.Simulation.Log("TargetPosition unusable");
            if (!targetPosition.IsUsable || targetPosition == here) NavAgentSystem.Stop(&character->Agent, &character->Body);
            else if (IsBesidePath(mesh, here, targetPosition)) NavAgentSystem.GoStraight(&character->Agent, targetPosition);
            else NavAgentSystem.SetTarget(&character->Agent, mesh, targetPosition);
        }

        if (character->Bot.IsBot) character->Bot.BotData.BotInput.Movement = targetPosition - here;
        else (character->AutoMove.IsAutoMoving, character->AutoMove.TargetPosition) = (true, targetPosition);
        EvaluateInput(f, character, targetPosition == here ? MovementType.Idle : forceType);
        return mesh.Contains(targetPosition);
    }

    /// <summary>Beside trees and walls no path leads to where an animal can stand. Bots take the last steps to such a place straight.</summary>
    static bool IsBesidePath(NavMesh mesh, Fix2 position, Fix2 targetPosition) =>
        !mesh.Contains(targetPosition) && IsPointWithinSqrDistance(targetPosition, position, 2);

    /// <summary>Makes an input of the way that the bot wants to go.</summary>
    public static void EvaluateInput(Frame f, PlayerCharacter* character, MovementType forceType)
    {
        ref var input = ref character->Bot.BotData.BotInput;
        if (!IsGameRunning(f))
        {
            (input.Movement, input.MovementType, input.Eat, input.LookAngle) = (default, MovementType.Idle, false, 0);
            return;
        }
        input.RawMovement = input.Movement;
        input.Movement = input.Movement.Normalized();
        if (forceType != MovementType.None || IsBotState(character, BotState.Resting)) input.MovementType = forceType;
        else
        {
            var push = Fix.Abs(input.Movement.X) + Fix.Abs(input.Movement.Y);
            input.MovementType = push < Fix.Ratio(1, 4) + Tenth ? MovementType.Sneak : push < Fix.Ratio(3, 4) + Tenth ? MovementType.Walk : MovementType.Sprint;
        }
        if (input.Movement != default) input.LookAngle = input.Movement.Heading();
    }

    /// <summary>How fast a bot goes when it has to go somewhere.</summary>
    public static MovementType GetMovementTypeFromStamina(Frame f, PlayerCharacter* character, bool forRunningAway)
    {
        bool isExhausted = !HasStamina(f, character) && AtMinimumSpeed(f, character);
        if (IsZombieTag(f))
        {
            if (IsZombie(character)) return MovementType.Sprint;
            return !isExhausted && character->Fields.AreOpponentsNearby ? MovementType.Sprint : MovementType.Walk;
        }
        if (IsPrey(character) && forRunningAway)
        {
            var pace = character->Bot.BotData.BotInput.MovementType;
            if (pace == MovementType.Sprint && isExhausted && RNGRoll(f, 15)) return MovementType.Walk;
            if (pace is MovementType.Idle or MovementType.Eating or MovementType.None) return MovementType.Walk;
            var hunter = GetClosestPredatorChasingAfterPlayer(f, character);
            var distance = hunter == null ? Fix.Zero : Fix2.Distance(character->Transform.Position, hunter->Transform.Position);
            return HasStaminaRefilled(f, character, Fix.Clamp(distance / 10 * Fifth * 4, Fix.Half, 1)) ? MovementType.Sprint : pace;
        }
        return character->Movement.MovementType switch
        {
            MovementType.Sprint => HasStamina(f, character) ? MovementType.Sprint : MovementType.Walk,
            _ when IsStaminaFull(f, character) => MovementType.Sprint,
            MovementType.Sneak => MovementType.Sneak,
            _ => MovementType.Walk,
        };
    }
}
