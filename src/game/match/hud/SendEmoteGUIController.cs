using Velmora.Game.Content.Icons;
using Velmora.Game.Core.Furniture;
using Velmora.Game.Core.Sound;
using Velmora.Sim;

namespace Velmora.Game.Match.Hud;

/// <summary>The player's emotes in a window that grows out of the button below it.</summary>
public sealed class SendEmoteGUIController : Component
{
    const float unit = 1.6f, perEmote = 80 * unit, ends = 60 * unit, width = 144;
    static readonly Sprite openWindowImage = Icon.Face(Emote.Laugh), closeWindowImage = Icon.Cross(Theme.InkSoft);

    readonly ClickableEmoteButton[] emoteButtons = [.. Enumerable.Range(1, 4).Select(i => new ClickableEmoteButton($"Emote {i}"))];
    readonly Panel window = new("Emote window", 0.2f, 0.1f) { Active = false };
    readonly IconButton toggle;

    public SendEmoteGUIController() => toggle = new("Emotes", openWindowImage, OpenOrCloseWindowButtonClicked, Theme.Quiet with { Radius = 60 });

    public bool isWindowOpen { get; private set; }

    /// <summary>Hears which emote the player chooses.</summary>
    public SendEmoteGUIListener? emoteGUIListener { set { foreach (var button in emoteButtons) button.emoteGUIListener = value; } }

    public Element Build()
    {
        window.CatchesTouches = true;                          // between two emotes there is no joystick
        (window.AnchorMin, window.AnchorMax, window.Pivot, window.Position) = (new(0.5f, 1), new(0.5f, 1), new(0.5f, 0), new(0, 24, 0));
        window.Add(new InkPlate(radius: width / 2, opacity: 0.66f).Fill());
        for (int i = 0; i < emoteButtons.Length; i++) window.Add(emoteButtons[i].At((width - perEmote) / 2, ends / 2 + i * perEmote, perEmote, perEmote));
        return new Element("Emote controls") { this, window, toggle.Fill() };
    }

    public void SetEmotes(AnimalType animalType, IReadOnlyList<Emote> emotes)
    {
        CloseWindow();
        window.Size = new(width, perEmote * emotes.Count + ends);
        for (int i = 0; i < emoteButtons.Length; i++)
        {
            emoteButtons[i].Active = i < emotes.Count;
            if (i < emotes.Count) emoteButtons[i].SetEmoteAnimation(animalType, emotes[i]);
        }
    }

    public void OpenOrCloseWindowButtonClicked()
    {
        SoundManager.Instance?.PlayButtonClickSound(isBack: isWindowOpen);
        if (isWindowOpen) { CloseWindow(); return; }
        isWindowOpen = true;
        toggle.Icon.Sprite = closeWindowImage;
        window.Open();
    }

    public void CloseWindow()
    {
        isWindowOpen = false;
        toggle.Icon.Sprite = openWindowImage;
        window.Close();
    }
}
