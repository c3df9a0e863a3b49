using Velmora.Game.Content.Animals;
using Velmora.Game.Menu;
using Velmora.Sim;

namespace Velmora.Game.Tests.Menu;

public class FirstVisitTests
{
    [Fact]
    public void The_chosen_animal_stands_on_the_stage_in_its_skin()
    {
        var robot = new Robot(new App());
        robot.App.Scenes.Open(new FirstVisit(new(new())).Build());
        robot.Wait(1).Tap("Predator").Wait(1).Tap("PREDATOR").Wait(0.2f).Tap("Tiger").Wait(0.2f).Tap("Skins").Wait(0.2f).Tap("Guardian").Tap("SELECT").Wait(1);

        var cast = robot.App.FindAll<Animal>().Select(a => (a.Species.Kind, a.Skin)).Order().ToArray();
        Assert.Equal([(AnimalType.Zebra, "skin_Zebra_default"), (AnimalType.Tiger, "skin_Tiger_guardian")], cast);
        Assert.Contains("Guardian skin", robot.Texts);
    }
}
