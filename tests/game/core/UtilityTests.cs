using Velmora.Game.Core;
using Velmora.Game.Core.Catalogue;
using Velmora.Game.Core.Furniture;
using Velmora.Game.Core.Services;

namespace Velmora.Game.Tests.Core;

public class UtilityTests
{
    readonly App app = new();

    [Theory]
    [InlineData("skin_zebra_midsummer", GameColors.SkinTextDefault)]
    [InlineData("skin_lion_heart", GameColors.SkinTextPremium)]
    public void A_skin_s_name_has_the_colour_of_its_rank(string code, GameColors color) =>
        Assert.Equal(ColorUtils.GetColor(color), ColorUtils.GetSkinNameColorFromCode(code));

    [Fact]
    public void Colours_are_read_with_and_without_opacity()
    {
        Assert.Equal(new Color(255, 255, 255, 255), ColorUtils.GetColor(GameColors.SkinTextDefault));
        Assert.Equal(new Color(1, 2, 3, 4), ColorUtils.HexToColor("0x01020304"));
        Assert.Equal(ColorUtils.GetColor(GameColors.WinterSkinText), ColorUtils.GetSkinNameColor("Rare", "Snow"));
        Assert.Equal("#000000", ColorUtils.GetHexColorString((GameColors)30));
    }

    [Fact]
    public void Times_ranks_and_versions_read_as_players_expect()
    {
        Assert.Equal(("01:01:01", "2nd", "22th"),
            (StringUtils.GetTimestampString(90_061_000), StringUtils.GetRankingWithSuffix(2), StringUtils.GetRankingWithSuffix(22)));
        app.Device.Version = "2.7.0";
        Assert.Equal(("2.7.0_1.103.1live", "2.7.0_116", true),
            (GameSystemFlags.GetGameAndPUNVersion(), GameSystemFlags.GetGameVersion(), StringUtils.DoesVersionHaveSnow()));
    }

    /// <summary>It can have letters that the game cannot draw.</summary>
    [Fact]
    public void Whoever_reads_where_a_file_lies_does_not_need_his_own_name()
    {
        string home = Environment.GetFolderPath(Environment.SpecialFolder.UserProfile), others = $"{home}2";
        string told = StringUtils.WithoutUserName(Path.Combine(home, "Velmora", "1.png"));
        Assert.Equal(Path.Combine(OperatingSystem.IsWindows() ? "%USERPROFILE%" : "~", "Velmora", "1.png"), told);
        Assert.Equal(others, StringUtils.WithoutUserName(others));
    }

    /// <summary>What stands between pointed brackets takes no time and is not heard.</summary>
    [Fact]
    public void Typed_texts_tick_with_every_second_letter()
    {
        var (game, label, isRead) = (new Game(), new Label(), false);
        var typing = new ScrollingText(label);
        typing.OnFinishedDisplayingText.Add(() => isRead = true);
        game.App.Scenes.Open(new Canvas("Page") { new Element("Text") { typing, label } });
        game.App.Post(() => typing.SetAndDisplayText("<color=#FF0000>Hide</color> now", timeUntilAutoNextStep: 0));
        game.Robot.Wait(0.4f);
        Assert.True(isRead);
        Assert.Equal(4, game.Heard.Count);
    }
}
