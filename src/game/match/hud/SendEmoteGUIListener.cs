using Velmora.Sim;

namespace Velmora.Game.Match.Hud;

/// <summary>Hears which emote the player chose.</summary>
public interface SendEmoteGUIListener
{
    void OnEmoteButtonClicked(Emote emoteId);
}
