using Velmora.Game.Match.Bridge;
using Velmora.Sim;

namespace Velmora.Game.Tests.Match;

public class EatingTests
{
    /// <summary>Walks into the nearest tall grass, stops, and answers the call to eat with the space bar.</summary>
    [Fact]
    public void A_prey_in_the_grass_eats_when_the_player_taps()
    {
        var player = new MatchPlayer(mode: GameMode.SoloClassic, animal: AnimalType.Zebra);
        player.Begin();
        bool asked = false;
        float eaten = 0;
        player.App.Post(() =>
        {
            QuantumLocalInput.displayEatEvent!.Raised += display => asked = display;
            EventPreyFeeding.OnRaised += e => eaten = e.PreyFoodEaten.ToFloat();
        });
        player.GoIntoGrass().Until(() => asked, 5);
        player.Picture("asked");
        Assert.Equal(0, eaten);
        player.Robot.Press(Key.Space).Wait(2);
        player.Picture("eating");
        Assert.True(eaten > 0, "it does not eat");
    }
}
