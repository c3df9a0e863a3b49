using Velmora.Game.Match.Bridge;
using Velmora.Sim;

namespace Velmora.Game.Match.Views.Characters;

/// <summary>Remembers which grass an animal's head and tail touch.</summary>
public sealed class QuantumPlayerHidingController
{
    public const short NoRegion = -1;

    public bool isQuantumHeadCollided { get; private set; }
    public short quantumHeadGrassRegion { get; private set; } = NoRegion;
    public bool isQuantumTailCollided { get; private set; }
    public short quantumTailGrassRegion { get; private set; } = NoRegion;

    /// <summary>What cannot be read stays as it was.</summary>
    public unsafe void Track(in PlayerCharacter character)
    {
        if (QuantumHelpers.GetCurrentFrame() is not { } f) return;
        var head = f.GetHeadCollider(character.Fields.HeadCollider);
        if (head != null) (isQuantumHeadCollided, quantumHeadGrassRegion) = (head->Fields.IsCollided, head->Fields.GrassRegionCollided);
        var tail = f.GetTailCollider(character.Fields.TailCollider);
        if (tail != null) (isQuantumTailCollided, quantumTailGrassRegion) = (tail->Fields.IsCollided, tail->Fields.GrassRegionCollided);
    }
}
