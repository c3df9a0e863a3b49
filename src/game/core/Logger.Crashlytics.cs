using Velmora.Game.Backend;
using Velmora.Game.Core.Analytics;
using Velmora.Game.Net;
using Velmora.Game.Net.Schema;
using Velmora.Game.Profile;

namespace Velmora.Game.Core;

// What led to a fault, and faults that the game survives.
public static partial class Logger
{
    public static void CrashlyticsBreadcrumb(string breadcrumbString, CrashlyticsBreadcrumbType breadcrumbType)
    {
        if (SetCrashlytisPlayerInfo()) Journal.Current?.Step($"{breadcrumbString} BreadcrumbType: {breadcrumbType}");
    }

    /// <param name="detailed">Adds where in the realtime service the player is.</param>
    public static void CrashlyticsBreadcrumb(MatchmakingLogEvent logEvent, CrashlyticsBreadcrumbType breadcrumbType, bool detailed = false,
        IReadOnlyDictionary<string, string>? additionalDetails = null, bool alsoLog = false, bool forEditorOnly = false)
    {
        if (!SetCrashlytisPlayerInfo()) return;
        string details = detailed ? string.Join(", ", GetStringDetails(additionalDetails).Select(d => $"{d.Key}: {d.Value}")) : "";
        Journal.Current?.Step($"{logEvent} BreadcrumbType: {breadcrumbType} Detailed: {details}");
        if (alsoLog) Log($"{logEvent}");
    }

    public static void CrashlyticsLog(string message, CrashlyticsSeverity severity, bool alsoLog = false, bool forEditorOnly = false, bool fromMatchmaking = false)
    {
        if (SetCrashlytisPlayerInfo())
        {
            string text = $"{message} Severity: {severity}";
            Journal.Current?.Report(fromMatchmaking ? new MatchmakingException(text) : new InvalidOperationException(text));
        }
        if (alsoLog && severity == CrashlyticsSeverity.Warning) LogWarning(message);
        if (alsoLog && severity == CrashlyticsSeverity.Error) LogError(message);
    }

    /// <summary>Puts down whose game it is. False when nothing is to be reported, as in developers' builds.</summary>
    public static bool SetCrashlytisPlayerInfo()
    {
        if (App.Current.Device.Debug || CrashlyticsHelper.User is not { } user || PlayerInfo.Instance is not { } player) return false;
        user.Id = BackendManager.Instance is { } accounts && accounts.IsBrainCloud() ? player.BCPlayerID : player.PlayerId;
        user.Name = player.DisplayName;
        return true;
    }

    public static Dictionary<string, string> GetStringDetails(IReadOnlyDictionary<string, string>? additionalDetails)
    {
        var client = Online.Client;
        var details = new Dictionary<string, string>
        {
            ["PlayerName"] = PlayerInfo.Instance?.DisplayName ?? "",
            ["Region"] = PhotonUtils.RetrieveRegionCodeAsString(),
            ["ConnectedAndReady"] = $"{client.IsReady}",
            ["Lobby"] = client.IsReady && client.IsInLobby ? client.LobbyName : "(None)",
            ["Room"] = client is { IsReady: true, Room: { } room } ? room.Name : "(None)",
            ["RoomCount"] = client.IsReady ? $"{client.RoomCount}" : "(Not connected)",
            ["PlayerCount"] = $"{client.PlayerCount}",
            ["Version"] = GameSystemFlags.GetGameAndPUNVersion(),
        };
        foreach (var (key, value) in additionalDetails ?? new Dictionary<string, string>()) details[key] = value;
        return details;
    }
}
