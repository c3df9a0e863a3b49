using Velmora.Game.Core;
using Velmora.Game.Net;
using Velmora.Game.Net.Schema;
using Velmora.Realtime;

namespace Velmora.Game.Social;

/// <summary>Knows the player's friends.</summary>
public sealed class FriendsManager : Component
{
    static readonly PerApp<FriendsManager> registered = new();

    public Friend[] friends { get; set; } = [];

    /// <summary>Null outside the menu.</summary>
    public static FriendsManager? Instance => registered.Current is { Destroyed: false } manager ? manager : null;

    protected override void OnCreate() => registered[App] = this;

    /// <summary>Whether somebody in the same room is a friend. Nobody is a friend of their own.</summary>
    public bool IsFriend(Player? player) =>
        player is { UserId.Length: > 0, IsLocal: false } && Online.Client.LocalPlayer is { UserId.Length: > 0 }
        && Array.Exists(friends, friend => friend.displayName == player.Nickname && friend.playerId == PhotonUtils.GetPhotonPlayerID(player));
}
