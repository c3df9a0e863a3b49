using Velmora.Game.Match.Play;
using Velmora.Game.Net;
using Velmora.Lockstep;

namespace Velmora.Game.Match.Reconnect;

/// <summary>Remembers where the match is played, and forgets a transfer that belongs to a match that has ended.</summary>
public sealed class ClientSnapshotCallbacks(SnapshotFrameSetup setup) : MatchCallbacks
{
    public override void OnGameStart(RunningMatch game) => RememberRoom();
    public override void OnGameStartFromSnapshot(RunningMatch game, int frameNumber) => RememberRoom();

    public override void OnGameDestroyed(RunningMatch game)
    {
        setup.ResetLoadGameSetup();
        ClientSnapshotHelper.Instance?.ResetHelper();
    }

    static void RememberRoom() { if (ClientSnapshotHelper.Instance is { } helper) helper.LastRoomName = Online.Client.Room?.Name ?? ""; }
}
