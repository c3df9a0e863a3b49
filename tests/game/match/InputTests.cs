using Velmora.Game.Match.Controls;
using Velmora.Game.Match.Play;
using Velmora.Sim;

namespace Velmora.Game.Tests.Match;

public class InputTests
{
    const float radius = 165;

    /// <summary>In radii of the stick: where the finger goes, and what comes of it.</summary>
    [Theory]
    [InlineData(0, 0.34f, MovementType.Sneak, 0, 0.34f)]
    [InlineData(0.36f, 0, MovementType.Walk, 0.36f, 0)]
    [InlineData(0, -0.91f, MovementType.Sprint, 0, -0.91f)]
    [InlineData(-3, 0, MovementType.Sprint, -1, 0)]
    public void The_stick_turns_reach_into_pace(float x, float y, MovementType pace, float right, float up)
    {
        var stick = new FloatingJoystick();
        var robot = Robot.With(stick.Build().Fill());
        robot.Touch("Joystick").Move(new Vector2(x, y) * radius);
        Assert.Equal(pace, stick.movementType);
        Assert.True(Vector2.Distance(new(right, up), stick.Direction) < 0.01f, $"{stick.Direction}");
        robot.Lift();
        Assert.Equal(default, stick.Direction);
    }

    [Fact]
    public void A_finger_that_came_too_early_need_not_be_lifted()
    {
        var stick = new FloatingJoystick();
        var robot = Robot.With(stick.Build().Fill());
        stick.OnToggleAcceptInput(false);
        robot.Touch("Joystick").Move(new(0, radius));
        Assert.False(stick.IsPointerDown);
        stick.OnToggleAcceptInput(true);
        robot.Move(new(radius, 0)).Move(new(radius, 0));
        Assert.True(stick is { IsPointerDown: true, movementType: MovementType.Sprint }, $"{stick.IsPointerDown} {stick.movementType}");
    }

    [Theory]
    [InlineData(Key.None, MovementType.Walk)]
    [InlineData(Key.Shift, MovementType.Sprint)]
    [InlineData(Key.Control, MovementType.Sneak)]
    public void Keys_push_the_same_stick(Key with, MovementType pace)
    {
        var stick = new FloatingJoystick();
        var robot = Robot.With(stick.Build().Fill()).Hold(with).Hold(Key.Up).Hold(Key.A);
        Assert.Equal(pace, stick.movementType);
        Assert.Equal(-stick.Horizontal, stick.Vertical, 0.001f);
        robot.App.Focus(false);
        robot.Frames(1);
        Assert.False(stick.IsPointerDown, "a stick that nobody holds stays pushed");
    }

    [Fact]
    public void An_animal_moves_from_the_countdowns_last_second_on_and_looks_where_it_last_went()
    {
        var player = new MatchPlayer();
        player.Begin(GameState.Countdown).Robot.Hold(Key.D).Wait(0.5f);
        Assert.Equal(default, Read());
        player.Until(() => MatchPlayer.State == GameState.Running);
        var moving = Read();
        Assert.Equal((1, 0, MovementType.Walk), (moving.Movement.X.ToInt(), moving.Movement.Y.ToInt(), moving.MovementType));
        Assert.Equal(-MathF.PI / 2, moving.LookAngle.ToFloat(), 0.001f);
        player.Robot.Release(Key.D);
        Assert.Equal(new Input { LookAngle = moving.LookAngle }, Read());

        Input Read() => player.App.Find<QuantumLocalInput>()!.EvaluateInput(QuantumHelpers.GetCurrentFrame()!, 0);
    }
}
