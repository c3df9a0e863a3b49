using Velmora.Game.Core.Events;
using Velmora.Game.Core.Screens;
using Velmora.Game.Menu;

namespace Velmora.Game.Tests.Tutorial;

public class ZombieTagTests
{
    const string pages = "Page/ZOMBIE TAG";
    readonly Robot robot = new(new App());

    GameScreen Current => robot.App.Find<MenuAnimation>()!.Current;

    [Fact]
    public void Whoever_chooses_Zombie_Tag_reads_about_it_until_he_has_read_it_to_the_end()
    {
        robot.App.Scenes.Open(new MenuScene(new(new())).Build());
        robot.Wait(0.5f);

        Choose();
        Assert.Throws<InvalidOperationException>(() => robot.Tap($"{pages}/Close"));
        Shots.Take(robot.App, "tutorial/zombies");
        robot.Press(Key.Back).Wait(0.5f).Press(Key.Back).Wait(0.5f);
        Assert.Equal(GameScreen.Main, Current);

        Choose(); // left before its end, it comes again
        for (int taps = 0; taps < 7; taps++) robot.Tap(pages).Wait(0.1f);
        robot.Tap($"{pages}/Close").Wait(0.5f);
        Assert.Equal(GameScreen.Main, Current);

        robot.Tap("Mode").Wait(0.5f).Tap("Zombie Tag").Wait(0.5f);
        Assert.Equal(GameScreen.Main, Current);
    }

    void Choose()
    {
        robot.Tap("Mode").Wait(0.5f).Tap("Zombie Tag").Wait(0.5f);
        Assert.Equal(GameScreen.ModeInfo, Current);
    }
}
