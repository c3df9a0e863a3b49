using Velmora.Game.Core.Events;
using Velmora.Game.Core.Screens;

namespace Velmora.Game.Core.Sharing;

/// <summary>Makes an element look its best while a picture is taken. Afterwards it is as before.</summary>
/// <param name="reactOnScreens">Where the picture has to be taken; on the main screen if none is named.</param>
public abstract class ReactOnScreenshot(params GameScreen[] reactOnScreens) : Component
{
    bool hasReacted;

    protected Element Element => (Element)Node;

    protected override void OnActivate() => Hear(GameEvents.Instance?.OnToggleForScreenshot, OnScreenshotReact);

    /// <summary>The player has left the screen before the picture was taken.</summary>
    protected override void OnDeactivate() => OnScreenshotReact(before: false);

    void OnScreenshotReact(bool before)
    {
        if (before == hasReacted || before && !(reactOnScreens is [] ? [GameScreen.Main] : reactOnScreens).Contains(ScreenUtils.CurrentScreen())) return;
        hasReacted = before;
        if (before) Pose();
        else Recover();
    }

    protected abstract void Pose();
    protected abstract void Recover();
}
