namespace Velmora.Game.Profile.Store;

/// <summary>Leads to a section; the one in view is lit.</summary>
sealed class StoreTab : Element
{
    public StoreTab(string name, Sprite icon, Action clicked) : base(name) => Add(new FlatButton(name, clicked) { new Picture("Icon", icon).At(34, 16, 80, 80), new Label(name, Theme.OnSmall.At(32)) { Align = Align.Centre }.At(6, 108, 136, 44) }.Fill());

    public bool Chosen { get; set; }

    protected override void Draw(Painter paint) { if (Chosen) paint.Round(new(0, 0, Area.X, Area.Y), 30, Theme.Violet.Top, Theme.Violet.Bottom); }
}
