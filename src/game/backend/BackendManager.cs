using Velmora.Game.Backend.Cloud;
using Velmora.Game.Core;
using Velmora.Sim;

namespace Velmora.Game.Backend;

/// <summary>The one door to the player's account, whichever service keeps it. Answers come in a later frame.</summary>
public sealed class BackendManager : SingletonComponent<BackendManager>
{
    /// <param name="jsonResponse">The service's answer, or what went wrong.</param>
    /// <param name="logResponse">Only the older service gives one.</param>
    public delegate void BackendResponseHandler(RequestCode requestCode, ResponseCode responseCode, string jsonResponse, object? logResponse);

    public BackendProvider backendProvider { get; set; } = BackendProvider.BrainCloud;

    public bool IsBrainCloud() => backendProvider == BackendProvider.BrainCloud;

    public static void SetMusicSettings(bool isMusicOn, BackendResponseHandler responseHandler) => BrainCloudManager.SetMusicSettings(isMusicOn, responseHandler);

    public static void PostMatchRewards(long teamAvgRankPoints, long opponentAvgRankPoints, bool isWin, BackendResponseHandler responseHandler, int collectedGold, int collectedGems, GameMode gameMode) =>
        BrainCloudManager.PostMatchRewards(teamAvgRankPoints, opponentAvgRankPoints, isWin, responseHandler, collectedGold, collectedGems, gameMode);
    public static void PostMatchRewardsZombieTag(int scoreRank, BackendResponseHandler responseHandler, int collectedGold, int collectedGems) =>
        BrainCloudManager.PostMatchRewardsZombieTag(scoreRank, responseHandler, collectedGold, collectedGems);

    /// <param name="teamId">Only the older service wants it, and whether it is for a logout.</param>
    public static void UpdateInGameStatus(BackendResponseHandler responseHandler, GSPlayer.PlayerStatus playerStatus, string? teamId = null, bool forLogout = false) =>
        BrainCloudManager.UpdateInGameStatus(playerStatus, responseHandler);
    public static void UpdateRegion(string region, BackendResponseHandler responseHandler) => BrainCloudManager.UpdateRegion(region, responseHandler);

    public static void UpdateDailyMissionProgress(int missionId, int progress, BackendResponseHandler responseHandler) =>
        BrainCloudManager.UpdateDailyMissionProgress(missionId, progress, responseHandler);
    public static void UpdateDailyMissionProgressBulk(int[] missionIdArray, int[] missionProgressArray, BackendResponseHandler responseHandler) =>
        BrainCloudManager.UpdateDailyMissionProgressBulk(missionIdArray, missionProgressArray, responseHandler);
}
