using Velmora.Game.Profile;
using Velmora.Realtime;
using Velmora.Sim;

namespace Velmora.Game.Net.Schema;

// Bots live in the room's properties, numbered in the order they came.
public static partial class PhotonUtils
{
    static readonly string[] PlayerPropertiesArray =
    [
        PlayerKeys.GS_PlayerIDKey, PlayerKeys.PlayerNameKey, PlayerKeys.TeamKey, PlayerKeys.RankPointsKey, PlayerKeys.AvatarIconKey, PlayerKeys.SelectedPrey,
        PlayerKeys.SelectedPredator, PlayerKeys.BotTypeKey, PlayerKeys.DifficultyKey, PlayerKeys.PreyEmotesSize, PlayerKeys.PredatorEmotesSize,
    ];

    public static void AddPlayerToRoomProperty(RuntimePlayer player, bool isBot)
    {
        if (Room == null) return;
        int index = GetRoomBotCount();
        var table = GetPropertiesFromRuntimePlayer(player, isBot ? GetBotPrefix(index) : "")!;
        if (isBot) table[RoomKeys.BotCountKey] = index + 1;
        Client.SetRoomProperties(table);
    }

    public static List<RuntimePlayer>? GetBotsFromRoomProperties() =>
        Room is { } room ? [.. Enumerable.Range(0, GetRoomBotCount()).Select(i => GetRuntimePlayerFromProperties(room.Properties, GetBotPrefix(i)))] : null;

    /// <summary>Null when there is no bot.</summary>
    public static List<string>? GetBotNames() => GetBotsFromRoomProperties() is { Count: > 0 } bots ? [.. bots.Select(b => b.PlayerName!)] : null;

    /// <summary>The master's task.</summary>
    public static void RemoveBotPlayersFromRoom()
    {
        if (Room == null || !Client.IsMaster) return;
        var emotes = Enumerable.Range(0, PlayerEmotes.Slots)
            .SelectMany(i => (string[])[PlayerKeys.GetPreyEmoteKeyWithIndex(i), PlayerKeys.GetPredatorEmoteKeyWithIndex(i)]);
        var keys = PlayerPropertiesArray.Concat(emotes).ToArray();
        var table = new Table { [RoomKeys.BotCountKey] = 0 };
        for (int bot = 0; bot < GetRoomBotCount(); bot++)
            foreach (string key in keys) table[GetBotPrefix(bot) + key] = null;
        Client.SetRoomProperties(table);
    }

    /// <summary>Never more than a match has seats, whatever a player may have written.</summary>
    public static int GetRoomBotCount() => Math.Clamp(OfRoom<int>(RoomKeys.BotCountKey), 0, Frame.Seats);
}
