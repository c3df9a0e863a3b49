using Velmora.Game.Backend.Cloud;
using Velmora.Game.Backend.Legacy;

namespace Velmora.Game.Backend.Answers;

/// <summary>By which others enter the player's room.</summary>
public sealed record RoomCode(string Text) : ITold<RoomCode>
{
    public static RoomCode? Read(string text, LogEventResponse? response) =>
        BrainCloudResponses.Read<BrainCloudResponses.RoomGenerateCodeResponse>(text)?.data!.response is { } room ? new(room.roomCode.ToUpperInvariant())
        : response?.ScriptData?.GetString("roomCode") is { } older ? new(older.ToUpperInvariant())
        : null;
}
