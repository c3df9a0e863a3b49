using Velmora.Game.Core;

namespace Velmora.Game.Social;

/// <summary>Remembers the invitation to a match or a party that is under way, whether it was sent or received.</summary>
public sealed class ChallengeManager
{
    static readonly PerApp<ChallengeManager> all = new();

    public static ChallengeManager Instance => all.Current ??= new();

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
