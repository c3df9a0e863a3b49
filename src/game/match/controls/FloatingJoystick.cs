namespace Velmora.Game.Match.Controls;

/// <summary>A joystick that comes to where it is touched.</summary>
public sealed class FloatingJoystick : Joystick
{
    protected override Vector2 Home => new(0, -300);

    protected override void OnStart()
    {
        base.OnStart();
        background.Position = new(Home, 0);
        background.Active = false;
    }

    public override void OnPointerDown(Vector2 pointer)
    {
        if (!acceptInput) return;
        background.Position = new(ScreenPointToAnchoredPosition(pointer), 0);
        background.Active = true;
        base.OnPointerDown(pointer);
    }

    public override void OnPointerUp()
    {
        background.Active = false;
        base.OnPointerUp();
    }
}
