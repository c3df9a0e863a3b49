namespace Velmora.Game.Match.Views.Characters.Effects;

/// <summary>Keeps its node from turning with the animal that carries it.</summary>
public sealed class RotationFreeze : Component
{
    public bool shouldFreezeRotation { get; set; } = true;

    /// <summary>Again at the end of the frame, for an animal that others turn late.</summary>
    public bool forLocal { get; init; }

    protected override void OnUpdate() => Freeze();
    protected override void OnLateUpdate() { if (forLocal) Freeze(); }

    void Freeze() { if (shouldFreezeRotation) Node.WorldRotation = Quaternion.Identity; }
}
