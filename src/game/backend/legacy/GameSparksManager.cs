using Velmora.Game.Match.Controller;
using Velmora.Sim;
using static Velmora.Game.Backend.BackendManager;

namespace Velmora.Game.Backend.Legacy;

/// <summary>The older account service's client. As long as there is no such service, everything asked of it fails.</summary>
public static class GameSparksManager
{
    /// <summary>How a classic match went.</summary>
    public static void RecordMatchDetailsv2(MatchInfo matchInfo, RuntimePlayer[] allPlayers, BackendResponseHandler responseHandler) =>
        App.Current.Post(() => responseHandler(RequestCode.RecordMatchDetails, ResponseCode.Failed, "There is no account service yet.", null));
}
