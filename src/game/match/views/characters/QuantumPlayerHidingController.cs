using Velmora.Game.Match.Play;
using Velmora.Game.Match.Views.Characters.Effects;
using Velmora.Sim;

namespace Velmora.Game.Match.Views.Characters;

/// <summary>Remembers which grass an animal's head and tail touch.</summary>
public sealed class QuantumPlayerHidingController
{
    public const short NoRegion = -1;

    public PlayerBodyCollider Head { get; } = new(BodyColliderType.Head);
    public PlayerBodyCollider Tail { get; } = new(BodyColliderType.Tail);

    public bool isQuantumHeadCollided => Head.IsCollided;
    public short quantumHeadGrassRegion => Head.regionCollided;
    public bool isQuantumTailCollided => Tail.IsCollided;
    public short quantumTailGrassRegion => Tail.regionCollided;

    /// <summary>What cannot be read stays as it was.</summary>
    public unsafe void Track(in PlayerCharacter character)
    {
        if (QuantumHelpers.GetCurrentFrame() is not { } f) return;
        var head = f.GetHeadCollider(character.Fields.HeadCollider);
        if (head != null) (Head.IsCollided, Head.regionCollided) = (head->Fields.IsCollided, head->Fields.GrassRegionCollided);
        var tail = f.GetTailCollider(character.Fields.TailCollider);
        if (tail != null) (Tail.IsCollided, Tail.regionCollided) = (tail->Fields.IsCollided, tail->Fields.GrassRegionCollided);
    }
}
