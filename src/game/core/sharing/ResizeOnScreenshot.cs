using Velmora.Game.Core.Events;

namespace Velmora.Game.Core.Sharing;

/// <summary>Larger or smaller than usual.</summary>
public sealed class ResizeOnScreenshot(float resizeScale, params GameScreen[] reactOnScreens) : ReactOnScreenshot(reactOnScreens)
{
    Vector3 scale;

    protected override void Pose() => (scale, Element.Scale) = (Element.Scale, new(resizeScale));
    protected override void Recover() => Element.Scale = scale;
}
