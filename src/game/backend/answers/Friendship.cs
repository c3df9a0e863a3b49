using Velmora.Game.Backend.Cloud;
using Velmora.Game.Backend.Legacy;

namespace Velmora.Game.Backend.Answers;

/// <summary>Somebody with whom a friendship has begun, or is not to begin.</summary>
/// <param name="Status">What he is doing, in the service's own words.</param>
public sealed record Friendship(string FriendId, string FriendName, bool IsOnline, string Status) : ITold<Friendship>
{
    public static Friendship? Read(string text, LogEventResponse? response) =>
        BrainCloudResponses.Read<BrainCloudResponses.UpdateFriendListResponse>(text)?.data?.response is { friendId: not "" } answer
            ? new(answer.friendId, answer.friendName, answer.friendOnline, answer.friendStatus)
        : GameSparksResponses.Read<GameSparksResponses.GSFriendRequestUpdateResponse>(text)?.scriptData is { friendId: not "" } older
            ? new(older.friendId, older.friendName, older.friendOnline, older.friendStatus)
        : null;
}
