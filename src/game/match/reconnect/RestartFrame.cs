namespace Velmora.Game.Match.Reconnect;

/// <summary>A frame for players who have lost theirs.</summary>
/// <param name="TargetActorIDs">Who is to go on from it.</param>
public sealed record RestartFrame(int FrameNumber, int SenderActorID, int[] TargetActorIDs, byte[] FrameData, int RestartCount)
{
    const byte FrameNumberKey = 0, SenderActorIDKey = 1, TargetActorIDKey = 2, FrameDataKey = 3, RestartCountKey = 4;

    /// <summary>Null for a table that is none: it comes from another player.</summary>
    public static RestartFrame? HashtableToObject(IReadOnlyDictionary<byte, object?> table) =>
        (table.GetValueOrDefault(FrameNumberKey), table.GetValueOrDefault(SenderActorIDKey), table.GetValueOrDefault(TargetActorIDKey),
            table.GetValueOrDefault(FrameDataKey), table.GetValueOrDefault(RestartCountKey))
            is (int number, int sender, int[] targets, byte[] data, int count) ? new(number, sender, targets, data, count) : null;
}
