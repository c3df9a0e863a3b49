using Velmora.Game.Match.Bridge;
using Velmora.Game.Match.Controller;
using Velmora.Game.Menu;
using Velmora.Game.Net;
using Velmora.Lockstep;
using Velmora.Sim;

namespace Velmora.Game.Tests.Net;

public class MatchmakingTests
{
    [Fact]
    public void Two_players_press_the_same_button_and_meet()
    {
        var company = new Company();
        Company.Player[] all = [company.Open("Ann"), company.Open("Bob")];
        foreach (var p in all) p.Do(() => MenuManager.Instance!.StartMatchmaking(Matchmaker.GetMatchmaker(GameMode.SoloClassic, 2, isRandom: true)));
        company.Until(() => all.All(p => p.Do(() => GameController.currentGameState == GameState.Running)));
        Assert.All(all, p => Assert.Equal(MatchMode.Network, p.Do(() => MatchRunner.Game!.Mode)));
    }
}
