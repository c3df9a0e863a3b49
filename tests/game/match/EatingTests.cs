using Velmora.Game.Content.Maps;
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
        var grass = MapFile.Load(player.Map).Grass.Select(g => g.At.Flat()).MinBy(at => Vector2.Distance(at, Place()));
        while (Vector2.Distance(grass, Place()) > 0.7f)
        {
            var way = grass - Place();
            var key = MathF.Abs(way.X) > MathF.Abs(way.Y) ? way.X > 0 ? Key.D : Key.A : way.Y > 0 ? Key.W : Key.S;
            player.Robot.Hold(key).Wait(0.1f).Release(key);
        }
        player.Until(() => asked, 5);
        player.Picture("asked");
        Assert.Equal(0, eaten);
        player.Robot.Press(Key.Space).Wait(2);
        player.Picture("eating");
        Assert.True(eaten > 0, "it does not eat");

        Vector2 Place() { var at = player.Animal.WorldPosition; return new(at.X, at.Z); }
    }
}
