using Velmora.Sim;

namespace Velmora.Game.Match.Controller;

/// <summary>One player of a match, in short.</summary>
public sealed class MatchPlayerInfo
{
    public int team, actorId, avatarIcon;
    /// <summary>The player's slot in the match.</summary>
    public int quantumIndex;
    public string? name, playerId;
    public AnimalType selectedPrey = AnimalType.Warthog, selectedPredator = AnimalType.Hyena;
    public Emote[]? preyEmotes, predatorEmotes;
}
