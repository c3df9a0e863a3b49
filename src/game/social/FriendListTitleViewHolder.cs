namespace Velmora.Game.Social;

/// <summary>A head among the rows of a list of friends.</summary>
public sealed class FriendListTitleViewHolder : Element
{
    public FriendListTitleViewHolder() : base("Title") => Add(headerTitle.Fill(30, 0, 30, 0));

    public Label headerTitle { get; } = new("", Theme.Heading);

    public void SetPendingRequests(int count) => headerTitle.Text = $"Pending Requests: {count}";
    public void SetFriendsOnlineCount(int online, int total) => headerTitle.Text = $"Friends online : {online}/{total}";
}
