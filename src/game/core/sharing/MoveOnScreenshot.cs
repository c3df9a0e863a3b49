using Velmora.Game.Core.Events;

namespace Velmora.Game.Core.Sharing;

/// <summary>To a place that others have left.</summary>
public sealed class MoveOnScreenshot(Vector3 movePosition, params GameScreen[] reactOnScreens) : ReactOnScreenshot(reactOnScreens)
{
    Vector3 position;

    protected override void Pose() => (position, Element.Position) = (Element.Position, movePosition);
    protected override void Recover() => Element.Position = position;
}
