namespace Velmora.Game.Match.Views.Fog;

/// <summary>Somebody through whose eyes the player sees. Switch it on and off with the component.</summary>
public sealed class FogOfWarRevealer : Component
{
    /// <summary>How far it sees, in metres.</summary>
    public float ViewRadius { get; set; } = 20;

    /// <summary>Within this distance nothing hides from it.</summary>
    public float UnobscuredRadius { get; set; } = 1;
}
