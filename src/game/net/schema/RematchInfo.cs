using Velmora.Game.Profile.Players;
using Velmora.Realtime;

namespace Velmora.Game.Net.Schema;

/// <summary>What the players of a finished match need to meet again.</summary>
public sealed class RematchInfo
{
    /// <summary>Where they meet.</summary>
    public string temporaryRoomName = "";
    /// <summary>Who makes that room: whoever came to the old one first.</summary>
    public string masterClientPlayerId = "";
    /// <summary>The others, sorted.</summary>
    public List<string> nonMasterPlayerIds = [];

    // In the order in which they came to the old room.
    public List<CustomGamePlayerInfoObject> playerInfo = [];
    public List<Table> playerProperties = [];

    /// <summary>The old room's; the new one begins with them.</summary>
    public Table roomProperties = [];
    public int gameMode;
    public bool isCustomGame;
}
