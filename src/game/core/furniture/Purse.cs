using Velmora.Game.Content.Icons;

namespace Velmora.Game.Core.Furniture;

/// <summary>A balance: a picture and a number that counts to its new value.</summary>
public sealed class Purse : Element
{
    Purse(string name, Sprite icon) : base(name)
    {
        Amount = new("Amount", Theme.Number);
        Amount.Label.Align = Align.Right;
        Add(new InkPlate(radius: 40, opacity: 0.78f).Fill(0, 12, 0, 12));
        Add(new Picture(name, icon).At(0, 14, 68, 68));
        Add(Amount.Fill(76, 8, 20, 8));
    }

    public Counter Amount { get; }

    public static Purse Gold() => new("Gold", Icon.Coin);
    public static Purse Gems() => new("Gems", Icon.Gem);
}
