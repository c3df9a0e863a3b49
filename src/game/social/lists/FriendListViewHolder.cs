using Velmora.Game.Content.Portraits;
using Velmora.Game.Core.Catalogue;

namespace Velmora.Game.Social.Lists;

/// <summary>Somebody in a long list. There is nothing to press.</summary>
public sealed class FriendListViewHolder : Row<ViewModel>
{
    readonly Label userDisplayName = new("", Theme.Text) { Rich = false };
    readonly Picture profileImageBackground, userAvatar = new("Avatar", null);
    Color presence;

    public FriendListViewHolder() : base("Friend")
    {
        profileImageBackground = new("Presence", (paint, area) => paint.Circle(area.Centre, area.Width / 2, presence));
        Add(new Plate("Card", Theme.Card)
        {
            profileImageBackground.At(26, 3, 92, 92), userAvatar.At(32, 9, 80, 80), userDisplayName.Fill(146, 0, 40, 0),
        }.Fill(20, 6, 20, 16));
    }

    public override void Show(ViewModel position)
    {
        var friend = position is ViewModel.Entry entry ? entry.Friend : ((ViewModel.Request)position).Friend;
        userAvatar.Sprite = Avatar.Of(friend.avatarIcon);
        profileImageBackground.Active = position is ViewModel.Entry;
        presence = friend.isOnline ? ColorUtils.GetOnlineStatusColor() : ColorUtils.GetOfflineStatusColor();
        userDisplayName.Text = position is ViewModel.Request ? friend.displayName ?? ""
            : $"{friend.displayName} {(friend.isOnline ? "[ONLINE]" : "[OFFLINE]")}";
    }
}
