using Velmora.Game.Core.Analytics;
using Velmora.Game.Startup;

namespace Velmora.Game.Tests.Startup;

public class LoadingTests
{
    [Theory]
    [InlineData("ACCEPT", true)]
    [InlineData("DENY", false)]
    public void Nothing_goes_on_before_the_player_agrees(string answer, bool agrees)
    {
        int entered = 0;
        var robot = Open(new(null));
        robot.Wait(5);
        Assert.Equal(0, entered);

        robot.Tap(answer).Wait(2);
        Assert.Equal((agrees ? 1 : 0, !agrees, agrees), (entered, robot.App.Quitting, robot.App.Preferences.Get(Journal.ConsentKey) == 1));

        Open(robot.App.Preferences).Wait(2); // the next start asks again only where it was denied
        Assert.Equal(agrees ? 2 : 0, entered);

        Robot Open(Preferences preferences)
        {
            var robot = new Robot(new App(preferences));
            robot.App.Scenes.Open(new LoadingScreenUIController_V2(() => entered++).Build());
            return robot;
        }
    }
}
