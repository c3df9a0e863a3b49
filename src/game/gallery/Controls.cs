namespace Velmora.Game.Gallery;

/// <summary>The engine's controls in the game's theme, to be judged side by side.</summary>
static class Controls
{
    [Exhibit("controls/buttons")]
    internal static Node Buttons()
    {
        (string, Style)[] all = [("PLAY", Theme.Main), ("Green", Theme.Green), ("Red", Theme.Red), ("Blue", Theme.Blue), ("Violet", Theme.Violet), ("Quiet", Theme.Quiet), ("Grey", Theme.Grey)];
        var stack = new Stack(gap: 50) { Padding = new(40) };
        foreach (var (name, style) in all) stack.Add(new Button(name, null, style).Sized(500, 130));
        stack.Add(new Button("Disabled", null, Theme.Green) { Interactable = false }.Sized(500, 130));
        return stack.Fill();
    }

    [Exhibit("controls/text")]
    internal static Node Texts()
    {
        (string, Lettering)[] all =
        [
            ("Hero 150", Theme.Hero), ("Title 76", Theme.Title), ("On a button 54", Theme.OnButton), ("On a small button 38", Theme.OnSmall), ("Over the world 34", Theme.OverWorld),
            ("0123456789", Theme.Number), ("Heading 50", Theme.Heading), ("Text 40", Theme.Text), ("Body 36: Quick brown foxes jump over lazy dogs", Theme.Body), ("Small 30: Quick brown foxes", Theme.Small),
            ("Łódź, Čeština, Ñandú, Ærø, Gößweinstein 🦁 日本", Theme.Body.In(Theme.Ink)), ("Łódź, Čeština, Ñandú, Ærø 🦁 日本", Theme.OnSmall),
            ("<color=#D93F4C>Red</color>, <size=150%>large</size>, m<sup>2</sup> and <b>display</b>", Theme.Body),
        ];
        var stack = new Stack(gap: 16) { Padding = new(40) };
        foreach (var (text, type) in all) stack.Add(new Label(text, type));
        stack.Add(new Element
        {
            new Plate("Room", Theme.Card).At(0, 0, 400, 80), new Label("Maximilian_the_Great_and_Long", Theme.Text) { Align = Align.Centre }.At(10, 0, 380, 80),
            new Plate("Room", Theme.Card).At(420, 0, 150, 80), new Label("1234567890", Theme.Text) { Align = Align.Centre }.At(430, 0, 130, 80),
            new Plate("Room", Theme.Card).At(590, 0, 400, 200), new Label("A text of several lines shrinks until it fits its box, and what still has no room is cut off at the end like this one, which goes on and on and on without ever reaching its point.", Theme.Body).At(610, 10, 360, 180),
        }.Sized(1000, 220));
        return stack.Fill();
    }
}
