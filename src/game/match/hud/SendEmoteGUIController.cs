using Velmora.Sim;

namespace Velmora.Game.Match.Hud;

/// <summary>The emotes that the player can send.</summary>
public sealed class SendEmoteGUIController : Component
{
    public SendEmoteGUIListener? emoteGUIListener { get; set; }
    public void SetEmotes(AnimalType animalType, IReadOnlyList<Emote> emotes) { }
}
