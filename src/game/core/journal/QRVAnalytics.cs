namespace Velmora.Game.Core.Journal;

/// <summary>The words in which the game tells how it is played. Whoever reads the records relies on every letter.</summary>
public static class QRVAnalytics
{
    /// <summary>What happened.</summary>
    public static class Event
    {
        public const string
            TutorialSkipped = "tutorial_skipped", TutorialStepCompleted = nameof(TutorialStepCompleted), TutorialReplayed = nameof(TutorialReplayed),
            TutorialCompleted = nameof(TutorialCompleted), BoopedAnimal = nameof(BoopedAnimal), RotatedAnimal = nameof(RotatedAnimal),
            ModelViewerOpened = nameof(ModelViewerOpened), ClaimedEventRewards = nameof(ClaimedEventRewards), IgnoredEventRewards = nameof(IgnoredEventRewards),
            HighLatencyWarning = nameof(HighLatencyWarning), NotificationReceived = nameof(NotificationReceived),
            LocalPlayerDisconnected = nameof(LocalPlayerDisconnected), AllPlayersDisconnected = nameof(AllPlayersDisconnected),
            RestartSinglePlayerGameFromDisconnect = nameof(RestartSinglePlayerGameFromDisconnect),
            ReplacedDisconnectedPlayerWithBot = nameof(ReplacedDisconnectedPlayerWithBot), RestartQuantumFromDisconnect = nameof(RestartQuantumFromDisconnect),
            NewPlayerSignUp = nameof(NewPlayerSignUp), NewToQRV = nameof(NewToQRV), ReturningToQRV = nameof(ReturningToQRV), QRVLogin = nameof(QRVLogin),
            FacebookLogin = nameof(FacebookLogin), GooglePlayLogin = nameof(GooglePlayLogin),
            GameCenterLogin = nameof(GameCenterLogin), AppleLogin = nameof(AppleLogin),
            Logout = nameof(Logout), LogoutCanceled = nameof(LogoutCanceled), ClearUnlinkedDataStarted = nameof(ClearUnlinkedDataStarted),
            ClearUnlinkedDataCanceled = nameof(ClearUnlinkedDataCanceled), ClearUnlinkedDataCompleted = "ClearDataCompleted",
            DeleteAccountStarted = nameof(DeleteAccountStarted), DeleteAccountProceeded = nameof(DeleteAccountProceeded),
            DeleteAccountCanceled = nameof(DeleteAccountCanceled), DeleteAccountValidationCanceled = nameof(DeleteAccountValidationCanceled),
            DeleteAccountValidationCompleted = nameof(DeleteAccountValidationCompleted), ForgotPassword = nameof(ForgotPassword),
            ShareDynamicLink = nameof(ShareDynamicLink), MusicSettingChanged = nameof(MusicSettingChanged), SuggestedRandomName = nameof(SuggestedRandomName),
            NewPlayerUsedSuggestedName = nameof(NewPlayerUsedSuggestedName), NewPlayerUsedCustomName = nameof(NewPlayerUsedCustomName), AdOpened = "Ad-Opened",
            AdClosed = "Ad-Closed", AdEarnedReward = "Ad-EarnedReward", AdFailedToLoad = "Ad-FailedToLoad", AdFailedToShow = "Ad-FailedToShow",
            QRVConnected = nameof(QRVConnected), FacebookConnected = nameof(FacebookConnected), FacebookDisconnected = nameof(FacebookDisconnected),
            GooglePlayConnected = nameof(GooglePlayConnected), GooglePlayDisconnected = nameof(GooglePlayDisconnected), AppleConnected = nameof(AppleConnected),
            AppleDisconnected = nameof(AppleDisconnected), GameCenterConnected = nameof(GameCenterConnected),
            GameCenterDisconnected = nameof(GameCenterDisconnected),
            ButtonClicked = nameof(ButtonClicked), QuitGame = nameof(QuitGame),
            ShopItemClicked = nameof(ShopItemClicked), ShopItemPurchased = nameof(ShopItemPurchased),
            ShopItemCanceled = nameof(ShopItemCanceled), InsufficientCredits = nameof(InsufficientCredits), EquippedSkin = nameof(EquippedSkin),
            SelectedSkin = nameof(SelectedSkin), SelectedAnimal = nameof(SelectedAnimal), SelectedAnimals = nameof(SelectedAnimals),
            RegionChanged = nameof(RegionChanged), AvatarIconChanged = nameof(AvatarIconChanged), GameModeSelected = "GameMode",
            GameModeSoloSelected = nameof(GameModeSoloSelected), GameMode2v2Selected = nameof(GameMode2v2Selected),
            GameMode3v3Selected = nameof(GameMode3v3Selected),
            GameMode4v4Selected = nameof(GameMode4v4Selected), MatchAverageFPS = "MatchAvgFPS", GameModeZombieSelected = nameof(GameModeZombieSelected),
            GameModeTimedBattleSelected = nameof(GameModeTimedBattleSelected), GameStarted = nameof(GameStarted), PlayedGame = nameof(PlayedGame),
            RoundEnded = nameof(RoundEnded), MatchedWithOpponent = nameof(MatchedWithOpponent),
            MatchedWithBot = nameof(MatchedWithBot), CustomGame = nameof(CustomGame),
            CreateRoom = nameof(CreateRoom), JoinedRandomRoom = nameof(JoinedRandomRoom),
            SoloPredatorWin = nameof(SoloPredatorWin), SoloPreyWin = nameof(SoloPreyWin),
            TeamPredatorWin = nameof(TeamPredatorWin), TeamPreyWin = nameof(TeamPreyWin), PlayerInfected = nameof(PlayerInfected),
            PlayerTurnedZombie = nameof(PlayerTurnedZombie), PlayerCured = nameof(PlayerCured),
            ZombiesWin = nameof(ZombiesWin), SurvivorsWin = nameof(SurvivorsWin),
            OpponentDisconnected = nameof(OpponentDisconnected), RoundScore = nameof(RoundScore), MatchResumed = nameof(MatchResumed),
            QuitMatchClicked = nameof(QuitMatchClicked), QuitMatchConfirmed = nameof(QuitMatchConfirmed), SendEmote = "EmoteSent",
            FriendRequestSent = nameof(FriendRequestSent), FriendRequestAccepted = nameof(FriendRequestAccepted),
            FriendRequestDeclined = nameof(FriendRequestDeclined),
            MatchInviteSent = nameof(MatchInviteSent), MatchInviteAccepted = nameof(MatchInviteAccepted), AcceptMatchInvite = "MatchInviteAccept",
            MatchInviteDeclined = nameof(MatchInviteDeclined), DeclineMatchInvite = "MatchInviteDecline", PartyInviteSent = nameof(PartyInviteSent),
            AcceptPartyInvite = "PartyInviteAccept", PartyInviteAccepted = nameof(PartyInviteAccepted), DeclinePartyInvite = "PartyInviteDecline",
            PartyInviteDeclined = nameof(PartyInviteDeclined), PartyInviteCancel = nameof(PartyInviteCancel), LeaveParty = nameof(LeaveParty),
            iOSNotificationAuthGranted = nameof(iOSNotificationAuthGranted), iOSNotificationAuthRejected = nameof(iOSNotificationAuthRejected),
            GeneralNotificationSettingsChanged = nameof(GeneralNotificationSettingsChanged),
            DailyMissionNotificationSettingsChanged = nameof(DailyMissionNotificationSettingsChanged),
            EventNotificationSettingsChanged = nameof(EventNotificationSettingsChanged), ScreenshotShare = nameof(ScreenshotShare);
    }

