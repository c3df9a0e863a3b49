using Velmora.Game.Match.Hud;
using Velmora.Game.Net;
using Velmora.Game.Net.Schema;
using Velmora.Game.Tests.Net;

namespace Velmora.Game.Tests.Match.Hud;

public class LeavingTests
{
    /// <summary>Also somebody who comes back only later has to know whose animal a bot plays now.</summary>
    [Fact]
    public void Everybody_in_the_room_hears_who_has_quit()
    {
        var company = new Company();
        var all = company.Meet(new() { MaxPlayers = 3, EmptyTimeToLive = 60000 }, "Ann", "Bob");
        var heard = new List<(byte, object?)>();
        all[1].Client.EventReceived += (code, content, _) => heard.Add((code, content));
        int ann = all[0].Client.LocalPlayer.Number;
        all[0].Do(() =>
        {
            App.Current.Scenes.Add("MainMenu", () => new Node("MainMenu"));
            var gui = new MatchGUI();
            App.Current.Scenes.Open(gui.Build("Grasslands"));
            gui.OnQuitConfirmButtonClicked();
        });
        company.Until(() => heard.Contains((KWEvents.PlayerLeftGameEvent, ann)));

        var late = company.Add("Cleo");
        heard.Clear();
        late.Client.EventReceived += (code, content, _) => heard.Add((code, content));
        late.Do(() => Online.Client.JoinRoom("room"));
        company.Until(() => heard.Count > 0);
        Assert.Equal((KWEvents.PlayerLeftGameEvent, ann), Assert.Single(heard));
    }
}
