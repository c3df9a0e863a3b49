using Velmora.Game.Core.Furniture;
using Velmora.Game.Core.Screens;

namespace Velmora.Game.Tests.Core;

public class GainsTests
{
    /// <summary>Gems have no purse here, so none fly.</summary>
    [Fact]
    public void The_balance_waits_for_the_first_coin_and_every_coin_rings()
    {
        var (game, gains, counts) = (new Game(), new GoldGemParticles(new(540, 900)), false);
        game.App.Scenes.Open(new Canvas("Menu") { Purse.Gold().At(0, 0, 228, 96), gains.Build() });
        game.App.Post(() => gains.Fly(3, 5, () => counts = true));
        game.Robot.Wait(0.7f);
        Assert.False(counts);
        Assert.Empty(game.Heard);
        game.Robot.Wait(1);
        Assert.True(counts);
        Assert.Equal(3, game.Heard.Count(sound => sound.StartsWith("coinSfx")));
    }

    /// <summary>The player has gone on to another screen.</summary>
    [Fact]
    public void No_coin_flies_on_to_a_purse_that_is_gone()
    {
        var (game, gains, purse) = (new Game(), new GoldGemParticles(new(540, 900)), Purse.Gold().At(0, 0, 228, 96));
        game.App.Scenes.Open(new Canvas("Menu") { purse, gains.Build() });
        game.App.Post(() => gains.Fly(3, 0, () => { }));
        game.Robot.Wait(0.5f);
        game.App.Post(() => purse.Active = false);
        game.Robot.Wait(1);
        Assert.Empty(game.Heard);
    }
}
