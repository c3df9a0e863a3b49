namespace Velmora.Game.Tutorial;

/// <summary>The player's animal in the guided tutorial.</summary>
public sealed class LocalPlayer : Component
{
    /// <summary>What hangs over it.</summary>
    public Node? canvases { get; set; }
}
