using Velmora.Game.Core.Sound;

namespace Velmora.Game.Match.Hud;

/// <summary>What is left of a timed round. The last ten seconds tick and press.</summary>
public sealed class QuantumTimer : Component
{
    const int lastSeconds = 10;
    readonly Label timerText = new("00:00", Theme.Heading.At(68)) { Align = Align.Centre };
    int lastTimeInt, shown = -1;

    public Element Build() => new Plate("Time", Theme.Card) { this, timerText.Fill(12, 4, 12, 4) };

    /// <param name="left">Seconds.</param>
    public void Show(float left)
    {
        int seconds = (int)left;
        if (Active && left < lastSeconds)
        {
            if (seconds != lastTimeInt) Press(seconds);
            lastTimeInt = seconds;
        }
        if (seconds == shown) return;
        shown = seconds;
        timerText.Text = $"{seconds / 60:00}:{seconds % 60:00}";
        timerText.Color = left < lastSeconds ? Theme.Bad : Theme.Ink;
    }

    void Press(int seconds)
    {
        SoundManager.Instance?.PlayClockTickingSound();
        Node.Punch(seconds < 5 ? 0.22f : 0.12f, 0.3f, 1);
    }
}