    /// <summary>What is told about it.</summary>
    public static class ParamKey
    {
        public const string
            AverageFPS = nameof(AverageFPS), CautionFPSCount = nameof(CautionFPSCount), CriticalFPSCount = nameof(CriticalFPSCount), Button = nameof(Button),
            ShopItemName = nameof(ShopItemName), AnimalType = nameof(AnimalType), NotificationType = nameof(NotificationType), Emote = nameof(Emote),
            SelectedSkin = "ClickedSkin", SelectedAnimal = "ClickedAnimal", EquippedSkin = nameof(EquippedSkin), SelectedPrey = nameof(SelectedPrey),
            SelectedPredator = nameof(SelectedPredator), AvatarIcon = nameof(AvatarIcon), Region = nameof(Region), RoundWinnerRole = nameof(RoundWinnerRole),
            GameMode = nameof(GameMode), TargetPlayers = nameof(TargetPlayers), AdType = nameof(AdType), AdProvider = nameof(AdProvider),
            MusicVolume = nameof(MusicVolume), EventName = nameof(EventName),
            EventGoldReward = nameof(EventGoldReward), EventGemReward = nameof(EventGemReward),
            EventVGoodReward = nameof(EventVGoodReward), EventSkinReward = nameof(EventSkinReward), EventEmoteReward = nameof(EventEmoteReward),
            EventAnimalReward = nameof(EventAnimalReward), DailyMissionNotificationsSetting = nameof(DailyMissionNotificationsSetting),
            GeneralNotificationsSetting = nameof(GeneralNotificationsSetting), EventNotificationsSetting = "EventNotificationSetting",
            RoundDuration = nameof(RoundDuration), PreyCompletionRate = nameof(PreyCompletionRate), Map = nameof(Map),
            TutorialStepsCompleted = nameof(TutorialStepsCompleted), TutorialTimeSpent = nameof(TutorialTimeSpent),
            TutorialStepTimeSpent = nameof(TutorialStepTimeSpent),
            TutorialStepNumber = nameof(TutorialStepNumber), ScreenshotShareType = nameof(ScreenshotShareType);
    }

