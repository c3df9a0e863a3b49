namespace Velmora.Game.Net.Schema;

// What this machine remembers of its player. Some names above serve here, too.
public static partial class PlayerKeys
{
    public const string BC_PlayerIdKey = "BC_PID";
    public const string InGameStatusKey = "IGPSK";
    public const string IsMusicOnKey = "IMOK";
    public const string IsDailyMissionNotificationsOnKey = "IDMNTFOK";
    public const string IsGeneralNotificationsOnKey = "IGNTFOK";
    public const string IsEventNotificationsOnKey = "IENTFOK";
    public const string MigratedToBCKey = "MTBCK";
    public const string BCAuthenticatedKey = "BCAK";
    public const string GSAuthenticatedKey = "GSAK";
    public const string GamesPlayedKey = "GPK";
    /// <summary>Wins and losses, joined by " - ".</summary>
    public const string RecordKey = "GS_RecordKey";
    public const string PlayerEmailKey = "GS_Email";
    /// <summary>Each backend's own balance stands behind the prefix "GS_" or "BC_".</summary>
    public const string GoldBalanceKey = "GS_GoldResource";
    public const string GemBalanceKey = "GS_GemResource";
    public const string WinRateKey = "GS_WinRate";
    public const string RankLevelKey = "GS_RankLevel";
    public const string RankNextTargetKey = "GS_RankNextTarget";
    public const string RankPrevTargetKey = "GS_RankPrevTarget";
    public const string LevelKey = "GS_Level";
    public const string ExperienceKey = "GS_Experience";
    public const string HasClaimedTutorialRewardKey = "TUTORIAL_REWARD";
    public const string IsNewPlayerKey = "IsNewPlayerKey";
    public const string ShareTextKey = "ShareTextKey";
    public const string LastPurchasedAnimalKey = "LastPurchasedAnimalKey";
    public const string IsLastPurchaseAnimalKey = "IsLastPurchaseAnimalKey";
    public const string IsLastPurchaseSkinKey = "IsLastPurchaseSkinKey";
    public const string LastPurchasedSkinCodeKey = "LastPurchasedSkinCodeKey";
    public const string IsWinKey = "IsWinKey";

    // Taken by earlier versions: nothing reads or writes them, and nothing else may use them.
    public const string PhotonRegionKey = "PHRGK";
    public const string DidRankUpKey = "DRUK";
    public const string DidRankDownKey = "DRDK";
    public const string OldRankForAnim = "ORFA";
    public const string NewRankForAnim = "NRFA";
    public const string OldRankLevelForAnim = "ORLFA";
    public const string NewRankLevelForAnim = "NRLFA";
    public const string RankKey = "GS_Rank";
    public const string GoldRewardKey = "GS_GoldReward";
    public const string GemRewardKey = "GS_GemReward";
    public const string PreMatchGoldKey = "PreMatchGold";
    public const string PreMatchGemKey = "PreMatchGem";
    public const string ShouldLoadAds = "GS_ShouldLoadAds";
    public const string CanWatchAd = "GS_CanWatchAd";
    public const string TimeUntilNextAd = "GS_TimeUntilNextAd";
    public const string TimeUntilNextFreeGemAd = "AD_NEXTGEM";
    public const string TimeUntilNextFreeGoldAd = "AD_NEXTGOLD";
    public const string TimeUntilNextFreeDoubleRewardAd = "AD_NEXTDBLRWRD";
    public const string FreeGoldAdResetTime = "FreeGoldAdResetTime";
    public const string FreeGemAdResetTime = "FreeGemAdResetTime";
    public const string DoubleRewardResetTime = "DoubleRewardResetTime";
    public const string AdWatchesLeft = "GS_AdWatchesLeft";
    public const string LastQuantumClientIDKey = "QntmClientID";
}
