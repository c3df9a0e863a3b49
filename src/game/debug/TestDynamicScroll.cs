using Velmora.Game.Profile.People;
using Velmora.Game.Social;

namespace Velmora.Game.Debug;

/// <summary>A long list of friends who do not exist.</summary>
public static class TestDynamicScroll
{
    const int requests = 4, friends = 50;

    public static Element Build()
    {
        // A head is a friend without an id.
        Friend requestsTitle = new() { displayName = "Requests" }, friendsTitle = new() { displayName = "Friends" };
        return new ListView<Friend>("Friends", new(90, () => new Head(), f => f.playerId is null), new(120, () => new Entry()))
        {
            Gap = 5,
            Items = [requestsTitle, .. Some("Stranger ", requests), friendsTitle, .. Some("Player ", friends)],
        };

        static IEnumerable<Friend> Some(string name, int count) => Enumerable.Range(0, count).Select(i => new Friend { playerId = $"{i}", displayName = $"{name} {i}" });
    }

    sealed class Head : Row<Friend>
    {
        readonly FriendListTitleViewHolder title = new();
        public Head() => Add(title.Fill());

        public override void Show(Friend head)
        {
            if (head.displayName == "Requests") title.SetPendingRequests(requests);
            else title.SetFriendsOnlineCount(friends, friends);
        }
    }

    sealed class Entry : Row<Friend>
    {
        readonly Label name = new("", Theme.Text) { Rich = false };
        public Entry() => Add(new Plate("Card", Theme.Card) { name.Fill(40, 0, 40, 0) }.Fill(20, 6, 20, 16));
        public override void Show(Friend friend) => name.Text = friend.displayName ?? "";
    }
}
