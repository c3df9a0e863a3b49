using Velmora.Sim;

namespace Velmora.Game.Net.Schema;

/// <summary>A player of a room as shown to others.</summary>
public sealed record RoomPlayerInfo(int localPlayerIndex, string name, int rankPoints, AnimalType selectedPrey, AnimalType selectedPredator);
