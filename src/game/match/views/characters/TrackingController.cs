namespace Velmora.Game.Match.Views.Characters;

/// <summary>Shows the local player whom it can see, and what is near.</summary>
public sealed class TrackingController : Component
{
    public void StartTrackingForLocalPlayer(QuantumPlayer localPlayer, QuantumPlayer[] allPlayers) { }
    public void StopTracking() { }
    public bool shouldTrack { get; set; }
}
