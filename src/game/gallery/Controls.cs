namespace Velmora.Game.Gallery;

/// <summary>The engine's controls in the game's theme, to be judged side by side.</summary>
static class Controls
{
    [Exhibit("controls/buttons")]
    internal static Node Buttons()
    {
        (string, Style)[] all =
        [
            ("PLAY", Theme.Main), ("Green", Theme.Green), ("Red", Theme.Red), ("Blue", Theme.Blue), ("Violet", Theme.Violet),
            ("Quiet", Theme.Quiet), ("Grey", Theme.Grey),
        ];
        var stack = new Stack(gap: 44) { Padding = new(40) };
        foreach (var (name, style) in all) stack.Add(new Button(name, null, style).Sized(500, 120));
        stack.Add(new Button("Disabled", null, Theme.Green) { Interactable = false }.Sized(500, 120));
        stack.Add(new Button("Selected", null, Theme.Blue) { Selected = true }.Sized(500, 120));
        return stack.Fill();
    }

    [Exhibit("controls/others")]
    internal static Node Others()
    {
        var field = new TextField("Name", "Your name") { Text = "Maximilian_the_Great_of_Łódź" };
        var purse = new Counter("Purse", Theme.Number);
        purse.Set(12450);
        return new Element
        {
            new Toggle("Music") { On = true }.At(60, 60, 900, 110), new Toggle("Sounds").At(60, 190, 900, 110),
            field.At(60, 330, 900, 100), new TextField("Search", "Search").At(60, 460, 900, 100),
            new Bar("Food", Theme.Green) { Value = 0.6f, Parts = 4 }.At(60, 610, 900, 46),
            new Bar("Rank", Theme.Violet) { Value = 0.82f, Text = "1240/1500" }.At(60, 690, 400, 36),
            new IconButton("Close", (paint, area) => paint.Line(new(area.X, area.Y), new(area.Right, area.Bottom), 14, Theme.InkSoft)).At(60, 780, 106, 96),
            new IconButton("Events", (paint, area) => paint.Circle(area.Centre, area.Height / 2, Theme.Gold, Theme.GoldDeep), null, Theme.Violet, "EVENTS")
            {
                new Badge(3).At(112, -28, 56, 56),
            }.At(220, 780, 140, 134),
            new Button("i", null, Theme.Blue with { Radius = 60 }).At(420, 780, 90, 90), new Badge(120).At(560, 780, 60, 60), purse.At(660, 780, 260, 80),
        }.Fill();
    }

    [Exhibit("controls/text")]
    internal static Node Texts()
    {
        (string, Lettering)[] all =
        [
            ("Hero 150", Theme.Hero), ("Title 76", Theme.Title), ("On a button 54", Theme.OnButton),
            ("On a small button 38", Theme.OnSmall), ("Over the world 34", Theme.OverWorld),
            ("0123456789", Theme.Number), ("Heading 50", Theme.Heading), ("Text 40", Theme.Text),
            ("Body 36: Quick brown foxes jump over lazy dogs", Theme.Body), ("Small 30: Quick brown foxes", Theme.Small),
            ("Łódź, Čeština, Ñandú, Ærø, Gößweinstein, şeker, ąęőű 🦁 日本", Theme.Body.In(Theme.Ink)),
            ("Łódź, Čeština, Ñandú, şeker, ąęőű 🦁 日本", Theme.OnSmall),
            ("<color=#D93F4C>Red</color>, <size=150%>large</size>, m<sup>2</sup>, <b>display</b>, 25 <sprite=0> and 300 <sprite index=GOLD>", Theme.Body),
        ];
        var stack = new Stack(gap: 16) { Padding = new(40) };
        foreach (var (text, type) in all) stack.Add(new Label(text, type));
        stack.Add(new Element
        {
            new Plate("Room", Theme.Card).At(0, 0, 400, 80), new Label("Maximilian_the_Great_and_Long", Theme.Text) { Align = Align.Centre }.At(10, 0, 380, 80),
            new Plate("Room", Theme.Card).At(420, 0, 150, 80), new Label("1234567890", Theme.Text) { Align = Align.Centre }.At(430, 0, 130, 80),
            new Plate("Room", Theme.Card).At(590, 0, 400, 200),
            new Label("A text of several lines shrinks until it fits its box, and what still has no room is cut off at the end like this one, " +
                "which goes on and on and on without ever reaching its point, as some people do when they are asked about the weather of last week.",
                Theme.Body).At(610, 10, 360, 180),
        }.Sized(1000, 220));
        return stack.Fill();
    }

    /// <summary>Beyond English: what names in Europe are written with.</summary>
    [Exhibit("controls/letters")]
    internal static Node Letters()
    {
        var all = Enumerable.Range('À', 'ž' - 'À' + 1).Select(code => (char)code).Concat("ȘșȚțẀẁẂẃẄẅẞỲỳ");
        string letters = string.Join(' ', all);
        var stack = new Stack(gap: 24) { Padding = new(30) };
        foreach (var type in (Lettering[])[Theme.OnSmall.At(58), Theme.Text.At(58), Theme.Body.At(30), Theme.Small.At(24)]) stack.Add(new Label(letters, type));
        return stack.Fill();
    }
}
