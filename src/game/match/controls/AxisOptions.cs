namespace Velmora.Game.Match.Controls;

/// <summary>The axes a joystick uses.</summary>
public enum AxisOptions { Both, Horizontal, Vertical }