    /// <summary>Fixed answers: the pressed button, the game mode, the shelf of the store.</summary>
    public static class ParamValue
    {
        public const string
            BattleEnter = nameof(BattleEnter), BattleExit = nameof(BattleExit), MainToRegion = nameof(MainToRegion), SelectMode = nameof(SelectMode),
            SelectModeCancel = nameof(SelectModeCancel), PartyInvite = nameof(PartyInvite), PartyInviteBack = nameof(PartyInviteBack),
            PartyKickMember = nameof(PartyKickMember), PartySetReady = nameof(PartySetReady), QuickMatch = nameof(QuickMatch),
            QuickMatchCancel = nameof(QuickMatchCancel), CustomGame = nameof(CustomGame),
            Animal = nameof(Animal), Skin = nameof(Skin), Friends = nameof(Friends),
            Store = nameof(Store), Zovozud = nameof(Zovozud), Vivore = nameof(Vivore), Emotes = nameof(Emotes), SoloClassic = nameof(SoloClassic),
            TeamClassic2v2 = nameof(TeamClassic2v2), TeamClassic3v3 = nameof(TeamClassic3v3), TeamClassic4v4 = nameof(TeamClassic4v4),
            GameModeInfoButton = nameof(GameModeInfoButton), MyAnimals = nameof(MyAnimals), Shop = nameof(Shop), Leaderboard = nameof(Leaderboard),
            Achievements = nameof(Achievements), FriendsLeaderboard = nameof(FriendsLeaderboard),
            GlobalLeaderboard = nameof(GlobalLeaderboard), Events = nameof(Events),
            ClaimEventRewards = nameof(ClaimEventRewards), DailyMissionOpen = "DailyMission", DailyMissionClaim = nameof(DailyMissionClaim),
            DailyMissionReset = nameof(DailyMissionReset), ExitEvents = nameof(ExitEvents), IgnoredEventRewards = nameof(IgnoredEventRewards);
    }

    /// <summary>What is told about the player.</summary>
    public static class UserProperty
    {
        public const string
            GamesPlayed = nameof(GamesPlayed), Rank = nameof(Rank), PhotonRegion = nameof(PhotonRegion), WinRate = nameof(WinRate);
    }
}
