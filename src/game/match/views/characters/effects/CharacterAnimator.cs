using Velmora.Game.Content.Animals;
using Velmora.Sim;

namespace Velmora.Game.Match.Views.Characters.Effects;

/// <summary>Moves animals that no match moves, on result screens and in lessons, by the same words as the match's rules use.</summary>
public static class CharacterAnimator
{
    public const string
        EATING_TRIGGER_FLAG = "eatTrigger", IS_EATING_FLAG = "isEating", SPEED_FLAG = "speed",
        MOVEMENT_FLAG = "Movement", JUMP_TRIGGER_FLAG = "jump", POUNCE_TRIGGER_FLAG = "pounce",
        IS_JUMPING_FLAG = "jumping", WIN_FLAG = "win", LOSE_FLAG = "lose", ROUND_RUNNING_FLAG = "roundRunning";

    const float strolling = 0.02f;

    /// <summary>An animator that understands these words. It belongs on the animal's node.</summary>
    public static Animator Of(Animal animal)
    {
        var animator = new Animator(
            Doing("Idle", Act.Move),
            Doing("Eat", Act.Eat).To("Idle", when: a => a[IS_EATING_FLAG] == 0 || a[MOVEMENT_FLAG] > 0),
            Doing("Jump", Act.Jump, seconds: 0.65f).To("Idle", when: a => a[IS_JUMPING_FLAG] == 0),
            Doing("Pounce", Act.Pounce, seconds: 0.45f).To("Idle", atEnd: true),
            Doing("Win", Act.Win).To("Idle", when: InRound),
            Doing("Lose", Act.Lose).To("Idle", when: InRound),
            new State("*").To("Eat", on: EATING_TRIGGER_FLAG).To("Jump", on: JUMP_TRIGGER_FLAG)
                .To("Pounce", on: POUNCE_TRIGGER_FLAG).To("Win", on: WIN_FLAG).To("Lose", on: LOSE_FLAG));
        animator.Entered += state => { if (state == "Jump") animator[IS_JUMPING_FLAG] = 1; };
        return animator;

        State Doing(string name, Act act, float seconds = 0) => new(name, seconds, _ => animal.Act = act);
        static bool InRound(Animator a) => a[ROUND_RUNNING_FLAG] != 0;
    }

    public static void SetEating(Animator? animator, bool isEating)
    {
        if (animator is null || IsEating(animator) == isEating) return;
        animator[IS_EATING_FLAG] = isEating ? 1 : 0;
        if (!isEating) return;
        animator[SPEED_FLAG] = 0;
        animator.Fire(EATING_TRIGGER_FLAG);
    }

    public static bool IsEating(Animator? animator) => animator is not null && animator[IS_EATING_FLAG] != 0;
    public static void SetMovementSpeed(Animator? animator, float speed) => animator?[MOVEMENT_FLAG] = speed;

    public static void SetLocalMovementType(Animator? animator, MovementType movementType)
    {
        if (movementType < MovementType.Eating)
            SetMovementSpeed(animator, movementType switch { MovementType.Idle => 0, MovementType.Sprint => 1, _ => strolling });
    }

    public static void SetJumpTrigger(Animator? animator)
    {
        animator?.Speed = 1;
        animator?.Fire(JUMP_TRIGGER_FLAG);
    }

    public static void SetPounceTrigger(Animator? animator) => animator?.Fire(POUNCE_TRIGGER_FLAG);
    public static void SetIsJumping(Animator? animator, bool isJumping) => animator?[IS_JUMPING_FLAG] = isJumping ? 1 : 0;

    /// <summary>Also wakes an animal that was switched off.</summary>
    public static void SetWinOrLoseTrigger(Animator? animator, bool isWin)
    {
        if (animator is null) return;
        animator.Node.Active = true;
        animator.Speed = 1;
        animator.Fire(isWin ? WIN_FLAG : LOSE_FLAG);
    }
}
