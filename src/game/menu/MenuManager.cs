using Velmora.Game.Net;

namespace Velmora.Game.Menu;

/// <summary>The menu as a whole: knows which of its screens is shown, and steps aside while a match is played.</summary>
/// <param name="objects">Everything of the menu that is seen.</param>
public sealed class MenuManager(params Node[] objects) : Component
{
    /// <summary>Null outside the menu.</summary>
    public static MenuManager? Instance => App.Current.Find<MenuManager>();

    public GameScreen CurrentScreen { get; set; } = GameScreen.Main;

    /// <summary>The players of the last match have agreed on another one.</summary>
    public bool ShouldDisplayRematch { get; set; }

    public void DisplayMenuObjects(bool active) { foreach (var node in objects) node.Active = active; }

    /// <summary>The player is back from a match.</summary>
    public void PostGame(bool shouldUpdatePlayerInfoDisplay, bool displayRematch, RematchInfo? rematchInfo, bool isGameCanceled) => DisplayMenuObjects(true);

    /// <summary>Shows what the match has changed in the player's rank.</summary>
    public void TriggerRankChangesAnimation(bool hasRankChanges) { }
}
