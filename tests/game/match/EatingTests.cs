using Velmora.Game.Content.Maps;
using Velmora.Game.Match.Controls;
using Velmora.Sim;

namespace Velmora.Game.Tests.Match;

public class EatingTests
{
    /// <summary>The grass calls, and the player answers with the space bar until nothing is left of it.</summary>
    [Fact]
    public void A_prey_in_the_grass_eats_when_the_player_taps()
    {
        var player = new MatchPlayer(mode: GameMode.SoloClassic, animal: AnimalType.Zebra);
        player.Begin();
        bool asked = false;
        float eaten = 0;
        player.App.Post(() =>
        {
            QuantumLocalInput.displayEatEvent!.Raised.Add(display => asked = display);
            EventPreyFeeding.OnRaised += e => eaten = e.PreyFoodEaten.ToFloat();
        });
        player.GoIntoGrass().Until(() => asked, 5);
        player.Picture("asked");
        Assert.Equal(0, eaten);
        var scenery = player.App.Find<MapScenery>()!;
        int calling = Enumerable.Range(0, scenery.Map.Grass.Length).First(i => scenery.Grass[i] is { Glow: 1, Eaten: 0 });
        player.Robot.Press(Key.Space).Wait(2);
        player.Picture("eating");
        Assert.True(eaten > 0, "it does not eat");
        player.Until(() => { player.Robot.Press(Key.Space).Wait(0.3f); return scenery.Grass[calling] is { Glow: 0, Eaten: 1 }; }, 60);
    }
}
