using Velmora.Game.Content.Icons;

namespace Velmora.Game.Core.Furniture;

/// <summary>The head of a menu screen: the way back, its title and, where money matters, both balances.</summary>
public sealed class ScreenHead : Element
{
    readonly Balances balances = new();

    public ScreenHead(string title, Action back, bool money = false) : base("Head")
    {
        this.Fill();
        AnchorMin = new(0, 1);
        Size = new(0, 190);
        Position = new(0, -190 / 2f, 0);
        Add(new IconButton("Back", Icon.Back(Theme.Ink), back).At(24, 40, 120, 104));
        Add(new Label(title, Theme.Title.At(money ? 68 : 84)).At(172, 40, money ? 400 : 860, 104));
        if (money) Add(balances.InPlace());
    }

    public void ShowMoney(long gold, long gems) => balances.Show(gold, gems);
}
