namespace Velmora.Game.Core.Events;

/// <summary>At whom the camera looks for a while. Times are in seconds.</summary>
public sealed class FocusPlayerArgs
{
    public Node? target { get; set; }
    public bool zoom { get; set; }
    public bool blockInput { get; set; }
    public float delayTime { get; set; }
    public float focusTime { get; set; }
}
