namespace Velmora.Game.Match.Bridge;

/// <summary>The axes a joystick uses.</summary>
public enum AxisOptions { Both, Horizontal, Vertical }
