using Velmora.Game.Core.Furniture;
using Velmora.Game.Core.Sound;

namespace Velmora.Game.Match.Hud;

/// <summary>
/// Tells what happens to the others, one line at a time. Lines wait for each other, but never for another
/// round, and pass faster when there are many.
/// </summary>
public sealed partial class MatchStatusUpdateText : Component
{
    internal const byte NoRound = 255;
    const int soon = 30; // ticks
    const float passing = 0.25f, reading = 1.5f, length = 2 * passing + reading; // seconds
    const float margin = 44, widest = 820;

    readonly Label statusText = new("", Theme.OverWorld.At(38)) { Align = Align.Centre };
    readonly Queue<RoundStatusUpdate> statusUpdateQueue = [];
    readonly Stack<int> frameNumberStack = [];
    readonly Animator animEffect;
    readonly InkPlate line = new("Line", 35, 0.72f);
    bool isCurrentlyDisplaying, hasGameEnded;

    /// <summary>Lines of other rounds come too late.</summary>
    public int CurrentRound { get; set; } = NoRound;

    public MatchStatusUpdateText()
    {
        animEffect = new(new State("Gone"), new State("Passing", length, Pass).To("Gone", atEnd: true));
        animEffect.Entered += state => { if (state == "Passing") SetCurrentlyDisplaying(); else SetNoLongerDisplaying(); };
    }

    public Element Build()
    {
        line.Opacity = 0;
        line.Add(statusText.Fill(margin / 2, 0, margin / 2, 0));
        return new Element("Feed") { this, animEffect, line.Centre(0, 70) };
    }

    /// <param name="forceDisplay">It takes the place of the line on the screen.</param>
    public void AddAndDisplayMatchStatus(RoundStatusUpdate statusUpdate, bool forceDisplay)
    {
        if (hasGameEnded) return;
        bool waits = isCurrentlyDisplaying && !forceDisplay;
        if (statusUpdate.frame != 0)
        {
            if (frameNumberStack.Count == 0 && !forceDisplay) frameNumberStack.Push(statusUpdate.frame);
            else if (waits && statusUpdateQueue.TryPeek(out var next) && next.status == statusUpdate.status)
            {
                if (frameNumberStack.Peek() + soon < statusUpdate.frame) return;
            }
            else if (!waits || statusUpdateQueue.Count > 0)
            {
                frameNumberStack.TryPop(out _);
                frameNumberStack.Push(statusUpdate.frame);
            }
        }
        if (!waits) DisplayStatus(statusUpdate);
        else
        {
            statusUpdateQueue.Enqueue(statusUpdate);
            animEffect.Speed = Pace;
        }
    }

    /// <summary>News are worth little when they are old: the more of them wait, the faster each passes.</summary>
    float Pace => statusUpdateQueue.Count switch { 0 => 1, 1 => 1.8f, _ => 2.6f };

    /// <summary>The match is over: nothing more is told.</summary>
    public void GameEnded()
    {
        hasGameEnded = true;
        line.FadeTo(0, 0.5f);
        statusUpdateQueue.Clear();
        frameNumberStack.Clear();
    }

    void DisplayStatus(RoundStatusUpdate update)
    {
        if (hasGameEnded || update.round != CurrentRound) return;
        statusText.Text = update.status;
        line.Size = line.Size with { X = MathF.Min(widest, new TextBlock(update.status, statusText.Type).Size.X + 2 * margin) };
        animEffect.Speed = Pace;
        animEffect.Enter("Passing");
        SoundManager.Instance?.PlaySoundFX(Random.Shared.Next(10) % 2 == 1 ? SoundManager.SoundFXIndex.Swish2 : SoundManager.SoundFXIndex.Swish1,
            randomPitch: true);
    }

    void SetCurrentlyDisplaying() => isCurrentlyDisplaying = !hasGameEnded;

    void SetNoLongerDisplaying()
    {
        if (hasGameEnded) return;
        isCurrentlyDisplaying = false;
        while (statusUpdateQueue.TryDequeue(out var next))
        {
            if (next.round != CurrentRound) continue;
            AddAndDisplayMatchStatus(next, forceDisplay: false);
            frameNumberStack.TryPop(out _);
            return;
        }
    }

    /// <summary>It slides in from above, stays, and goes on upwards.</summary>
    void Pass(float t)
    {
        if (hasGameEnded) return;
        float seconds = t * length, shown = Math.Clamp(MathF.Min(seconds, length - seconds) / passing, 0, 1);
        line.Opacity = shown;
        line.Position = new(0, (1 - shown) * (1 - shown) * 40, 0);
    }
}
