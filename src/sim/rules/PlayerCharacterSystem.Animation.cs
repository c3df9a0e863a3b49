namespace Velmora.Sim;

/// <summary>Tells the animator what the character does. The views play what the animator is in.</summary>
public sealed unsafe partial class PlayerCharacterSystem
{
    static readonly Fix SneakMagnitude = Fix.Ratio(1, 5), WalkMagnitude = Fix.Half;

    static void HandleAnimation(Frame f, PlayerCharacter* c, Input* input)
    {
        bool isTeamMode = Utils.IsGameMode(f, GameMode.TeamClassic, GameMode.TimedBattle);
        Set(c, AnimatorParameters.RoundRunning, f.Global->GameData.CurrentGameState is GameState.Running or GameState.WaitForRoundStart or GameState.Countdown);
        if (HasRoundEnded(f))
        {
            c->Animator.Speed = 1;
            if (c->Animation.IsWin) PlayWinAnimation(f, c);
            else PlayLoseAnimation(f, c, isEndOfRound: true);
            PlayAnimationEvents(f, c);
            return;
        }
        if (isTeamMode) Set(c, AnimatorParameters.IsCaught, c->Fields.IsCaught);
        if (isTeamMode && c->Fields.IsCaught) PlayLoseAnimation(f, c, isEndOfRound: false);
        else if (isTeamMode && c->Animation.NeedToPlayGetBackUpAnim) PlayGetBackUpAnimation(c);
        else
        {
            HandleHitTreeAnimation(f, c);
            if (c->Fields.StunTime > Fix.Zero) return;
            HandleMovementAnimation(c, input);
            HandleMovementBlendingAnimation(c);
            HandleJumpingAnimation(f, c);
            HandleEatingAnimation(f, c);
            PlayAnimationEvents(f, c);
            c->Animator.Speed = GetAnimatorSpeed(f, c);
            c->Animation.PreviousPosition = c->Transform.Position;
        }
    }

    static bool HasRoundEnded(Frame f) => f.Global->GameData.GameMode switch
    {
        GameMode.SoloClassic or GameMode.TeamClassic => Utils.IsCurrentGameState(f, GameState.RoundEnd),
        GameMode.TimedBattle or GameMode.ZombieTag => Utils.IsCurrentGameState(f, GameState.WaitForRoundEnd),
        _ => false,
    };

    static bool Is(PlayerCharacter* c, int parameter) => AnimatorSystem.Get(c->Animator, parameter) != Fix.Zero;
    static void Set(PlayerCharacter* c, int parameter, bool value) => AnimatorSystem.Set(ref c->Animator, parameter, value);
    static void Set(PlayerCharacter* c, int parameter, Fix value) => AnimatorSystem.Set(ref c->Animator, parameter, value);
    /// <summary>True in the tick of its trigger, false again in the next.</summary>
    static void Pulse(Frame f, PlayerCharacter* c, int parameter, int triggerFrame) => Set(c, parameter, !Is(c, parameter) && f.Number == triggerFrame);

    static void PlayWinAnimation(Frame f, PlayerCharacter* c)
    {
        ref var animation = ref c->Animation;
        if (Is(c, AnimatorParameters.Win)) Set(c, AnimatorParameters.Win, f.Number != animation.WinTriggerFrame + 1);
        else if (!animation.RoundResultAnimated)
        {
            animation.RoundResultAnimated = true;
            animation.WinTriggerFrame = f.Number;
            Set(c, AnimatorParameters.Movement, Fix.Zero);
            Set(c, AnimatorParameters.Win, true);
        }
    }

    /// <summary>Goes on for as long as the character is caught or the round is over.</summary>
    static void PlayLoseAnimation(Frame f, PlayerCharacter* c, bool isEndOfRound)
    {
        ref var animation = ref c->Animation;
        if (Is(c, AnimatorParameters.Lose)) Set(c, AnimatorParameters.Lose, f.Number != animation.LoseTriggerFrame + 1);
        else
        {
            animation.RoundResultAnimated |= isEndOfRound;
            animation.LoseTriggerFrame = f.Number;
            Set(c, AnimatorParameters.Movement, Fix.Zero);
            Set(c, AnimatorParameters.Lose, true);
        }
    }

