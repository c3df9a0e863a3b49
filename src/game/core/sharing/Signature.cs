using Velmora.Game.Core.Events;
using Velmora.Game.Core.Furniture;

namespace Velmora.Game.Core.Sharing;

/// <summary>The game's name. It waits below the screen, and comes into pictures where buttons have left room.</summary>
static class Signature
{
    const float middle = 540, below = 2100;

    /// <param name="place">How far from the upper edge.</param>
    public static Element At(float place, params GameScreen[] screens) =>
        new GameName(210) { new MoveOnScreenshot(new(middle, -place, 0), screens) }.At(0, below, 2 * middle, 260);
}
