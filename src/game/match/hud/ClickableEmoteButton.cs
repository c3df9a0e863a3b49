using Velmora.Game.Content.Icons;
using Velmora.Game.Core.Catalogue;
using Velmora.Sim;

namespace Velmora.Game.Match.Hud;

/// <summary>Sends one emote of the player's animal.</summary>
public sealed class ClickableEmoteButton : Element
{
    static readonly Sprite ground = (paint, area) =>
    {
        paint.Circle(area.Centre, area.Width / 2, Theme.Ink);
        paint.Circle(area.Centre, area.Width / 2 - 5, Theme.Paper, Theme.PaperShade);
    };

    readonly Picture emoteImage = new("Emote", null);
    readonly FlatButton button;
    Emote emote;

    public ClickableEmoteButton(string name) : base(name)
    {
        button = new(name, OnButtonClicked) { new Picture("Ground", ground).Part(0.04f, 0.04f, 0.96f, 0.96f), emoteImage.Part(0.14f, 0.14f, 0.86f, 0.86f) };
        Add(button.Fill());
    }

    public SendEmoteGUIListener? emoteGUIListener { get; set; }

    /// <summary>Before the player has an animal, the faces belong to nobody.</summary>
    public void SetEmoteAnimation(AnimalType animalType, Emote emote)
    {
        this.emote = emote;
        emoteImage.Sprite = AnimalSpritesListSO.GetEmoteSprite(animalType, emote) ?? Icon.Face(emote);
        button.Name = $"{emote}";
    }

    void OnButtonClicked() => emoteGUIListener?.OnEmoteButtonClicked(emote);
}
