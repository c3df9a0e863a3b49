using Velmora.Game.Core.Journal;
using Velmora.Game.Core.Screens;
using Velmora.Game.Core.Sound;
using Velmora.Game.Net;
using Velmora.Game.Net.Schema;
using Velmora.Game.Net.Ui;
using Velmora.Game.Profile;
using Velmora.Sim;

namespace Velmora.Game.Menu;

// What the player sees on the way to a match.
public sealed partial class MenuManager
{
    const float makeWay = 0.25f;
    const int farAway = 120, beginnersMatches = 10; // milliseconds; matches

    /// <summary>Beginners, and whoever is too far from everybody else, play against bots.</summary>
    public void OnStartBattleButtonTap(GameMode gameMode, int targetPlayers)
    {
        var matchmaker = Matchmaker.GetMatchmaker(gameMode, targetPlayers, isRandom: true);
        matchmaker.forceBot = Online.Client.RoundTrip.TotalMilliseconds > farAway || PlayerInfo.Instance is { GamesPlayed: < beginnersMatches };
        Logger.CrashlyticsBreadcrumb("OnStartBattleButtonTap", CrashlyticsBreadcrumbType.Log);
        StartMatchmaking(matchmaker);
        Logger.ButtonClicked(QRVAnalytics.ParamValue.BattleEnter);
        if (gameMode == GameMode.SoloClassic) Logger.ButtonClicked(QRVAnalytics.ParamValue.QuickMatch);
    }

    /// <summary>The region stands on the main screen as long as there is a connection to it.</summary>
    protected override void OnUpdate() =>
        mainButtonsGroupPanel?.ShowRegion(Online.Client.IsConnected ? PhotonUtils.RegionCodeToShortDisplayString(Online.Client.Region) : "Connecting...");

    public void StartMatchmaking(Matchmaker matchmaker)
    {
        quickMatchLoadingPanel?.DisplayLoadingIndicator();
        MenuPresenter.Instance?.StartMatchmakingFlow(matchmaker);
    }

    public void GUIOnDismissButtonTap()
    {
        SoundManager.Instance?.PlayButtonClickSound(isBack: true);
        MenuPresenter.Instance?.HandleDismissalOfMatchmaking();
    }

    void IQuickMatchLoadingPanelHelper.GUIOnGameWillStart() => After(Wait.Seconds(makeWay), HideAll);

    void IQuickMatchLoadingPanelHelper.GUIOnMatchmakingFailed(string errorMessage, bool isForFriends) =>
        MenuPresenter.Instance?.TellFailedSearch(errorMessage, isForFriends);

    /// <summary>For the time of a match.</summary>
    public void HideAll()
    {
        DisplayMenuObjects(false);
        quickMatchLoadingPanel?.Hide(disable: true);
    }

    /// <summary>The old room's master makes the new one, everybody else follows.</summary>
    /// <returns>Whether the player is one of them.</returns>
    bool DisplayRematch(RematchInfo? rematchInfo)
    {
        if (rematchInfo is null) { Logger.LogError("## Rematch - DisplayRematch - RematchInfo should be sent if attempting to rematch."); return false; }
        string? own = PlayerInfo.Instance?.BCPlayerID;
        bool isCreating = rematchInfo.masterClientPlayerId != "" && rematchInfo.masterClientPlayerId == own;
        if (!isCreating && !rematchInfo.nonMasterPlayerIds.Contains(own!)) return false;
        ScreenUtils.transition.Invoke(Transition.SetupRematch);
        quickMatchLoadingPanel?.DisplaySettingUpRematch(rematchInfo, isCreating);
        MenuPresenter.Instance?.GetUpdatedRematchDetails(rematchInfo);
        if (isCreating) MenuPresenter.Instance?.CreateRoomForRematch(rematchInfo);
        else MenuPresenter.Instance?.JoinRoomForRematch(rematchInfo);
        return true;
    }
}
