using Velmora.Sim;

namespace Velmora.Game.Menu;

static class Showcase
{
    [Exhibit("menu/modes")]
    internal static Node Modes()
    {
        var panel = new ModeSelectPanel();
        var built = panel.Build();
        panel.Show(GameMode.ZombieTag);
        built.Find<ModeCard>("Team Battle")!.Ask(true);
        return built;
    }

    [Exhibit("menu/animals", false)]
    [Exhibit("menu/skins", true)]
    internal static Node Animals(bool skins)
    {
        var screen = new AnimalSelection();
        var built = screen.Build();
        screen.ShowMoney(12450, 380);
        if (skins) screen.Show(AnimalType.Lion, [.. Content.Animals.Skins.All[AnimalType.Lion].Select((s, i) => new SkinView($"skin_lion_{s.Name}", s.Name, i < 3, i == 1, "250 <sprite=1>"))], "skin_lion_scarred");
        else screen.Show([.. Enum.GetValues<AnimalType>().Where(a => !Content.Animals.Species.Of(a).Predator).Select(a => new AnimalView(a, a < AnimalType.Lion, 2, 6, "60 <sprite=0>"))], AnimalType.Elephant);
        return built;
    }
}
