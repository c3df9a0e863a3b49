using Velmora.Game.Core.Names;

namespace Velmora.Game.Profile.Players;

/// <summary>Another player as an account service describes it. The id alone tells two apart.</summary>
public class GSPlayer : IEquatable<GSPlayer>
{
    /// <summary>What a player is doing.</summary>
    public enum PlayerStatus { Disconnected, InGame, QueuingForMatch, InLobby, InMenu, Pending, InParty }

    public string? displayName { get; set => field = ShownName.Of(value); }
    public string? playerId;
    public bool isOnline;
    public PlayerStatus playerStatus;
    public int avatarIcon;

    public bool Equals(GSPlayer? other) => other is not null && playerId == other.playerId;
    public override bool Equals(object? other) => Equals(other as GSPlayer);
    public override int GetHashCode() => playerId?.GetHashCode() ?? 0;
}
