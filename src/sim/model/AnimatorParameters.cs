namespace Velmora.Sim;

/// <summary>What the rules tell a character's animator. Every animal's graph knows these.</summary>
public static class AnimatorParameters
{
    /// <summary>Pulses: set for one tick.</summary>
    public const int EatTrigger = 0, Jump = 2, Win = 5, Lose = 6, GetBackUp = 7, HitTree = 9;
    public const int IsEating = 1, IsJumping = 3, RoundRunning = 4, IsCaught = 8;
    /// <summary>0 standing, 0.2 sneaking, 0.5 walking, 1 running.</summary>
    public const int Movement = 32, Direction = 33;
}
