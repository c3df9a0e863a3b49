namespace Velmora.Game.Core.Screens;

/// <summary>Every way from one of the menu's screens to another.</summary>
public enum Transition
{
    UsernameRecoveryIn, UsernameRecoveryOut, MainIn, MainOut, BattleIn, BattleOut, QuickmatchIn, QuickmatchOut, InGameIn, InGameOut, MainToRegion, SetupRematch,
    SelectModeIn, SelectModeOut, GameModeInfoIn, GameModeInfoOut, MainAdRewardIn, MainAdRewardOut, EventDialogIn, EventDialogOut, DailyMissionIn, DailyMissionOut,
    LootboxContentsIn, LootboxContentsOut, CustomGameIn, CustomGameOut, CustomGameToAnimals, CodeJoinToCustomGame, CustomGameInviteIn, CustomGameInviteOut,
    PartInviteIn, PartyInviteOut, PartyJoinIn, PartyJoinOut, PartyJoinInCustom, AnimalsIn, AnimalsApplyChanges, AnimalsOut, AnimalsToShop, FriendsIn, FriendsOut,
    StoreIn, StoreOut, StoreObtainedCurrencyIn, StoreObtainedCurrencyOut, StoreConfirmPurchasableIn, StoreConfirmPurchasableOut, StoreObtainedPurchasableIn,
    StoreObtainedPurchasableOut, ProfileIn, ProfileOut, PlayerIconSelectIn, PlayerIconSelectOut, LeardboardIn, LeaderboardOut, AchievementsIn, AchievementsOut,
    SettingsIn, SettingsOut, GeneralSettingsIn, GeneralSettingsOut, CreditsIn, CreditsOut, CreditsToMain, RegionSelectIn, RegionSelectOut, AccountSettingsIn,
    AccountSettingsOut, AccountToMain, MainToAccount, VantrellUpdateIn, VantrellUpdateOut, VantrellLinkIn, VantrellLinkOut, VantrellLoginForBCLinkIn,
    VantrellLoginForBCLinkOut, LogoutIn, LogoutOut, WarningDataClearIn, WarningDataClearOut, DeleteAccountIn, DeleteAccountOut, DeleteAccountValidationIn,
    DeleteAccountValidationOut, TutorialIn, TutorialOut, InputNameIn, InputNameOut, NewRankIn, NewRankOut, CloseAll, LockScreen, ModelViewerIn, ModelViewerOut,
    ModelViewerInSimple, ModelViewerOutSimple,
}
