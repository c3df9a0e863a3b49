namespace Velmora.Game.Core.Names;

/// <summary>What names players are offered.</summary>
static class Showcase
{
    [Exhibit("names")]
    internal static Node Names()
    {
        var field = new TextField("Name");
        var names = new RandomNameGenerator(field);
        return new Element
        {
            names, field.At(90, 600, 900, 120),
            new Button("ANOTHER", names.DisplayRandomName, Theme.Blue).At(90, 780, 430, 120),
            new Button("FROM DEVICE", () => field.Text = names.GetRandomName(), Theme.Green).At(560, 780, 430, 120),
        }.Fill();
    }
}
