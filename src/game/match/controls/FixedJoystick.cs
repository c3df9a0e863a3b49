namespace Velmora.Game.Match.Controls;

/// <summary>A joystick that stays in its place.</summary>
public sealed class FixedJoystick : Joystick;
