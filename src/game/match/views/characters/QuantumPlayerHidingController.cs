using Velmora.Game.Match.Play;
using Velmora.Sim;

namespace Velmora.Game.Match.Views.Characters;

/// <summary>Remembers whether an animal's head is in tall grass.</summary>
public sealed class QuantumPlayerHidingController
{
    public bool isQuantumHeadCollided { get; set; }

    /// <summary>What cannot be read stays as it was.</summary>
    public unsafe void Track(in PlayerCharacter character)
    {
        if (QuantumHelpers.GetCurrentFrame() is not { } f) return;
        var head = f.GetHeadCollider(character.Fields.HeadCollider);
        if (head != null) isQuantumHeadCollided = head->Fields.IsCollided;
    }
}
