using Velmora.Game.Backend;
using Velmora.Sim;

namespace Velmora.Game.Match.Controller;

// The end of the match, and emotes.
public sealed partial class GameController
{
    void OnGameEnd(EventGameEnd e)
    {
        currentGameState = GameState.EndOfGame;
        UpdateDailyMissionsProgressCheck(force: true);
    }

    void LogEventResponseHandler(RequestCode requestCode, ResponseCode responseCode, string message, object? response) { }

    public void OnEmoteButtonClicked(Emote emoteId) { }
    void OnDisplayEmoteEvent(EventDisplayEmote e) { }
}
