namespace Velmora.Game.Match.Bridge;

/// <summary>A joystick that stays in its place.</summary>
public sealed class FixedJoystick : Joystick;
