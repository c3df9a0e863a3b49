using Velmora.Game.Core.Events;

namespace Velmora.Game.Core.Sharing;

/// <summary>Buttons and the like have no business in a picture.</summary>
public sealed class ToggleOnScreenshot(params GameScreen[] reactOnScreens) : ReactOnScreenshot(reactOnScreens)
{
    Vector3 scale;

    protected override void Pose() => (scale, Element.Scale) = (Element.Scale, Vector3.Zero);
    protected override void Recover() => Element.Scale = scale;
}
