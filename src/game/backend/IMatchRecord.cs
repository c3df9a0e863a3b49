using Velmora.Sim;

namespace Velmora.Game.Backend;

/// <summary>How a match went, as the account service is told.</summary>
public interface IMatchRecord
{
    GameMode gameMode { get; }
    /// <summary>Scene name.</summary>
    string? map { get; }
    /// <summary>Where it was played.</summary>
    string? region { get; }
    /// <summary>This player, and whoever stood against him.</summary>
    RuntimePlayer? localPlayerInfo { get; }
    RuntimePlayer? opponentTeamInfo { get; }
    /// <summary>Seconds played.</summary>
    float matchDuration { get; }

    /// <summary>Round by round: 1-4-0.</summary>
    string RoundResultIntArrayToStringRepresentation();

    /// <summary>Whether the player's team has won.</summary>
    bool GetResultForPlayer(RuntimePlayer player);
}
