using Velmora.Sim;

namespace Velmora.Game.Profile.Players;

/// <summary>A player of a room as other players are shown it.</summary>
public sealed class CustomGamePlayerInfoObject
{
    public string playerName = "";
    public int rankPoints;
    public AnimalType selectedPrey, selectedPredator;
    public string selectedPreySkin = "", selectedPredatorSkin = "";
}
