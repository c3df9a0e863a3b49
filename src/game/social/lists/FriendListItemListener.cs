using Velmora.Game.Profile.Players;

namespace Velmora.Game.Social.Lists;

/// <summary>Hears what the player wants of somebody in a list. Where friends are only invited, nothing else can be wanted.</summary>
public interface FriendListItemListener
{
    void OnInviteButtonClicked(Friend friend);
    void OnAddFriendButtonClicked(Friend friend) { }
    void OnAcceptButtonClicked(string playerId) { }
    void OnDeclineButtonClicked(string playerId, Button declineButton) { }
}
