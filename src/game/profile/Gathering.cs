namespace Velmora.Game.Profile;

/// <summary>
/// Whether the player is with friends, and where. There is always exactly one state, and <see cref="PlayerInfo.Enter"/> alone changes it.
/// <code>
///   ┌─────► Party ◄─────┐        until the player leaves it; matches do not end it
/// Alone ──────────► Opening      by a code or an invitation nobody needs to open a room
///   └───► CustomGame ◄──┘        until its match begins
/// </code>
/// Whatever fails leads back to <see cref="Alone"/>.
/// </summary>
public abstract record Gathering
{
    public sealed record Alone : Gathering;

    /// <summary>A room of the player's own is being made.</summary>
    public sealed record Opening(bool IsParty) : Gathering;

    /// <param name="Code">Its room's name, which lets friends in.</param>
    /// <param name="Friends">The other members as they were at the end of the last match.</param>
    /// <param name="IsReturning">They come from a match, and will meet in a new room.</param>
    public sealed record Party(string Code, IReadOnlyList<string> Friends, bool IsReturning = false) : Gathering;

    /// <param name="Code">Its room's name, which lets the opponent in.</param>
    public sealed record CustomGame(string Code) : Gathering;
}
