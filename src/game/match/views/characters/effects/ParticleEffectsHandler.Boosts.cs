using Velmora.Game.Content.Effects;
using Velmora.Game.Core.Catalogue;

namespace Velmora.Game.Match.Views.Characters.Effects;

// What surrounds an animal for a while.
public sealed partial class ParticleEffectsHandler
{
    static readonly Color speedEffectColor = ColorUtils.GetColor(GameColors.SpeedTrail), staminaEffectColor = ColorUtils.GetColor(GameColors.StaminaTrail);
    readonly Node speedEffect, staminaEffect, invulShieldObject;
    readonly Particles speedParticle = Puffs.Sparkles(speedEffectColor), staminaParticle = Puffs.Sparkles(staminaEffectColor);

    public void DisplaySpeedEffect(bool enableBoost) => DisplayBoost(speedEffect, speedParticle, speedEffectColor, enableBoost);
    public void DisplayStaminaEffect(bool enableBoost) => DisplayBoost(staminaEffect, staminaParticle, staminaEffectColor, enableBoost);
    public void ToggleInvulShield(bool enable) => Appear(invulShieldObject, enable, 0.25f);

    void DisplayBoost(Node aura, Particles particles, Color color, bool isOn)
    {
        Appear(aura, isOn, fade);
        Toggle(particles, isOn);
        Node.Change("circle color", circleEffect.Color, isOn ? color : circleDefaultColor, fade, c => circleEffect.Color = c);
    }

    /// <summary>
    /// Grows or shrinks it. It is switched off when it has shrunk; if it was wanted again before, the growing
    /// has replaced the shrinking and its end.
    /// </summary>
    static void Appear(Node effect, bool isOn, float seconds)
    {
        if (isOn) effect.Active = true;
        var growth = effect.ScaleTo(isOn ? 1 : 0, seconds, isOn ? Ease.Back : Ease.Out);
        if (!isOn) growth.Then(() => effect.Active = false);
    }
}
