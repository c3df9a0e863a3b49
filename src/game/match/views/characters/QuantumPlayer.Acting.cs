using Velmora.Game.Content;
using Velmora.Game.Content.Animals;
using Velmora.Game.Content.Effects;
using Velmora.Lockstep;
using Velmora.Sim;

namespace Velmora.Game.Match.Views.Characters;

// The model acts as the match says: it leaps over what lies in the way, grazes, pants, is stunned, caught and freed.
public sealed partial class QuantumPlayer
{
    const float leapHeight = 0.75f, pounceTime = 0.45f, standing = 1.2f, biteTime = 0.38f;

    /// <summary>The animations of the match; all others follow from the animal's speed.</summary>
    static readonly Dictionary<string, Act> acts = new()
    {
        ["Sneak"] = Act.Sneak, ["Eat"] = Act.Eat, ["Jump"] = Act.Jump, ["Hit"] = Act.Stunned, ["Caught"] = Act.Caught, ["GetUp"] = Act.Win, ["Win"] = Act.Win, ["Lose"] = Act.Lose,
    };

    static readonly Vector3 rim = new(0.3f, 0.36f, 0.26f);

    readonly Particles blades = Puffs.Leaves(Color.Hex("#F4EE8A"), Color.Hex("#8FC24A"));
    readonly Particles sweat = Puffs.Splash();
    float flight, pounceLeft;
    Vector3 flash;
    double nextBite;

    void Perform(Frame f)
    {
        float time = App.Clock.Delta;
        pounceLeft -= time;
        flash *= MathF.Exp(-time * 7);
        animal.Act = ActOf(f);
        animal.Glow = rim * (1 - animal.Opacity) + flash;
        Appear();
        Fly(f, time);
        Breathe();
    }

    Act ActOf(Frame f)
    {
        if (character.Fields.IsCaught) return Act.Caught;
        if (character.Fields.StunTime > 0) return Act.Stunned;
        if (pounceLeft > 0) return Act.Pounce;
        bool stands = animal.Speed < standing;
        string state = f.Assets.Find<AnimatorGraph>(character.Animator.Graph)?.States[character.Animator.State].Name ?? "";
        var act = acts.GetValueOrDefault(state, Act.Move);
        if (act == Act.Win && !stands) return Act.Move; // freed, and off at once
        return act == Act.Move && stands && IsTired ? Act.Rest : act;
    }

    bool IsDrawn => animal is { Active: true, Opacity: > 0 };

    /// <summary>While its bar is red.</summary>
    bool IsTired => !character.Zombie.IsZombie && character.Stamina.Stamina.ToFloat() * 100 <= character.Stats.BaseStamina.ToFloat() * staminaBar.lowValuePercentage;

    /// <summary>The match knows no height; a leap lasts as long as it says.</summary>
    void Fly(Frame f, float time)
    {
        flight = character.Jump.IsJumping ? flight + time : 0;
        float whole = f.Assets.Find<CharacterSpec>(character.Fields.CharacterSpec)!.JumpLandingTimer.ToFloat(), t = Math.Clamp(flight / whole, 0, 1);
        float height = 4 * t * (1 - t) * leapHeight;
        body.Position = new(0, height > 0 ? height : MathF.Max(0, body.Position.Y - 6 * time), 0);
    }

    /// <summary>Food comes faster than anybody can bite.</summary>
    void OnPreyFeeding(EventPreyFeeding e)
    {
        if (!IsMine(e.PreyEntityRef) || App.Clock.Now < nextBite) return;
        nextBite = App.Clock.Now + biteTime;
        Say("biteSfx", 0.7f);
        if (IsDrawn) blades.Emit(12);
    }

    void OnPredatorCaughtPrey(EventPredatorCaughtPrey e)
    {
        if (IsMine(e.PredatorEntityRef)) pounceLeft = pounceTime;
        if (!IsMine(e.PreyEntityPref)) return;
        flash = new(0.9f, 0.35f, 0.3f);
        particleFX.Ripple(Palette.RingFoe, 3.4f);
        particleFX.stunnedEffect.ToggleStunEffect(true); // until the match says that it is free again
        Say("caughtSfx");
    }

    void OnPreySavedPrey(EventPreySavedPrey e)
    {
        if (!IsMine(e.PreyWhoGotSavedEntityRef) || !character.Fields.IsCaught) return; // it is also told when somebody who bumped into a tree comes to
        flash = new(0.5f, 0.6f, 0.4f);
        particleFX.Ripple(Palette.Prey, 3);
        Say("rescuedSfx");
    }

    void Crash()
    {
        flash = new(0.5f);
        crashSfx.Play();
    }
}
