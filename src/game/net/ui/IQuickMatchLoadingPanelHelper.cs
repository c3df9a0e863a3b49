using Velmora.Game.Net.Schema;

namespace Velmora.Game.Net.Ui;

/// <summary>Begins the player's searches for a match, and ends them.</summary>
public interface IQuickMatchLoadingPanelHelper
{
    void StartMatchmaking(Matchmaker matchmaker);

    /// <summary>The player does not want to wait any longer.</summary>
    void GUIOnDismissButtonTap();

    /// <summary>The match runs, and the menu makes way for it.</summary>
    void GUIOnGameWillStart();

    /// <param name="isForFriends">Friends could help.</param>
    void GUIOnMatchmakingFailed(string errorMessage, bool isForFriends = false);
}
