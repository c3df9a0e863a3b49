using Velmora.Game.Net;

namespace Velmora.Game.Match.Reconnect;

/// <summary>The events by which a match is asked for and sent.</summary>
public sealed class SnapshotEventsHandler(SnapshotFrameSetup setup) : Component, IRealtimeCallbacks
{
    public const byte LoadedDataRequestedEventCode = 71, SnapshotRequestedEventCode = 72, SendReplayFileEventCode = 73, SendLastReplayFileEventCode = 74;

    public void RaiseEvent(byte eventCode, object? eventContent, int targetActor) => Online.Client.RaiseEvent(eventCode, eventContent, targetActor);

    void IRealtimeCallbacks.OnEvent(byte code, object? content, int sender)
    {
        if (content is not byte[] { Length: > 0 } bytes) return;
        switch (code) // the sender's number is certain; the content has room for small ones only
        {
            case LoadedDataRequestedEventCode: setup.LoadedDataRequested(sender); break;
            case SnapshotRequestedEventCode: setup.SnapshotRequested(sender); break;
            case SendReplayFileEventCode or SendLastReplayFileEventCode when sender == setup.AskedActor:
                setup.ReceiveReplayFileData(bytes, last: code == SendLastReplayFileEventCode);
                break;
        }
    }
}
