using Velmora.Game.Core.Furniture;
using Velmora.Game.Profile.Players;
using Velmora.Game.Social.Friends;

namespace Velmora.Game.Social.Lists;

/// <summary>All friends at a glance, however many there are: the list makes rows only for those in view.</summary>
public sealed class FriendPanelV2 : Component, FriendsManagerObserver
{
    readonly FriendsAdapter friendsAdapter = new();
    readonly ListView<ViewModel> dynamicScroll = new("Friends",
        new(90, () => new FriendListTitleViewHolder(), position => position is ViewModel.RequestsTitle or ViewModel.FriendsTitle),
        new(120, () => new FriendListViewHolder()))
    { Gap = 5 };
    Panel panel = null!;

    public Panel Build() => panel = new Panel("All friends")
    {
        this, new Backdrop(), new ScreenHead("FRIENDS", OnCancelButtonTap), dynamicScroll.Fill(20, 180, 20, 20),
    }.With(p => p.Motion = Panel.Settle).Fill();

    protected override void OnActivate() => FriendsManager.Instance?.RetrieveFriends();

    public void OnEntitiesRetrieved(Friend[] friends, Friend[] requests)
    {
        friendsAdapter.SetFriends(friends);
        friendsAdapter.SetFriendRequests(requests);
        dynamicScroll.Items = friendsAdapter.GetViewModels();
    }

    public void OnCancelButtonTap() => panel.Close();
}
