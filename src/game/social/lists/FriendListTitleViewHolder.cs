namespace Velmora.Game.Social.Lists;

/// <summary>A title among the friends of a long list.</summary>
public sealed class FriendListTitleViewHolder : Row<ViewModel>
{
    readonly Label headerTitle = new("", Theme.Heading);

    public FriendListTitleViewHolder() : base("Title") => Add(headerTitle.Fill(30, 0, 30, 0));

    public override void Show(ViewModel position) => headerTitle.Text = position switch
    {
        ViewModel.RequestsTitle title => $"Pending Requests: {title.Count}",
        ViewModel.FriendsTitle title => $"Friends online : {title.Online}/{title.Total}",
        _ => "",
    };
}
