namespace Velmora.Game.Content.Icons;

/// <summary>All icons at the sizes at which they are used.</summary>
static class Showcase
{
    [Exhibit("icons/emotes")]
    internal static Node Emotes()
    {
        var grid = new Stack("Emotes", columns: 6, gap: 12) { Padding = new(24) };
        void Show(Sprite face) =>
            grid.Add(new Element { new Picture("Large", face).At(0, 0, 112, 112), new Picture("Small", face).At(116, 56, 46, 46) }.Sized(0, 118));
        foreach (var emote in Enum.GetValues<Sim.Emote>()) Show(Icon.Face(emote));
        foreach (var animal in Enum.GetValues<Sim.AnimalType>()) foreach (var emote in Enum.GetValues<Sim.Emote>()) Show(AnimalFace.Of(animal, emote));
        return grid.Fill();
    }

    [Exhibit("icons/match", "match")]
    [Exhibit("icons/menu", "menu")]
    [Exhibit("icons/signs", "signs")]
    internal static Node Icons(string group)
    {
        Color ink = Theme.Ink, paper = Theme.Paper;
        (string, Sprite)[] all = group switch
        {
            "match" =>
            [
                ("Prey", Icon.Prey), ("Predator", Icon.Predator), ("Zombie", Icon.Zombie), ("Food", Icon.Food), ("Hidden", Icon.Hidden),
                ("Stamina", Icon.Stamina), ("Ready", Icon.Ready), ("Team", Icon.Team), ("Change", Icon.Change), ("Shield", Icon.Shield), ("Speed", Icon.Speed),
                ("Won", Icon.Won(Palette.Ours, true)), ("Won", Icon.Won(Palette.Theirs, false)), ("Open", Icon.Open), ("Danger", Icon.Danger),
                ("Spotted", Icon.Spotted), ("Coin", Icon.Coin), ("Gem", Icon.Gem), ("Heap", Icon.Heap(Icon.Coin, 6)),
                ("Sneak", Icon.StickGround(0, Sim.MovementType.Sneak)), ("Walk", Icon.StickGround(0, Sim.MovementType.Walk)),
                ("Sprint", Icon.StickGround(0, Sim.MovementType.Sprint)), ("Handle", Icon.StickHandle(0)),
                ("Handle", Icon.StickHandle(Sim.CharacterType.Predator)), ("Walk", Icon.StickGround(Sim.CharacterType.Predator, Sim.MovementType.Walk)),
            ],
            "menu" =>
            [
                .. Enumerable.Range(0, 18).Select(r => ($"Rank {r}", Icon.Rank(r))), ("Trophy", Icon.Trophy), ("Medal", Icon.Medal), ("Crown", Icon.Crown),
                ("Star", Icon.Star(Theme.Gold, Theme.GoldDeep)),
                ("Gift", Icon.Gift), ("GiftOpen", Icon.GiftOpen), ("Bag", Icon.Bag), ("Film", Icon.Film), ("People", Icon.People), ("Robot", Icon.Robot),
                ("Padlock", Icon.Padlock), ("List", Icon.List), ("Camera", Icon.Camera),
                ("Midsummer", Icon.Midsummer), ("Halloween", Icon.Halloween), ("Winter", Icon.Winter),
                .. Enumerable.Range(0, 5).Select(b => ($"Signal {b}", Icon.Signal(b))), ("Reconnecting", Icon.Reconnecting),
                ("Europe", Icon.Region(10, 45)), ("USA", Icon.Region(-95, 40)), ("Brazil", Icon.Region(-55, -15)), ("Asia", Icon.Region(105, 15)),
                ("Japan", Icon.Region(138, 37)), ("Australia", Icon.Region(134, -26)), ("Africa", Icon.Region(24, -10)), ("India", Icon.Region(78, 20)),
            ],
            _ =>
            [
                ("Leaf", Icon.Leaf(Theme.Good)), ("Skull", Icon.Skull(ink, paper)), ("Paw", Icon.Paw(Theme.GoldDeep)),
                ("Cross", Icon.Cross(ink)), ("Tick", Icon.Tick(ink)), ("Plus", Icon.Plus(ink)), ("Back", Icon.Back(ink)), ("Forward", Icon.Forward(ink)),
                ("Info", Icon.Info(ink)), ("Question", Icon.Question(ink)), ("Search", Icon.Search(ink)), ("Again", Icon.Again(ink)), ("Edit", Icon.Edit(ink)),
                ("Copy", Icon.Copy(ink, paper)), ("Share", Icon.Share(ink)),
                ("Bin", Icon.Bin(ink, paper)), ("Key", Icon.Key(ink)), ("Mail", Icon.Mail(ink, paper)), ("Bell", Icon.Bell(ink)), ("Eye", Icon.Eye(ink, paper)),
                ("Gear", Icon.Gear(ink, paper)), ("Note", Icon.Note(ink)), ("Note off", Icon.Note(ink, false)), ("Globe", Icon.Globe(ink)),
                ("Clock", Icon.Clock(ink)), ("Person", Icon.Person(ink)),
            ],
        };
        var grid = new Stack("Icons", columns: 5, gap: 14) { Padding = new(24) };
        foreach (var (name, icon) in all)
            grid.Add(new Plate(name, group == "match" ? Theme.Slot : Theme.Card with { Depth = 0, Rim = 0 })
            {
                new Picture(name, icon).At(8, 8, 100, 100), new Picture(name, icon).At(118, 8, 56, 56), new Picture(name, icon).At(118, 72, 28, 28),
                new Label(name, Theme.Small.At(28)) { Align = Align.Centre }.At(0, 110, 184, 30),
            }.Sized(0, 144));
        return grid.Fill();
    }
}
