using Velmora.Game.Match.Bridge;
using Velmora.Game.Match.Controller;
using Velmora.Game.Menu;
using Velmora.Game.Net;
using Velmora.Sim;

namespace Velmora.Game.Tests.Net;

public class ReconnectionTests(ITestOutputHelper o)
{
    [Fact]
    public void A_lost_player_returns()
    {
        var company = new Company();
        Company.Player[] all = [company.Open("Ann"), company.Open("Bob")];
        foreach (var p in all) p.Do(() => MenuManager.Instance!.StartMatchmaking(Matchmaker.GetMatchmaker(GameMode.SoloClassic, 2, isRandom: true)));
        company.Until(() => all.All(p => p.Do(() => GameController.currentGameState == GameState.Running)));
        company.Frames(120);
        all[1].IsCutOff = true;
        string last = "";
        int t = 0;
        try
        {
        company.Until(() =>
        {
            t++;
            if (t == 600) all[1].IsCutOff = false;
            string now = string.Join(" || ", all.Select(p => p.Do(() => $"{p.Client.State} {GameController.currentGameState} {MatchRunner.Game?.Verified.Number / 30} ") + string.Join("|", p.Robot.Texts.Where(x => x != "" && x.Length < 40))));
            if (now != last) o.WriteLine($"{t / 60f:0.0} {last = now}");
            return t > 1500;
        });
        }
        catch (Exception e) { o.WriteLine($"{e}"); throw; }
    }
}
