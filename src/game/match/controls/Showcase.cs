namespace Velmora.Game.Match.Controls;

static class Showcase
{
    /// <summary>
    /// Sticks that stay in their places: a free one, which soon shows how it is moved, one that knows only left
    /// and right, and one that knows only up and down.
    /// </summary>
    [Exhibit("match/sticks", Seconds = 2)]
    internal static Node Sticks()
    {
        FixedJoystick[] all =
        [
            new() { idleTimeout = 1 }, new() { AxisOptions = AxisOptions.Horizontal, SnapX = true },
            new() { AxisOptions = AxisOptions.Vertical, SnapY = true, HandleRange = 0.6f, DeadZone = 0.2f },
        ];
        var room = new Element();
        for (int i = 0; i < all.Length; i++) room.Add(all[i].Build().At(0, 60 + i * 600, 1080, 600));
        return room.Fill();
    }
}
