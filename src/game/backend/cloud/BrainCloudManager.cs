using Velmora.Game.Profile;
using Velmora.Sim;
using static Velmora.Game.Backend.BackendManager;

namespace Velmora.Game.Backend.Cloud;

/// <summary>The current account service's client. As long as there is no such service, the profile on this machine is the account, and what only the service can do fails.</summary>
public static class BrainCloudManager
{
    public static void SetMusicSettings(bool isMusicOn, BackendResponseHandler responseHandler) => App.Current.Post(() =>
    {
        if (PlayerInfo.Instance is { } player) player.IsMusicOn = isMusicOn ? 1 : 0;
        responseHandler(RequestCode.SetMusicSettings, ResponseCode.Successful, "", null);
    });

    /// <param name="role">The winner's: "prey" or "predator".</param>
    public static void RecordRoundWin(string role, BackendResponseHandler responseHandler) => Fail(RequestCode.RecordRoundWin, responseHandler);

    public static void PostMatchRewards(long teamAverageRankPoints, long opponentsAverageRankPoints, bool isWin, BackendResponseHandler responseHandler, int collectedGold, int collectedGems, GameMode gameMode) =>
        Fail(RequestCode.PostMatchRewards, responseHandler);
    public static void PostMatchRewardsZombieTag(int scoreRank, BackendResponseHandler responseHandler, int collectedGold, int collectedGems) => Fail(RequestCode.PostMatchRewardsZombieTag, responseHandler);

    public static void UpdateInGameStatus(GSPlayer.PlayerStatus playerStatus, BackendResponseHandler responseHandler) => Fail(RequestCode.UpdateInGameStatus, responseHandler);
    public static void UpdateRegion(string region, BackendResponseHandler responseHandler) => Fail(RequestCode.UpdateRegion, responseHandler);

    public static void UpdateDailyMissionProgress(int missionId, int progress, BackendResponseHandler responseHandler) => Fail(RequestCode.DailyMissionsUpdateProgress, responseHandler);
    public static void UpdateDailyMissionProgressBulk(int[] missionIdArray, int[] missionProgressArray, BackendResponseHandler responseHandler) => Fail(RequestCode.DailyMissionsUpdateProgressBulk, responseHandler);

    /// <param name="jsonData">Changes as {"grassEaten":"INC#3"}.</param>
    public static void ProcessUserStatistics(string jsonData, BackendResponseHandler responseHandler) => Fail(RequestCode.ProcessUserStatistics, responseHandler);
    public static void ResetStatsAndMilestones(BackendResponseHandler responseHandler) => Fail(RequestCode.ResetStatsAndMilestones, responseHandler);

    static void Fail(RequestCode request, BackendResponseHandler responseHandler) =>
        App.Current.Post(() => responseHandler(request, ResponseCode.Failed, "There is no account service yet.", null));
}
