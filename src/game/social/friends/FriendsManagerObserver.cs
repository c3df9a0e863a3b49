using Velmora.Game.Profile.Players;

namespace Velmora.Game.Social.Friends;

/// <summary>Shows friends, and hears of every change as long as it is active.</summary>
public interface FriendsManagerObserver
{
    void OnEntitiesRetrieved(Friend[] friends, Friend[] requests);

    /// <param name="isOnlyYou">Nobody else has such a name.</param>
    void OnSearchEntitiesRetrieved(SearchResultPlayer[] results, bool isOnlyYou) { }
}
