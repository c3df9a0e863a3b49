using Velmora.Game.Core.Dialogs;
using Velmora.Game.Match.Bridge;
using Velmora.Game.Menu;
using Velmora.Lockstep;
using Velmora.Sim;

namespace Velmora.Game.Tests.Net;

public class MatchmakingTests
{
    /// <summary>Bots take the seats for which nobody comes; with people on two machines the match runs over the service.</summary>
    [Theory]
    [InlineData(GameMode.SoloClassic, 2, 0, "Ann", "Bob")]
    [InlineData(GameMode.TeamClassic, 4, 2, "Ann", "Bob")]
    [InlineData(GameMode.SoloClassic, 2, 1, "Ann")]
    [InlineData(GameMode.ZombieTag, 6, 5, "Ann")]
    public void Players_who_press_the_same_button_meet(GameMode mode, int seats, int bots, params string[] names)
    {
        var company = new Company();
        var all = company.Play(mode, seats, names);
        Assert.All(all, p => Assert.Equal((bots, names.Length > 1 ? MatchMode.Network : MatchMode.Local), (p.Bots, p.Mode)));
    }

    [Fact]
    public void Friends_meet_in_a_room_of_their_own_and_again_after_the_match()
    {
        var company = new Company();
        Company.Player[] all = [company.Open("Ann"), company.Open("Bob")];
        foreach (var player in all)
        {
            player.Robot.Tap("Room name").Type("den");
            company.Frames(30);
            player.Robot.Tap("PLAY");
        }
        for (int match = 0; match < 3; match++)
        {
            company.Until(() => all.All(p => p.State == GameState.Running));
            foreach (var player in all) player.Do(() => player.Match.matchGUI.gameOverPanel.DisplayResultPanel(player.Match.match, isWin: true, 2, 0));
            company.Until(() => all.All(p => p.Sees("REMATCH")));
            company.Frames(60);
            foreach (var player in all) player.Robot.Tap("REMATCH");
            company.Until(() => all.All(p => p.Do(Level.IsNotRunning)));
        }
    }

    /// <summary>The last moment to change one's mind is when the others are already packing.</summary>
    [Fact]
    public void Who_leaves_a_match_that_is_starting_is_not_brought_back()
    {
        var company = new Company();
        Company.Player[] all = [company.Open("Ann"), company.Open("Bob")];
        all[0].Wish(GameMode.SoloClassic, 2);
        company.Until(() => all[0].Client.Room is not null);
        all[1].Wish(GameMode.SoloClassic, 2);
        company.Until(() => all[1].Sees("VS"));
        all[1].Do(() => MenuPresenter.Instance!.HandleDismissalOfMatchmaking());
        company.Until(() => all[0].Sees("another player not being ready"));
        company.Frames(120);
        Assert.All(all, p => Assert.True(p.Client.IsInLobby && !p.Sees("VS")));
    }

    [Fact]
    public void Who_stops_searching_leaves_no_trace()
    {
        var company = new Company();
        var (ann, bob) = (company.Open("Ann"), company.Open("Bob"));
        ann.Wish(GameMode.TeamClassic, 4);
        for (int frame = 18; frame < 120; frame += 35) // asking, entering, waiting
        {
            company.Frames(frame);
            ann.Robot.Tap("CANCEL");
            company.Until(() => ann.Client.IsInLobby && !ann.Sees("CANCEL"));
            company.Frames(120);
            Assert.True(ann.Client.IsInLobby);
            ann.Wish(GameMode.TeamClassic, 4);
        }
        company.Until(() => ann.Client.Room is not null);
        bob.Wish(GameMode.TeamClassic, 4);
        company.Until(() => ann.State == GameState.Running && bob.State == GameState.Running);
        Assert.Equal(2, ann.Bots);
    }

    [Fact]
    public void A_search_without_a_service_ends()
    {
        var company = new Company();
        var ann = company.Open("Ann");
        ann.IsCutOff = true;
        company.Until(() => !ann.Client.IsConnected);
        ann.Wish(GameMode.SoloClassic, 2);
        company.Until(() => !ann.Sees("CANCEL"));
        Assert.True(ann.Sees("PLAY"));
    }

    /// <summary>The choice outlasts a lost connection and the program. Whoever chooses the best region again is free of it.</summary>
    [Fact]
    public void A_player_chooses_the_region()
    {
        var company = new Company();
        var ann = company.Open("Ann");
        Choose("Singapore", 2);
        ann.IsCutOff = true;
        company.Until(() => !ann.Client.IsConnected);
        ann.IsCutOff = false;
        company.Until(() => ann.Client.IsInLobby);
        Assert.Equal((2, "asia"), (ann.Client.Region, ann.Robot.App.Preferences.Get("REG", "")));
        Choose("BEST REGION", 0);

        void Choose(string region, byte code)
        {
            company.Frames(30);
            if (ann.Sees("DISMISS") || ann.Sees("RECONNECT")) ann.Do(ErrorDialog_V2.DissmissErrorDialog);
            company.Frames(30);
            ann.Robot.Tap("Region").Wait(0.5f).Tap(region);
            company.Until(() => ann.Client.IsInLobby && ann.Client.Region == code);
        }
    }
}
