using Velmora.Game.Core.Services;

namespace Velmora.Game.Net.Schema;

/// <summary>Settings that all matches between people share.</summary>
public sealed partial class MultiplayerSetting : SingletonComponent<MultiplayerSetting>
{
    /// <summary>The size of a room that counts as full for a match that ends when a player is lost: a duel.</summary>
    public int maxPlayers = 2;
}
