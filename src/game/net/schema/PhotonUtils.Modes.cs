using Velmora.Game.Core.Journal;
using Velmora.Sim;

namespace Velmora.Game.Net.Schema;

// Modes as records of play name them.
public static partial class PhotonUtils
{
    /// <summary>With the size of its teams where there are several.</summary>
    public static string GetGameModeFirebaseParamValue(GameMode gameMode, int targetPlayers) => (gameMode, targetPlayers) switch
    {
        (GameMode.TeamClassic, 4) => QRVAnalytics.ParamValue.TeamClassic2v2,
        (GameMode.TeamClassic, 6) => QRVAnalytics.ParamValue.TeamClassic3v3,
        (GameMode.TeamClassic, 8) => QRVAnalytics.ParamValue.TeamClassic4v4,
        _ => $"{gameMode}",
    };
}
