using System.Globalization;
using Velmora.Game.Core.Sound;

namespace Velmora.Game.Core.Furniture;

/// <summary>A text that counts to a number, with the sound of what is counted.</summary>
public sealed class AnimatedNumberText(Label numberText) : Component
{
    public enum AnimatedNumberType { None, Gold, Gem, Rank, Score }

    string prefix = "", suffix = "";
    float rate;
    bool shouldStart;

    public AnimatedNumberType type { get; init; }
    /// <summary>Seconds, however far it is.</summary>
    public float effectTime { get; set; } = 1;
    public float currentNumber { get; private set; }
    public float targetNumber { get; private set; }

    public void StartAnimation(int currentNumber, int targetNumber, string? prefix = null, string? suffix = null)
    {
        (this.currentNumber, this.targetNumber, rate, shouldStart) = (currentNumber, targetNumber, Math.Abs(targetNumber - currentNumber), true);
        (this.prefix, this.suffix) = (prefix ?? this.prefix, suffix ?? this.suffix);
    }

    protected override void OnStep()
    {
        if (!shouldStart) return;
        if (currentNumber != targetNumber)
        {
            float share = 1 - Math.Abs(targetNumber - currentNumber) / rate;
            if (type == AnimatedNumberType.Gold) SoundManager.Instance?.PlayCoinSFX(share);
            if (type == AnimatedNumberType.Gem) SoundManager.Instance?.PlayGemSFX(share);
            float step = Clock.StepLength * rate / effectTime;
            currentNumber += Math.Clamp(targetNumber - currentNumber, -step, step);
        }
        shouldStart = currentNumber != targetNumber;
        numberText.Text = string.Create(CultureInfo.InvariantCulture, $"{prefix}{(int)currentNumber}{suffix}");
    }
}
