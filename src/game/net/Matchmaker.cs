using Velmora.Sim;

namespace Velmora.Game.Net;

/// <summary>One wish for a match: what is to be played, with how many, and against whom.</summary>
public sealed class Matchmaker
{
    public GameMode gameMode;
    public bool isRanked;
    public RematchInfo? rematchInfo;

    /// <summary>Played on this machine, against bots.</summary>
    public bool forceBot;
}
