using Velmora.Game.Content.Maps;
using Velmora.Game.Core.Settings;
using Velmora.Game.Match.Views;
using Velmora.Sim;

namespace Velmora.Game.Tests.Match.Views;

public class MapVisualsTests
{
    [Theory]
    [InlineData("2.8.0", GameMode.TeamClassic, MapVisualStyle.Normal)]
    [InlineData("2.2.0", GameMode.SoloClassic, MapVisualStyle.Normal)]
    [InlineData("1.9.2", GameMode.TeamClassic, MapVisualStyle.Autumn)]
    [InlineData("2.6.0", GameMode.TeamClassic, MapVisualStyle.Winter)]
    [InlineData("2.10.4", GameMode.TeamClassic, MapVisualStyle.Winter)]
    [InlineData("2.10.4", GameMode.ZombieTag, MapVisualStyle.Halloween)]
    public void A_map_is_dressed_for_the_version_and_for_zombies(string version, GameMode mode, MapVisualStyle style)
    {
        var app = new App { Device = { Version = version } };
        Assert.Equal(style, MapVisuals.Decide(app, mode));
        Assert.Equal((int)style, app.Preferences.Get(Stored.MapVisualStyle.Name, -1));
    }
}
