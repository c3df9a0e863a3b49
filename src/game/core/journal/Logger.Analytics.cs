using Velmora.Game.Core.Events;

namespace Velmora.Game.Core.Journal;

// How the game is played.
public static partial class Logger
{
    /// <summary>These tell on which map.</summary>
    static readonly string[] wins =
        [QRVAnalytics.Event.SoloPreyWin, QRVAnalytics.Event.SoloPredatorWin, QRVAnalytics.Event.TeamPreyWin,
            QRVAnalytics.Event.TeamPredatorWin, QRVAnalytics.Event.ZombiesWin, QRVAnalytics.Event.SurvivorsWin];

    static IJournalPlayer? Player => App.Current.Find<IJournalPlayer>();

    /// <param name="firebaseEventParam">One of <see cref="QRVAnalytics.Event"/>.</param>
    /// <param name="additionalParams">Numbers, texts, yes or no, and names; anything else is left out.</param>
    public static void FirebaseLog(string? firebaseEventParam, IReadOnlyDictionary<string, object?>? additionalParams = null)
    {
        if (firebaseEventParam is null) return;
        if (App.Current.Device.Debug || Player is not { IsFirebaseAnalyticsEnabled: true } player)
        {
            CrashlyticsBreadcrumb(firebaseEventParam, CrashlyticsBreadcrumbType.Log); // only here: crash reports tell the events that were written, too
            return;
        }
        string name = wins.Contains(firebaseEventParam) && player.LastSelectedMap is { Length: > 0 } map ? $"{firebaseEventParam}_{map}" : firebaseEventParam;
        Journal.Current?.Event(name,
            from p in additionalParams ?? new Dictionary<string, object?>() let value = Told(p.Value) where value is not null select (p.Key, value));
    }

    public static void FirebaseLog(string firebaseEventParam, string key, object? value) =>
        FirebaseLog(firebaseEventParam, new Dictionary<string, object?> { [key] = value });

    /// <param name="button">One of <see cref="QRVAnalytics.ParamValue"/>.</param>
    public static void ButtonClicked(string button) => FirebaseLog(QRVAnalytics.Event.ButtonClicked, QRVAnalytics.ParamKey.Button, button);

    /// <summary>Gold or gems were earned or spent.</summary>
    public static void FirebaseLogCurrency(string currency, long change)
    {
        if (change != 0) FirebaseLog(change > 0 ? "earn_virtual_currency" : "spend_virtual_currency", Amount(currency, Math.Abs(change)));
    }

    public static IReadOnlyDictionary<string, object?> Amount(string currency, long value) =>
        new Dictionary<string, object?> { ["virtual_currency_name"] = currency, ["value"] = value };

    /// <param name="key">One of <see cref="QRVAnalytics.UserProperty"/>.</param>
    public static void SetFirebaseUserProperty(string key, string value)
    {
        if (Player is { IsFirebaseAnalyticsEnabled: true }) Journal.Current?.UserProperty(key, value);
    }

    public static void FirebaseSwitchScreen(GameScreen gameScreen)
    {
        if (Player is not { } player) return;
        if (player.IsFirebaseAnalyticsEnabled) Journal.Current?.Screen($"{gameScreen}");
        else CrashlyticsBreadcrumb($"Switched screen: {gameScreen}", CrashlyticsBreadcrumbType.Navigation);
    }

    static object? Told(object? value) => value switch
    {
        int or long or float or double or string => value,
        bool yes => yes ? "true" : "false",
        Enum name => $"{name}",
        _ => null,
    };
}
