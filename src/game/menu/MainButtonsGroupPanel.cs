using Velmora.Game.Content.Furniture;
using Velmora.Game.Content.Icons;
using Velmora.Sim;

namespace Velmora.Game.Menu;

/// <summary>The main screen's buttons, playing and everything else within reach of the thumb.</summary>
public sealed partial class MainButtonsGroupPanel : Component
{
    readonly Label mode = new("", Theme.Text) { Align = Align.Centre }, region = new("", Theme.Light) { Rich = false };
    readonly Picture modePicture = new("Mode picture", null);
    readonly Dictionary<MenuEntry, Badge> news = Enum.GetValues<MenuEntry>().ToDictionary(entry => entry, _ => new Badge());

    public Action<MenuEntry>? Pressed { get; set; }

    public Element Build() => new Element("Main buttons")
    {
        this,
        new FlatButton("Region", () => Press(MenuEntry.Region))
        {
            new InkPlate(radius: 40, opacity: 0.5f).Fill(), new Picture("Globe", Icon.Globe(Theme.Paper)).At(20, 14, 52, 52), region.At(90, 4, 314, 72),
        }.At(514, 162, 424, 80),
        new IconButton("Settings", Icon.Gear(Theme.InkSoft, Theme.PaperShade), () => Press(MenuEntry.Settings)).At(950, 42, 106, 88),
        new IconButton("Music", Icon.Note(Theme.InkSoft), () => Press(MenuEntry.Music)).At(950, 160, 106, 88),
        Side(MenuEntry.Events, Icon.Gift, Theme.Violet).At(30, 290, 140, 134),
        Side(MenuEntry.Awards, Icon.Medal, Theme.Blue).At(30, 464, 140, 134),
        new Button("Mode", () => Press(MenuEntry.Mode), Theme.Card) { modePicture.At(14, 14, 392, 110), mode.At(20, 128, 380, 66) }.With(b => b.Caption.Active = false).At(30, 1432, 420, 200),
        new Button("PLAY", () => Press(MenuEntry.Play), Theme.Main).At(484, 1432, 566, 196),
        new InkPlate("Shelf", 50, 0.72f).At(-20, 1692, 1120, 260),
        Shelf(0, MenuEntry.Store, Icon.Bag), Shelf(1, MenuEntry.Animals, Icon.Paw(Theme.Gold)), Shelf(2, MenuEntry.Missions, Icon.List), Shelf(3, MenuEntry.Friends, Icon.People), Shelf(4, MenuEntry.Rankings, Icon.Trophy),
    }.Fill();

    void Press(MenuEntry entry) => Pressed?.Invoke(entry);

    public void ShowMode(GameMode shown, string text) => (mode.Text, modePicture.Sprite) = (text, ModePicture.Of(shown));
    public void ShowRegion(string text) => region.Text = text;

    /// <summary>How much new waits behind a button.</summary>
    public void ShowNews(MenuEntry entry, int count) => news[entry].Count = count;

    IconButton Side(MenuEntry entry, Sprite icon, Style style) =>
        new(entry.ToString(), icon, () => Press(entry), style, entry.ToString().ToUpperInvariant()) { news[entry].At(104, -28, 56, 56) };

    Element Shelf(int place, MenuEntry entry, Sprite icon) => new FlatButton(entry.ToString(), () => Press(entry))
    {
        new Picture("Icon", icon).At(52, 12, 108, 108), new Label(entry.ToString().ToUpperInvariant(), Theme.OnSmall.At(36)) { Align = Align.Centre }.At(2, 136, 208, 50),
        news[entry].At(134, 8, 56, 56),
    }.At(2 + place * 216, 1712, 212, 200);
}
