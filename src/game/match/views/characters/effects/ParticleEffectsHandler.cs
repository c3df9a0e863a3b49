using Velmora.Game.Content;
using Velmora.Game.Content.Animals;
using Velmora.Game.Content.Effects;
using Velmora.Game.Core.Catalogue;
using Velmora.Sim;

namespace Velmora.Game.Match.Views.Characters.Effects;

/// <summary>What an animal leaves on the ground and carries around itself: its circle, dust, prints, boosts, the shield, the stars of a stun.</summary>
public sealed partial class ParticleEffectsHandler : Component
{
    const float fade = 0.5f, hardestDust = 3;
    const int trailRate = 7, zombieTrailRate = 12, boostRate = 5;

    readonly GroundCircle circleEffect;
    readonly Ripples localPlayerDefaultCircle;
    readonly Particles dustParticle = Puffs.Dust(), trailParticle = Puffs.Trail(), speedTrailParticle = Puffs.Sparkles(speedEffectColor);
    readonly Func<Random, Particle> softDust;
    readonly Species species;
    float dustRate;

    public ParticleEffectsHandler(AnimalType kind, FootstepSounds steps)
    {
        species = Species.Of(kind);
        softDust = dustParticle.Birth;
        dustParticle.Birth = Dust;
        float radius = 0.62f + species.Rump * 0.8f;
        circleEffect = new(radius) { Ground = Ripples.Ground };
        localPlayerDefaultCircle = new(radius);
        footstepFX = new(steps, species.LegsApart);
        stunnedEffect = new(new(0, species.Hip + species.Chest + species.Head * 2, species.Length));
        (speedEffect, staminaEffect) = (Around("Speed", new Aura(speedEffectColor, radius), speedParticle),
            Around("Stamina", new Aura(staminaEffectColor, radius), staminaParticle));
        invulShieldObject = Around("Shield", new Shield(radius * 1.15f));
        infectionObject = new Node("Infection") { infectionParticles }.With(n => n.Active = false);
    }

    public FootstepFX footstepFX { get; }
    public StunnedEffect stunnedEffect { get; }

    /// <summary>To which the circle returns after a boost.</summary>
    public Color circleDefaultColor { get; private set; } = Palette.RingFoe;

    public Node Build() => new Node("Effects")
    {
        this, circleEffect, localPlayerDefaultCircle, footstepFX.Build(), stunnedEffect.Root, speedEffect, staminaEffect, invulShieldObject, infectionObject,
        new Node("Trail") { trailParticle, speedTrailParticle, dustParticle }.With(n => n.Position = new(0, 0, -species.Length)),
        new Node("Poof") { zombiePoof1, zombiePoof2 }.With(n => n.Position = new(0, species.Hip, 0)),
    };

    /// <summary>Gold for the player, blue for friends, red for foes and for the infected.</summary>
    public void SetDefaultCircleColor(bool isLocalPlayer, bool isTeammate, bool isInfected)
    {
        localPlayerDefaultCircle.IsOwn = isLocalPlayer;
        circleEffect.Color = circleDefaultColor = isInfected
            ? ColorUtils.GetColor(GameColors.Infected)
            : isLocalPlayer ? Palette.RingMe : isTeammate ? Palette.RingFriend : Palette.RingFoe;
    }

    /// <summary>A moment that is seen from afar.</summary>
    public void Ripple(Color color, float reach) => localPlayerDefaultCircle.Run(color, reach);

    public void UpdateFootprints(float speed) => footstepFX.UpdateFootprints(speed);

    /// <summary>Runners raise a trail of dust; what makes them faster sparkles.</summary>
    public void SetTrailEffect(MovementType movementType, float speed, float maxSpeed, bool hasSpeedBoost, bool isZombie, bool hasAccelerationBoost)
    {
        bool isBoosted = hasSpeedBoost || hasAccelerationBoost;
        float share = maxSpeed > 0 ? speed / maxSpeed : 0;
        trailParticle.Rate = isZombie ? zombieTrailRate : trailRate * share;
        Toggle(trailParticle, movementType == MovementType.Sprint && share > 0.5f);
        speedTrailParticle.Rate = boostRate;
        Toggle(speedTrailParticle, isBoosted);
    }

    /// <param name="rate">How sharp the turn was, or how hard the landing.</param>
    public void PlayDustAnimation(float rate)
    {
        if (!dustParticle.Active) return; // it would wait there and puff when the animal comes in sight
        dustRate = rate = MathF.Min(rate, hardestDust);
        dustParticle.Emit((int)(rate * 1.5f));
    }

    /// <summary>The harder, the larger and the longer.</summary>
    Particle Dust(Random random) => softDust(random) with { Life = dustRate * 0.15f, Size = dustRate * 0.25f };

    /// <summary>Fades the circle with the animal. Whoever has faded leaves no other trace either.</summary>
    public void ToggleCircleEffectsTransparency(bool isOpaque)
    {
        float opacity = isOpaque ? 1 : 0;
        if (isOpaque) Node.Active = true;
        if (circleEffect.Opacity != opacity)
            Node.Change("circle", circleEffect.Opacity, opacity, fade, v => circleEffect.Opacity = v).Then(() => Node.Active = isOpaque);
        if (speedEffect.Active) Toggle(speedParticle, isOpaque);
        if (staminaEffect.Active) Toggle(staminaParticle, isOpaque);
    }

    static void Toggle(Particles particles, bool emits) { if (emits) particles.Play(); else particles.Stop(); }

    /// <summary>Grows around the animal when it is switched on; off, it takes no time.</summary>
    static Node Around(string name, params Component[] parts)
    {
        var node = new Node(name) { Active = false, Scale = default };
        foreach (var part in parts) node.Add(part);
        return node;
    }
}
