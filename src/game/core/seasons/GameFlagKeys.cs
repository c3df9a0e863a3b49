namespace Velmora.Game.Core.Seasons;

/// <summary>Names under which the preferences keep what is known of seasonal events.</summary>
public static class GameFlagKeys
{
    public const string EventsRunningKey = "EVRK";
    /// <summary>Followed by "_" and the number of the running event.</summary>
    public const string EventCodeKey = "EVCK";
    public const string NextEventCodeKey = "NEVCK";

    // These stand behind an event's code.
    public const string ObtainedRewardKey = "ORK";
    public const string EventRewardKey = "EVRWDK";
    public const string NextEventTimeLeftKey = "NEVTLK";
    public const string NextEventClaimableTimeKey = "NEVCTK";
}
