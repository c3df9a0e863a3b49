using Velmora.Game.Content.Icons;
using Velmora.Game.Core.Catalogue;

namespace Velmora.Game.Core.Furniture;

/// <summary>A balance: a picture and a number that counts to its new value.</summary>
public sealed class Purse : Element
{
    readonly Picture picture;

    Purse(CurrencyType holds, string name, Sprite sign) : base(name)
    {
        (Holds, Sign, picture) = (holds, sign, new(name, sign));
        Amount = new("Amount", Theme.Number);
        Amount.Label.Align = Align.Right;
        Add(new InkPlate(radius: 40, opacity: 0.78f).Fill(0, 12, 0, 12));
        Add(picture.At(0, 14, 68, 68));
        Add(Amount.Fill(76, 8, 20, 8));
    }

    public CurrencyType Holds { get; }
    public Sprite Sign { get; }
    public Counter Amount { get; }

    /// <summary>Where something falls into it, from the upper left corner of the screen.</summary>
    public Vector2 Opening => picture.OnScreen;

    public static Purse Gold() => new(CurrencyType.Gold, "Gold", Icon.Coin);
    public static Purse Gems() => new(CurrencyType.Gem, "Gems", Icon.Gem);

    /// <summary>The one that the player sees.</summary>
    public static Purse? Topmost(App app, CurrencyType holds) =>
        app.Scenes.Loaded.SelectMany(scene => scene.FindAll<Purse>()).LastOrDefault(purse => purse.Holds == holds && purse.ActiveInTree);

    /// <summary>Something has fallen into it.</summary>
    public void Swell() => picture.Punch(0.3f, 0.2f, 1);
}
