namespace Velmora.Game.Backend;

/// <summary>Everything that can be asked of an account service. The current one runs a script of the same name; answers name the request
/// by its number.</summary>
public enum RequestCode
{
    Register, CheckCurrentVersion, UserPassAuth, DeviceAuth, Logout, SocialDisconnect, AttachEmailIdentity, GoogleAuth, GoogleAuthLink, FacebookAuth,
    FacebookAuthLink, AppleAuth, AppleAuthLink, GameCenterAuth, GameCenterAuthLink, GoogleDetach, FacebookDetach, AppleDetach, GameCenterDetach,
    AttachUserPassIdentity, GetAllPlayerData, MigrateGSPlayerData, SetMigratedToBrainCloud, GetFriendList, FriendRequestSend, FriendRequestAccept,
    FriendRequestDecline, FriendRequestAutoAccept, AddCurrency, SetSocialLinkMigratedToBrainCloud, GetPlayerIdFromName, InviteMatch,
    InviteMatchDecline, InviteMatchCancel, RecordMatchDetails, GetMatchHistory, UpdateRegion, UpdateAvatarIcon, CheckForDuplicateLogin,
    SetUniqueDeviceIdentifier, PlayerNameSearch, CheckVersion, PostMatchRewards, PostMatchRewardsZombieTag, AddToInventory, GetPlayerAnimals,
    RemoveFromInventory, GetPlayerInfo, UpdateCharacterLoadout, PurchaseAnimal, GetPriceList, GetSkinsAndPriceList, PurchaseSkin, EquipSkin,
    UpdateDisplayName, GetPlayerStats, GetLeaderboard, GetFriendsLeaderboard, GetMyTeams, SyncFriendTeams, UpdateInGameStatus, Tutorial, UpdateEmail,
    GetPlayerEmail, ChangePassword, GetPlayerEmotes, EquipEmotes, PurchaseEmote, GetPurchasableEmotes, GetAdRewards, CanWatchAd, RecordWatchAd,
    GetShopOfferings, GetEventsInfo, ClaimEventRewards, SocialAuthLinksGet, SocialAuthLinksUpdate, SocialAuthLinkUpdate, ClearData, GetIdentities,
    ResetPassword, DailyMissionsGet, DailyMissionsUpdateProgress, DailyMissionsUpdateProgressBulk, DailyMissionClaimReward, DailyMissionsReset,
    SetMusicSettings, SetGeneralSettings, SetNotificationSettings, SetNotificationDailyMissionSettings, SetNotificationGeneralSettings,
    SetNotificationEventsSettings, RoomCloseManually, RoomGenerateCode, OpenLootbox, GetLootboxContents, GetCatalogItems,
    UpdateDeviceUniqueIdentifier, EnableMatchmaking, DisableMatchmaking, GetMigratedFriends, BCReconnect, None, TutorialClaimReward,
    HasClaimedTutorialRewards, RecordRoundWin, ProcessUserStatistics, GetAchievements, ResetStatsAndMilestones, AwardAchievement, ShortenLink, ExpandLink,
}
