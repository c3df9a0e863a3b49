using Velmora.Game.Profile.Players;

namespace Velmora.Game.Social.Lists;

/// <summary>Requests and friends as the positions of one list, each group below its title. Who is missing has no title either.</summary>
public sealed class FriendsAdapter
{
    Friend[] friends = [], requests = [];

    public void SetFriends(Friend[]? all) => friends = all ?? [];
    public void SetFriendRequests(Friend[]? all) => requests = all ?? [];

    public IReadOnlyList<ViewModel> GetViewModels() =>
    [
        .. requests.Length > 0 ? [new ViewModel.RequestsTitle(requests.Length), .. requests.Select(r => new ViewModel.Request(r))] : (ViewModel[])[],
        .. friends.Length > 0 ? [new ViewModel.FriendsTitle(friends.Count(f => f.isOnline), friends.Length), .. friends.Select(f => new ViewModel.Entry(f))]
            : (ViewModel[])[],
    ];
}
