namespace Velmora.Game.Match.Views.Characters.Effects;

public enum BodyColliderType { Head, Tail }

/// <summary>Marks the head or the tail of an animal's model, and knows which grass it is in.</summary>
public sealed class PlayerBodyCollider(BodyColliderType part) : Component
{
    public BodyColliderType type => part;
    public bool IsCollided { get; set; }
    public short regionCollided { get; set; } = QuantumPlayerHidingController.NoRegion;
}
