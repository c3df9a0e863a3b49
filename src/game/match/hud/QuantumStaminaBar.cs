using Velmora.Game.Match.Views.Characters;

namespace Velmora.Game.Match.Hud;

/// <summary>Keeps an animal's stamina bar up to date. An empty one flashes.</summary>
public sealed class QuantumStaminaBar(QuantumPlayer view, Healthbar staminaBar, Element bar) : Component
{
    bool isMaxValueSet, isEmpty;

    protected override unsafe void OnStep()
    {
        var character = view.GetQuantumEntity();
        if (character == null) return;
        if (!isMaxValueSet) staminaBar.SetMaximumValue(character->Stats.BaseStamina.ToFloat());
        isMaxValueSet = true;
        bool wasEmpty = isEmpty;
        isEmpty = character->Stamina.Stamina <= 0;
        if (isEmpty && !wasEmpty) bar.Punch(0.25f, 0.5f);
        staminaBar.SetValueFromQuantum(character->Stamina.Stamina.ToFloat());
    }
}
