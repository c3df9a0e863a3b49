using Velmora.Game.Backend.Cloud;
using Velmora.Game.Backend.Legacy;

namespace Velmora.Game.Backend.Answers;

/// <summary>A ranking of the world's best players or of friends.</summary>
/// <param name="Place">The player's own; below 0 there is none.</param>
public sealed record Leaderboard(PlayerLeaderboardData[] Players, int Place) : ITold<Leaderboard>
{
    public static Leaderboard? Read(string text, LogEventResponse? response) =>
        BrainCloudResponses.Read<BrainCloudResponses.GetLeaderboardResponse>(text)?.data!.response is { leaderboard: { } best } world
            ? new([.. best.Select(PlayerLeaderboardData.ConvertFromBrainCloud)], world.playerRank)
        : BrainCloudResponses.Read<BrainCloudResponses.GetFriendsLeaderboardResponse>(text)?.data!.response is { friendScores: { } friends } own
            ? new([.. friends.Select(friend => PlayerLeaderboardData.ConvertFromBrainCloud(friend, PlaceOf(friend, friends)))], own.position)
        : GameSparksResponses.Read<GameSparksResponses.GSGetLeaderboardResponse>(text)?.scriptData is { } older
            ? new(older.leaderboard, int.TryParse(older.position, out int place) ? place : -1)
        : null;

    /// <summary>Equals share it.</summary>
    static int PlaceOf(BrainCloudResponses.FriendScore friend, BrainCloudResponses.FriendScore[] all) =>
        Array.FindIndex(all, other => other.score == friend.score) + 1;
}
