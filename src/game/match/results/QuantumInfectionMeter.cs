using Velmora.Game.Match.Bridge;
using Velmora.Game.Match.Views.Characters;

namespace Velmora.Game.Match.Results;

/// <summary>How far an infection has spread, over the animal that has caught it.</summary>
/// <param name="infectionMeter">Its bar, on the same node.</param>
public sealed unsafe class QuantumInfectionMeter(Healthbar infectionMeter) : Component
{
    EntityView? view;
    bool isMaxValueSet;

    protected override void OnStart() => view = Node.FindInParents<EntityView>();

    public void Enable() => Node.Active = true;
    public void Hide() => Node.Active = false;

    protected override void OnStep()
    {
        if (isMaxValueSet || view is null || QuantumHelpers.GetQuantumPlayerCharacter(view.EntityRef) == null) return;
        infectionMeter.SetMaximumValue(1);
        isMaxValueSet = true;
    }
}
