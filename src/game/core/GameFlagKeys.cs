namespace Velmora.Game.Core;

/// <summary>Names under which the preferences keep flags and what is known of seasonal events.</summary>
public static class GameFlagKeys
{
    public const string InPartyKey = "IN_PTY";
    public const string EventsRunningKey = "EVRK";
    /// <summary>Followed by "_" and the number of the running event.</summary>
    public const string EventCodeKey = "EVCK";
    public const string NextEventCodeKey = "NEVCK";

    // These stand behind an event's code.
    public const string ObtainedRewardKey = "ORK";
    public const string EventRewardKey = "EVRWDK";
    public const string NextEventTimeLeftKey = "NEVTLK";
    public const string NextEventClaimableTimeKey = "NEVCTK";

    // Taken by earlier versions: nothing reads or writes them, and nothing else may use them.
    public const string CreatingOrJoiningParty = "ICJP", InCustomGame = "IN_CG", IsLeavingFromGameOver = "ILFGO", IsMidsummer21Key = "IMS21K", IsHalloween21Key = "IHW21K", RoomCodeKey = "RMCK";
}