    static void PlayGetBackUpAnimation(PlayerCharacter* c)
    {
        bool isOver = Is(c, AnimatorParameters.GetBackUp);
        if (isOver) c->Animation.NeedToPlayGetBackUpAnim = false;
        Set(c, AnimatorParameters.IsCaught, !isOver);
        Set(c, AnimatorParameters.GetBackUp, !isOver);
    }

    static void HandleHitTreeAnimation(Frame f, PlayerCharacter* c)
    {
        if (Is(c, AnimatorParameters.HitTree))
        {
            Set(c, AnimatorParameters.HitTree, false);
            Set(c, AnimatorParameters.Movement, Fix.Zero);
        }
        else if (c->Animation.StunTriggerFrame == f.Number)
        {
            c->Animator.Speed = 1;
            Set(c, AnimatorParameters.HitTree, true);
            c->Body.Velocity = default;
            f.Events.CharacterStunned(c->EntityRef, IsStunned: true, c->Fields.StunTime);
        }
    }

    static void HandleMovementAnimation(PlayerCharacter* c, Input* input)
    {
        ref var animation = ref c->Animation;
        var magnitude = input->MovementType switch
        {
            MovementType.Idle or MovementType.Eating => Fix.Zero,
            _ when c->Bot.IsBot && c->Body.Velocity == default => Fix.Zero, // has arrived and has not decided yet where to go next
            MovementType.Sneak => SneakMagnitude,
            MovementType.Walk => WalkMagnitude,
            MovementType.Sprint => Fix.One,
            _ => c->Bot.IsBot ? Fix.Zero : input->RawMovement.Length,
        };
        bool wasAndIsBelowOne = magnitude < Fix.One && animation.MovementMagnitude < Fix.One;
        animation.MovementMagnitude = magnitude;
        if (magnitude == AnimatorSystem.Get(c->Animator, AnimatorParameters.Movement)) return;
        if (!wasAndIsBelowOne) (animation.LastFootIndex, animation.LastAnimatorTime, animation.LastEvent) = (0, 0, AnimationEventType.None);
        Set(c, AnimatorParameters.Movement, magnitude);
    }

    /// <summary>How far the character leans into a turn.</summary>
    static void HandleMovementBlendingAnimation(PlayerCharacter* c)
    {
        Fix straight = Fix.Ratio(3, 100), turning = Fix.Ratio(1, 5);
        c->Animation.AnimDirection = Fix.Lerp(straight, turning, (c->Fields.LastRotationForAnim - c->Transform.Rotation) * 2);
        c->Fields.LastRotationForAnim = c->Transform.Rotation;
        Set(c, AnimatorParameters.Direction, c->Animation.AnimDirection);
    }

    static void HandleJumpingAnimation(Frame f, PlayerCharacter* c)
    {
        Set(c, AnimatorParameters.IsJumping, c->Jump.IsJumping);
        if (c->Jump.IsJumping) Pulse(f, c, AnimatorParameters.Jump, c->Animation.JumpTriggerFrame);
    }

    static void HandleEatingAnimation(Frame f, PlayerCharacter* c)
    {
        var head = f.GetHeadCollider(c->Fields.HeadCollider);
        if (!Utils.IsPrey(c) || head == null) return;
        Set(c, AnimatorParameters.IsEating, head->Feeding.IsEating || head->Feeding.HasMoreToEat);
        Pulse(f, c, AnimatorParameters.EatTrigger, c->Animation.EatTriggerFrame);
    }

    static Fix GetAnimatorSpeed(Frame f, PlayerCharacter* c)
    {
        var spec = f.SpecOf(c);
        var speed = c->Movement.MovementType switch
        {
            MovementType.Sneak => spec.SneakAnimatorSpeed,
            MovementType.Walk => spec.WalkAnimatorSpeed,
            MovementType.Sprint => Fix.Max(spec.SprintAnimatorSpeedMinimum, GetSprintAnimatorSpeed(c, spec)),
            _ => Fix.One,
        };
        return c->Boost.SpeedBoostTimeLeft > Fix.Zero ? speed + c->Boost.SpeedBoostFactor / 2 : speed;
    }

    static Fix GetSprintAnimatorSpeed(PlayerCharacter* c, CharacterSpec spec) =>
        spec.SprintAnimatorSpeedMultiplier * c->Movement.Speed / (c->Stats.MaximumSpeed * (1 + Fix.Ratio(1, 4)));
}
