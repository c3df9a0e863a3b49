namespace Velmora.Game.Match.Controls;

// The keyboard is a second hand on the same stick.
public partial class Joystick
{
    const float nearCentre = 0.25f, halfway = 0.65f;
    bool heldByKeys;

    void FollowKeys()
    {
        if (IsPointerDown && !heldByKeys) return;
        var way = new Vector2(Way(Key.D, Key.Right) - Way(Key.A, Key.Left), Way(Key.W, Key.Up) - Way(Key.S, Key.Down));
        if (way == default)
        {
            if (heldByKeys) OnPointerUp();
            heldByKeys = false;
            return;
        }
        var centre = Home - ScreenPointToAnchoredPosition(default);
        if (!heldByKeys) OnPointerDown(centre);
        heldByKeys = true;
        float push = App.Input.IsDown(Key.Shift) ? 1 : App.Input.IsDown(Key.Control) ? nearCentre : halfway;
        OnDrag(centre + Vector2.Normalize(way) * background.Size / 2 * push);
    }

    int Way(Key letter, Key arrow) => App.Input.IsDown(letter) || App.Input.IsDown(arrow) ? 1 : 0;
}
