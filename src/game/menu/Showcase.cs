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
}
