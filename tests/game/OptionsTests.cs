using Velmora.Game.Core.Settings;
using Velmora.Sim;

namespace Velmora.Game.Tests;

public class OptionsTests
{
    [Fact]
    public void Options_are_read_in_any_order_and_by_the_beginning_of_a_name()
    {
        var options = Options.Read(
            ["--seed=-7", "--map", "oasis", "--low", "--animal", "ZEB", "--mode", "Team", "--gallery", "--profile", "anna_2", "--backend", "older"]);
        var expected = new Options
        {
            Seed = -7,
            Map = "OasisRevised",
            Low = true,
            Animal = AnimalType.Zebra,
            Mode = GameMode.TeamClassic,
            ShowsGallery = true,
            Profile = "anna_2",
            Backend = BackendProvider.GameSparks,
        };
        Assert.Equal(expected, options);
        Assert.Equal("hud/timer", Options.Read(["--gallery", "hud/timer"]).Exhibit);
        Assert.Equal(new Options(), Options.Read([]));
    }

    [Theory]
    [InlineData("--colour is not an option", "--colour")]
    [InlineData("oasis is not an option", "oasis")]
    [InlineData("--map needs a NAME", "--map")]
    [InlineData("--map needs a NAME", "--map", "--low")]
    [InlineData("--low takes nothing", "--low=1")]
    [InlineData("--animal: W is not one of Gazelle, Zebra", "--animal", "W")]
    [InlineData("--seed: 1.5 is not a whole number", "--seed", "1.5")]
    [InlineData("--profile: a profile's name", "--profile", "../../etc")]
    public void What_cannot_be_understood_is_refused_in_words(string reason, params string[] words) =>
        Assert.StartsWith(reason, Assert.Throws<FormatException>(() => Options.Read(words)).Message);

    [Fact]
    public void Two_windows_are_two_players_with_data_of_their_own()
    {
        string home = Directory.CreateTempSubdirectory().FullName, device;
        using (PlayerFolder one = PlayerFolder.Open(null, home), two = PlayerFolder.Open(null, home))
        {
            Assert.NotEqual(one.Path, two.Path);
            Assert.NotEqual(device = one.DeviceId(), two.DeviceId());
            using var anna = PlayerFolder.Open("Anna", home);
            Assert.Throws<IOException>(() => PlayerFolder.Open("anna", home));
        }
        using var again = PlayerFolder.Open(null, home);
        Assert.Equal(device, again.DeviceId());
    }
}
