namespace Velmora.Game.Startup.Older;

/// <summary>What the player was about to do when the network was missing.</summary>
public enum LastActionBeforeError
{
    Register, AutoAuthenticate, Login, Logout, ConnectToPhoton, CreateRoom, JoinRoom, SendFriendRequest, AcceptFriendRequest, DeclineFriendRequest,
    GetFriends, InviteFriendToMatch, GetMatchHistory, RecordMatchDetails, UpdateRegion, UpdateAvatarIcon, QuickMatch, CancelMatchmaking,
    JoinRandomRoom, NoAction, ForceLogout,
}
