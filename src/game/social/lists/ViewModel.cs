using Velmora.Game.Profile.Players;

namespace Velmora.Game.Social.Lists;

/// <summary>A position of a long list.</summary>
public abstract record ViewModel
{
    public sealed record RequestsTitle(int Count) : ViewModel;
    public sealed record FriendsTitle(int Online, int Total) : ViewModel;
    public sealed record Request(Friend Friend) : ViewModel;
    public sealed record Entry(Friend Friend) : ViewModel;
}
