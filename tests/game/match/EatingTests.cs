using Velmora.Game.Content.Maps;
using Velmora.Game.Match.Controls;
using Velmora.Lockstep;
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

    /// <summary>Near a map's northern border an animal stands high in the picture.</summary>
    [Fact]
    public unsafe void The_button_to_eat_leaves_the_scores_readable()
    {
        var player = new MatchPlayer(mode: GameMode.ZombieTag, animal: AnimalType.Zebra);
        player.Begin();
        var grass = MapFile.Load(player.Map).Grass.Select(g => g.At.Flat()).ToArray();
        foreach (var (at, isAbove) in new[] { (grass.MaxBy(g => g.Y), false), (grass.MinBy(g => g.Length()), true) })
        {
            for (int i = 0; i < 15; i++)
            {
                var own = player.Record.localQuantumPlayer!.GetQuantumEntity();
                (own->Transform.Position, own->Stamina.Stamina) = (new(Fix.FromFloat(at.X), Fix.FromFloat(at.Y)), 10);
                player.Robot.Wait(0.1f);
            }
            var button = player.Animal.FindAll<Button>().Single(b => b.ActiveInTree);
            var board = (Element)player.Controller.matchGUI.zombieTagScoreboard.Node;
            var apart = Vector2.Abs(button.OnScreen - board.OnScreen) - (button.Size + board.Size) / 2;
            Assert.True(apart.X > 0 || apart.Y > 0, $"the button is at {button.OnScreen}, the scores at {board.OnScreen}");
            Assert.Equal(isAbove, button.Position.Y > 0);
        }
    }
}
