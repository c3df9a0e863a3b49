namespace Velmora.Game.Profile.Store;

/// <summary>Something for sale: its picture, its name, and a button with its price.</summary>
public abstract class StoreCard : Plate
{
    public const float Width = 320, Height = 394;
    readonly Button buyButton;

    protected StoreCard(string name, Sprite? picture, string price) : base(name, Theme.Card)
    {
        buyButton = new(price, Press, Theme.Green);
        Add(Picture = new Picture("Picture", picture).At(58, 18, 204, 204));
        Add(NameText = new Label(name, Theme.Text.At(44)) { Align = Align.Centre }.At(16, 226, 288, 56));
        Add(buyButton.At(30, 288, 260, 74));
    }

    protected Picture Picture { get; }
    protected Label NameText { get; }

    /// <summary>Such as "600 &lt;sprite=1&gt;".</summary>
    protected string PriceText { set => buyButton.Caption.Text = value; }

    protected abstract void Press();
}
