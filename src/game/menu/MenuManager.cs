using Velmora.Game.Core.Sound;
using Velmora.Game.Net;
using Velmora.Game.Net.Ui;

namespace Velmora.Game.Menu;

/// <summary>The menu as a whole: knows which of its screens is shown, and steps aside while a match is played.</summary>
/// <param name="objects">Everything of the menu that is seen.</param>
public sealed partial class MenuManager(params Node[] objects) : Component, IQuickMatchLoadingPanelHelper, IRegionSelectionPanelListener
{
    /// <summary>Null outside the menu.</summary>
    public static MenuManager? Instance => App.Current.Find<MenuManager>();

    public QuickMatchLoadingPanel? quickMatchLoadingPanel { get; init; }
    public RegionSelectionPanel? regionSelectionPanel { get; init; }

    public GameScreen CurrentScreen { get; set; } = GameScreen.Main;

    /// <summary>The players of the last match have agreed on another one.</summary>
    public bool ShouldDisplayRematch { get; set; }

    protected override void OnActivate()
    {
        ScreenUtils.transition.AddListener(Go);
        App.Input.Back += OnBack;
        if (quickMatchLoadingPanel is { } waiting) waiting.listener = this;
        if (regionSelectionPanel is { } regions) regions.listener = this;
    }

    protected override void OnDeactivate()
    {
        ScreenUtils.transition.RemoveListener(Go);
        App.Input.Back -= OnBack;
    }

    void Go(Transition transition)
    {
        CurrentScreen = transition switch
        {
            Transition.QuickmatchIn => GameScreen.Matchmaking,
            Transition.SetupRematch => GameScreen.SetupRematch,
            Transition.InGameIn => GameScreen.InGame,
            Transition.MainToRegion => GameScreen.Region,
            Transition.QuickmatchOut or Transition.InGameOut or Transition.RegionSelectOut => GameScreen.Main,
            _ => CurrentScreen,
        };
        if (transition == Transition.QuickmatchIn) quickMatchLoadingPanel?.Open();
        if (transition == Transition.QuickmatchOut) quickMatchLoadingPanel?.Close();
        if (transition == Transition.MainToRegion) regionSelectionPanel?.SetActiveAndDisplay();
        if (transition == Transition.RegionSelectOut) regionSelectionPanel?.Close();
    }

    void IRegionSelectionPanelListener.GUIOnRegionButtonTap(byte cloudRegionCode) => MenuPresenter.Instance?.ChangeRegion(cloudRegionCode);

    void OnBack() { if (CurrentScreen == GameScreen.Matchmaking && quickMatchLoadingPanel is { canStillExit: true } panel) panel.OnDismissButtonTap(); }

    /// <summary>Its screens come in anew, so that a double tap on a match's way out does not hit them.</summary>
    public void DisplayMenuObjects(bool active)
    {
        foreach (var node in objects)
        {
            node.Active = active;
            if (active) foreach (var screen in node.FindAll<Panel>()) if (screen.IsOpen) screen.Animator.Enter("In");
        }
    }

    /// <summary>The player is back from a match.</summary>
    public void PostGame(bool shouldUpdatePlayerInfoDisplay, bool displayRematch, RematchInfo? rematchInfo, bool isGameCanceled)
    {
        DisplayMenuObjects(true);
        SoundManager.Instance?.PlayMenuMusic();
        quickMatchLoadingPanel?.ToggleDismissButton(true);
        if (displayRematch) DisplayRematch(rematchInfo);
        else MenuPresenter.Instance?.ResetRematchInfo();
    }

    /// <summary>Shows what the match has changed in the player's rank.</summary>
    public void TriggerRankChangesAnimation(bool hasRankChanges) { }
}
