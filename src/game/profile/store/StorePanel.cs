using Velmora.Game.Content.Furniture;
using Velmora.Game.Content.Icons;
using Velmora.Game.Content.Portraits;
using Velmora.Sim;

namespace Velmora.Game.Profile.Store;

/// <summary>One long list of sections, with a tab for each below it.</summary>
public sealed partial class StorePanel : Component
{
    const float TitleHeight = 96, RowHeight = StoreCard.Height + 40, Width = 320;

    static readonly (StoreTabType Tab, string Title, string Short, Sprite Icon)[] sections =
    [
        (StoreTabType.Vivore, "VIVORE", "Vivore", Icon.Coin), (StoreTabType.Zovozud, "ZOVOZUD", "Zovozud", Icon.Gem),
        (StoreTabType.Preys, "PREY", "Prey", Portrait.Of(AnimalType.Zebra)), (StoreTabType.Predators, "PREDATORS", "Hunters", Portrait.Of(AnimalType.Lion)),
        (StoreTabType.PreySkins, "PREY SKINS", "Skins", Portrait.Of(AnimalType.Zebra, "skin_zebra_nightmare", Theme.Violet)), (StoreTabType.PredatorSkins, "PREDATOR SKINS", "Skins", Portrait.Of(AnimalType.Lion, "skin_lion_legendary", Theme.Violet)),
        (StoreTabType.Emotes, "EMOTES", "Emotes", Icon.Face(Emote.Taunt)),
    ];

    readonly ScreenHead head;
    readonly Element content = new("Sections");
    readonly Scroll list;
    readonly float[] tops = new float[sections.Length];
    readonly StoreTab[] tabs;

    public StorePanel()
    {
        head = new("STORE", () => BackPressed?.Invoke(), money: true);
        list = new("List") { content };
        list.Moved += offset => ShowTab(Math.Max(0, Array.FindLastIndex(tops, top => top <= offset + 40)));
        tabs = [.. sections.Select((s, i) => new StoreTab(s.Short, s.Icon, () => Open(s.Tab)).At(16 + i * 150, 20, 148, 160))];
    }

    public Action? BackPressed { get; set; }

    /// <summary>A section and the number of the item in it.</summary>
    public Action<StoreTabType, int>? BuyPressed { get; set; }

    public Panel Build()
    {
        var shelf = new Plate("Tabs", new(Theme.Ink, Theme.Ink, 50, 0, 0)).At(-20, 1716, 1120, 300);
        foreach (var tab in tabs) shelf.Add(tab.With(t => t.Position += new Vector3(20, 0, 0)));
        return new Panel("Store") { this, new Backdrop(Theme.StoreTop, Theme.StoreLow), list.Fill(0, 172, 0, 204), new Plate("Top", new(Theme.StoreTop, Theme.StoreTop, 36, 0, 8)).At(-20, -60, 1120, 224), head, shelf }.With(p => p.Motion = Panel.Settle).Fill();
    }

    public void ShowMoney(long gold, long gems) { head.Gold!.Amount.Value = gold; head.Gems!.Amount.Value = gems; }

    public void Show(StoreTabType tab, IReadOnlyList<StoreItemView> items)
    {
        content.Find<Element>($"{tab}")?.Destroy();
        var section = new Element($"{tab}") { new SectionTitle(sections[(int)tab].Title).At(0, 20, 1080, 60) };
        for (int i = 0; i < items.Count; i++)
        {
            int number = i;
            section.Add(new StoreCard(items[i], () => BuyPressed?.Invoke(tab, number)).At(40 + i % 3 * 340, TitleHeight + 14 + i / 3 * RowHeight, Width, StoreCard.Height));
        }
        content.Add(section.Sized(1080, items.Count == 0 ? 0 : TitleHeight + (items.Count + 2) / 3 * RowHeight + 24));
        Arrange();
    }

    /// <summary>Puts the sections below each other; empty ones take no room.</summary>
    void Arrange()
    {
        float top = 0;
        for (int i = 0; i < sections.Length; i++)
        {
            tops[i] = top;
            if (content.Find<Element>($"{sections[i].Tab}") is not { } section) continue;
            section.Active = section.Size.Y > 0;
            top += section.At(0, top, 1080, section.Size.Y).Size.Y;
        }
        content.Sized(1080, top);
    }

    /// <summary>Scrolls to a section.</summary>
    public void Open(StoreTabType tab)
    {
        list.Offset = tops[(int)tab];
        ShowTab((int)tab);
    }

    void ShowTab(int chosen) { for (int i = 0; i < tabs.Length; i++) tabs[i].Chosen = i == chosen; }
}
