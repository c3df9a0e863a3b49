namespace Velmora.Game.Social.Lists;

/// <summary>The title above some friends.</summary>
public sealed class FriendsHeaderGroup : Row<FriendLine>
{
    readonly Label headerText = new("", Theme.OnSmall.At(42));

    public FriendsHeaderGroup() : base("Title") => Add(headerText.Fill(52, 10, 52, 0));

    public override void Show(FriendLine line) => SetText(((FriendTitle)line).Text);
    public void SetText(string text) => headerText.Text = text;
}
