namespace Velmora.Game.Social.Friends;

/// <summary>What was done about a friend request.</summary>
public enum FriendRequestUpdate { Send, Accept, Decline }
