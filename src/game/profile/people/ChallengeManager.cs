using Velmora.Game.Core.Services;

namespace Velmora.Game.Profile.People;

/// <summary>Remembers the invitation to a match or a party that is under way, whether it was sent or received.</summary>
public sealed class ChallengeManager : SingletonComponent<ChallengeManager>
{
    public static new ChallengeManager Instance => SingletonComponent<ChallengeManager>.Instance ?? new(); // a closing game has nobody to invite

    public bool _IsTargetPlayer { get; set; }
    public bool _HasAcceptedMatchInvite { get; set; }
    public bool _HasInitiatedMatchInvite { get; set; }
    public string? HostPlayerID { get; set; }
    public string? TargetPlayerID { get; set; }

    public void Reset()
    {
        _IsTargetPlayer = _HasAcceptedMatchInvite = _HasInitiatedMatchInvite = false;
        HostPlayerID = TargetPlayerID = null;
    }
}
