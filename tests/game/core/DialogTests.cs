using Velmora.Game.Core;
using Velmora.Game.Core.Dialogs;
using Velmora.Game.Core.Events;
using Velmora.Game.Core.Screens;
using Velmora.Game.Menu;
using Velmora.Game.Startup.Older;
using Severity = Velmora.Game.Core.Dialogs.Severity;

namespace Velmora.Game.Tests.Core;

public class DialogTests
{
    readonly Game game = new();

    [Fact]
    public void While_an_error_shows_or_leaves_others_are_dropped()
    {
        int acted = 0;
        ErrorDialog_V2.ShowMessage("First", Severity.Fatal, buttonClick: () => acted++);
        ErrorDialog_V2.ShowMessage("Second");
        game.Robot.Wait(0.3f);
        Assert.Equal("FATAL | First | DISMISS", game.Shown);
        Assert.Equal(["Failed"], game.Heard);
        ErrorDialog_V2.DissmissErrorDialog();
        Assert.Equal(1, acted); // nothing goes on after a fatal one without it
        ErrorDialog_V2.ShowMessage("Third");
        game.Robot.Wait(0.3f);
        Assert.False(ErrorDialog_V2.IsDisplaying());
        ErrorDialog_V2.ShowMessage("Fourth");
        Assert.True(ErrorDialog_V2.IsDisplaying());
    }

    [Fact]
    public void The_error_s_button_acts_first_and_then_closes_it()
    {
        int acted = 0;
        LoadingPanel.Display(true, "Finding your herd...");
        ErrorDialog_V2.ShowMessage("Nobody is here", buttonAction: ErrorDialog_V2.ButtonAction.Friends,
            buttonClick: () => acted += ErrorDialog_V2.IsDisplaying() ? 1 : 100);
        game.Robot.Wait(0.5f).Tap("FRIENDS").Tap("FRIENDS").Wait(0.3f);
        Assert.Equal(1, acted);
        Assert.Equal("", game.Shown);
    }

    [Fact]
    public void Without_a_network_the_player_is_told_once_until_it_is_back()
    {
        Assert.True(NetworkUtils.CheckNetwork());
        game.App.Device.Online = false;
        Assert.False(NetworkUtils.IsConnectedToNetwork());
        Assert.False(ErrorDialog_V2.IsDisplaying());
        Assert.False(NetworkUtils.CheckNetwork());
        Assert.False(NetworkUtils.CheckNetwork(canWait: false));
        game.Robot.Wait(2);
        Assert.Equal("ERROR | Failed to connect. Please check your internet connection and try again. | RECONNECT", game.Shown);
        game.App.Device.Online = true;
        game.Robot.Wait(1);
        Assert.False(ErrorDialog_V2.IsDisplaying());
    }

    [Fact]
    public void The_older_error_gives_way_to_the_next_one_and_a_fatal_one_begins_anew()
    {
        var dialog = new ErrorDialog();
        game.App.Scenes.Add("Loading", () => new Node("Loading"));
        game.App.Scenes.Open(new Canvas("Sign-in") { dialog.Build() });
        game.App.Post(() =>
        {
            dialog.SetErrorMessage("First");
            dialog.SetWarningMessage("Second", MenuManager.ButtonAction.GoToFriends);
        });
        game.Robot.Wait(0.5f);
        Assert.Equal(["WARNING", "Second", "FRIENDS"], game.Robot.Texts);
        Assert.Equal(["Failed"], game.Heard);
        game.Robot.Tap("Card/FRIENDS").Wait(0.5f);
        Assert.False(dialog.IsShowing);
        game.App.Post(() => dialog.SetErrorMessage("Third", severity: Severity.Fatal));
        game.Robot.Wait(0.5f).Tap("Card/DISMISS").Wait(0.1f);
        Assert.Equal("Loading", game.App.Scenes.Loaded[^1].Name);
    }

    [Fact]
    public void A_question_shows_the_buttons_that_do_something_and_can_be_asked_while_the_last_one_leaves()
    {
        InfoDialog.ShowDialog("Log out?", () => { }, InfoDialog.HideDialog, "YES", "NO");
        game.Robot.Wait(0.5f).Tap("NO");
        InfoDialog.ShowDialog("Really?", null, InfoDialog.HideDialog, "YES", "OKAY", title: "WAIT");
        game.Robot.Wait(1);
        Assert.Equal("Really? | OKAY | WAIT", game.Shown);
        game.Robot.Tap("OKAY").Wait(1);
        Assert.False(InfoDialog.IsDialogShowing());
    }

    [Fact]
    public void A_toast_goes_by_itself_when_its_own_time_is_over()
    {
        StringUtils.CopyToClipboard("QX7");
        game.Robot.Wait(1);
        ToastPanel.Display("Second", isPositive: false);
        Assert.Equal(("Second", "QX7"), (game.Shown, game.App.Device.Clipboard));
        game.Robot.Wait(1.3f);
        Assert.Equal("Second", game.Shown);
        game.Robot.Wait(1);
        Assert.Equal("", game.Shown);
    }

    [Fact]
    public void The_loading_overlay_keeps_touches_away_and_changes_its_text()
    {
        bool pressed = false;
        game.App.Scenes.Open(new Canvas { new Button("PLAY", () => pressed = true).Centre(400, 200) });
        LoadingPanel.Display(true, null, displayStatus: false);
        game.Robot.Wait(0.5f);
        Assert.ThrowsAny<InvalidOperationException>(() => game.Robot.Tap("PLAY"));
        LoadingPanel.Display(true, "Warping...");
        game.Robot.Frames(1);
        Assert.Contains("Warping...", game.Shown);
        LoadingPanel.Display(false);
        game.Robot.Frames(1);
        Assert.DoesNotContain("Warping...", game.Shown);
        LoadingPanel.Display(true, "Back again"); // before it has quite gone
        game.Robot.Wait(0.5f);
        Assert.Contains("Back again", game.Shown);
        LoadingPanel.Display(false);
        game.Robot.Wait(0.5f).Tap("PLAY");
        Assert.True(pressed);
    }

    [Fact]
    public void The_menu_cannot_be_touched_while_a_match_lies_over_it()
    {
        int pressed = 0;
        game.App.Scenes.Open(new Canvas("Menu") { new EventSystemManager(), new Button("PLAY", () => pressed++).Centre(400, 200) });
        game.Robot.Tap("PLAY");
        GameEvents.Instance!.GameSceneLoaded();
        game.Robot.Tap("PLAY");
        GameEvents.Instance.GameSceneUnloaded();
        game.Robot.Tap("PLAY");
        Assert.Equal(2, pressed);
    }
}
