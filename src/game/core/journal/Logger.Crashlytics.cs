using Velmora.Game.Core.Services;

namespace Velmora.Game.Core.Journal;

// What led to a fault, and faults that the game survives.
public static partial class Logger
{
    public static void CrashlyticsBreadcrumb(string breadcrumbString, CrashlyticsBreadcrumbType breadcrumbType)
    {
        if (SetCrashlytisPlayerInfo()) Journal.Current?.Step($"{breadcrumbString} BreadcrumbType: {breadcrumbType}");
    }

    /// <param name="detailed">Adds where in the realtime service the player is.</param>
    public static void CrashlyticsBreadcrumb(MatchmakingLogEvent logEvent, CrashlyticsBreadcrumbType breadcrumbType, bool detailed = false,
        IReadOnlyDictionary<string, string>? additionalDetails = null, bool alsoLog = false)
    {
        if (!SetCrashlytisPlayerInfo()) return;
        string details = detailed ? string.Join(", ", GetStringDetails(additionalDetails).Select(d => $"{d.Key}: {d.Value}")) : "";
        Journal.Current?.Step($"{logEvent} BreadcrumbType: {breadcrumbType} Detailed: {details}");
        if (alsoLog) Log($"{logEvent}");
    }

    public static void CrashlyticsLog(string message, CrashlyticsSeverity severity, bool alsoLog = false, bool fromMatchmaking = false)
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
        if (App.Current.Device.Debug || CrashlyticsHelper.User is not { } user || Player is not { } player) return false;
        (user.Id, user.Name) = (player.PlayerId, player.DisplayName);
        return true;
    }

    public static Dictionary<string, string> GetStringDetails(IReadOnlyDictionary<string, string>? additionalDetails)
    {
        var details = App.Current.FindAll<IReportDetails>().SelectMany(source => source.ReportDetails).ToDictionary();
        details["Version"] = GameSystemFlags.GetGameAndPUNVersion();
        foreach (var (key, value) in additionalDetails ?? new Dictionary<string, string>()) details[key] = value;
        return details;
    }
}
