using Velmora.Game.Backend.Cloud;
using Velmora.Game.Backend.Legacy;
using Velmora.Game.Profile.Players;

namespace Velmora.Game.Backend.Answers;

/// <summary>Whose names begin as was asked.</summary>
/// <param name="IsOnlyYou">Nobody but the player himself.</param>
public sealed record FoundPlayers(SearchResultPlayer[] Players, bool IsOnlyYou) : ITold<FoundPlayers>
{
    public static FoundPlayers? Read(string text, LogEventResponse? response) =>
        BrainCloudResponses.Read<BrainCloudResponses.PlayerNameSearchResponse>(text)?.data!.response is { } found
            ? new(found.searchResults ?? [], found.onlyResultIsYou)
        : GameSparksResponses.Read<GameSparksResponses.GSSearchNameResponse>(text)?.scriptData is { } older
            ? new(older.searchResults, older.onlyResultIsYou)
        : null;
}
