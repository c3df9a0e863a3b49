using Velmora.Lockstep;

namespace Velmora.Game.Match.Hud;

/// <summary>Counts down to a round and calls the player to action.</summary>
public sealed class QuantumCountdownPanel : Component
{
    public bool isLocalPlayerPrey { get; set; }
    public EntityRef localPlayerEntityRef { get; set; }
}
