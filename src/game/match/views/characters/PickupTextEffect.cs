using Velmora.Game.Core.Catalogue;
using Velmora.Sim;

namespace Velmora.Game.Match.Views.Characters;

/// <summary>A text that pops up over an animal, rises and fades: points, and what it picked up.</summary>
public sealed class PickupTextEffect : Component
{
    const float seconds = 1.3f, rise = 90;
    const int large = 60, small = 44;

    readonly Label text = new("", Theme.OverWorld.At(large)) { Align = Align.Centre }, subtext = new("", Theme.OverWorld) { Align = Align.Centre };
    readonly Element both;
    readonly Animator animationClip;

    public PickupTextEffect()
    {
        both = new Element("Pop-up") { text.Centre(520, 70), subtext.Centre(520, 44, y: -50) }.With(e => e.Active = false);
        animationClip = new(new State("Idle"), new State("Pop", seconds, Pop).To("Idle", atEnd: true));
        animationClip.Entered += state => { if (state == "Idle") ScoreAnimationCompleted(); };
    }

    public Element Build() => new("Pop-ups") { this, animationClip, both };

    public void ScoreAnimation(int score, ScoreType scoreType)
    {
        (GameColors Color, string Text)? told = scoreType switch
        {
            ScoreType.CaughtPrey => (GameColors.Infected, "Catch!"),
            ScoreType.Assist => (GameColors.SpeedBoostText, "Assist!"),
            ScoreType.Survived => (GameColors.Prey, "Survivor!"),
            _ => null,
        };
        if (told is var (color, kind)) (text.Color, subtext.Color, subtext.Text) = (ColorUtils.GetColor(color), ColorUtils.GetColor(color), kind);
        Play($"{(score > 0 ? "+" : "")}{score}!!", large);
    }

    public void PickupAnimation(PickupType pickupType, int value)
    {
        var (color, size, told) = pickupType switch
        {
            PickupType.Gold => (GameColors.GoldPickupText, large, $"+ {value} <sprite index=1/>"),
            PickupType.Gem => (GameColors.GemPickupText, large, $"+ {value} <sprite index=0/>"),
            PickupType.Stamina => (GameColors.StaminaBoostText, small, "STAMINA BOOST!!"),
            _ => (GameColors.SpeedBoostText, small, "SPEED BOOST!!"),
        };
        text.Color = ColorUtils.GetColor(color);
        subtext.Text = "";
        Play(told, size);
    }

    public void ScoreAnimationCompleted() => both.Active = false;

    void Play(string told, int size)
    {
        (text.Text, text.FontSize) = (told, size);
        both.Active = true;
        animationClip.Enter("Pop");
    }

    void Pop(float t)
    {
        float swell = MathF.Min(1, t * 5);
        both.Scale = new(swell * (1.25f - 0.25f * MathF.Min(1, t * 3)));
        both.Position = new(0, rise * (1 - (1 - t) * (1 - t)), 0);
        both.Opacity = Math.Clamp((1 - t) * 4, 0, 1);
    }
}
