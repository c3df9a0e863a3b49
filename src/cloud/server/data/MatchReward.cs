using Velmora.Cloud.Server.Content;

namespace Velmora.Cloud.Server.Data;

/// <summary>What a match has brought.</summary>
/// <param name="Money">All of it, so that it makes up the difference between the old balances and the new ones.</param>
/// <param name="RankUp">The part of it that was paid for a level never reached before.</param>
sealed record MatchReward(int OldRank, int RankPoints, Price Money, Price RankUp, bool HasAchievement);
