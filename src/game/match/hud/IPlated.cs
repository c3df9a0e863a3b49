namespace Velmora.Game.Match.Hud;

/// <summary>A character whose name plate keeps its size on the screen while the camera comes closer.</summary>
public interface IPlated
{
    Node? canvases { get; }
}
