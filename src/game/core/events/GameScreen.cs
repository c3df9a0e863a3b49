namespace Velmora.Game.Core.Events;

/// <summary>The menu's screens. Reports name them so, in this order.</summary>
public enum GameScreen
{
    Loading, Main, Battle, Matchmaking, ModeSelect, ModeInfo, PartyInvite, PartyJoin, CustomGame, CustomGameInvite,
    Animals, AnimalsApply, Friends, Store, Settings, Region, Account, VantrellLink, VantrellAcct, Logout,
    Credits, Tutorial, WarningClearData, DeleteAcctValidation, StoreObtainedReward, Profile, ProfileIconSelect, Leaderboard, InputName, InGame,
    ModelViewer, MainMenuObtainedReward, SetupRematch, EventDialog,
    /// <summary>There is no menu.</summary>
    Invalid,
    DailyMission, GeneralSettings, LootboxContents, StoreConfirmPurchasable, StoreObtainedPurchasable,
    VantrellLoginForLink, Any, RankChangeDialog, Achievements,
}
