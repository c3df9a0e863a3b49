using Velmora.Game.Core;

namespace Velmora.Game.Profile.Events;

/// <summary>What the preferences remember of seasonal events, as the account last told.</summary>
public static class EventFlags
{
    public static bool IsMidsummer21() => IsEventOngoing("midsummer21");
    public static bool IsHalloween21() => IsEventOngoing("halloween21");
    public static bool IsChristmas21() => IsEventOngoing("christmas21");

    /// <param name="text">A part of its code: events of several days have a code for each.</param>
    public static bool IsEventOngoing(string text) => GetCurrentEventCodes().Exists(code => code.Contains(text));

    public static List<string> GetCurrentEventCodes()
    {
        var stored = App.Current.Preferences;
        var codes = new List<string>();
        for (int i = 0; i < stored.Get(GameFlagKeys.EventsRunningKey); i++)
        {
            string key = $"{GameFlagKeys.EventCodeKey}_{i}";
            if (stored.Has(key)) codes.Add(stored.Get(key, ""));
            else Logger.LogWarning($"### Events - GetCurrentEventCodes - key: {key} Does not exist");
        }
        return codes;
    }

    /// <summary>Pairs of an event's code and whether its reward was taken.</summary>
    public static void SetCurrentEventCodes(IReadOnlyList<(string Code, bool ObtainedReward)> events)
    {
        var stored = App.Current.Preferences;
        stored.Set(GameFlagKeys.EventsRunningKey, events.Count);
        for (int i = 0; i < events.Count; i++)
        {
            stored.Set($"{GameFlagKeys.EventCodeKey}_{i}", events[i].Code);
            stored.Set(events[i].Code + GameFlagKeys.ObtainedRewardKey, events[i].ObtainedReward ? 1 : 0);
        }
    }
}
