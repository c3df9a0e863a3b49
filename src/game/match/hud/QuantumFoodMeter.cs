using Velmora.Game.Match.Views.Characters;

namespace Velmora.Game.Match.Hud;

/// <summary>How much the prey have eaten of what wins them the round.</summary>
public sealed class QuantumFoodMeter : Component
{
    public void AssignIsLocalPlayerPrey(QuantumPlayer localPlayer, bool isLocalPlayerPrey, int targetScore = 2) { }
    public void InitializeFoodMeter() { }
}
