using Velmora.Lockstep;

namespace Velmora.Sim.Tests;

public class AssetTests
{
    [Theory]
    [InlineData("GameParams")]
    [InlineData("AnimalStatsData")]
    [InlineData("gazelle")]
    [InlineData("bear")]
    [InlineData("ZambeziRevisedMapData")]
    [InlineData("LabyrinthMapAsset")]
    public void An_asset_is_found_by_path_identifier_and_number(string path)
    {
        var asset = MatchAssets.All.FindByPath<Asset>(path)!;
        Assert.Same(asset, MatchAssets.All.FindByGuid<Asset>(asset.Guid));
        Assert.Same(asset, MatchAssets.All.Find<Asset>(new(asset.Id)));
    }

    [Fact]
    public void An_animal_has_its_own_values_and_those_of_all()
    {
        CharacterSpec cheetah = Assert.Single(MatchAssets.All.All<Cheetah>()), lion = Assert.Single(MatchAssets.All.All<Lion>());
        Assert.Equal((CharacterType.Predator, 7), (cheetah.CharacterType, cheetah.SpeedPoints));
        Assert.Equal((Fix.Ratio(45, 100), Fix.Half), (cheetah.ShapeConfig.A, lion.ShapeConfig.A));
        Assert.Equal(lion.JumpLandingTimer, cheetah.JumpLandingTimer);
    }

    [Fact]
    public void Tuning_that_breaks_the_rules_is_refused()
    {
        var rules = new GameParams { RoundStartTime = 2, RoundEndCleanupTimer = 2, ZombieAfterRoundTime = 6 };
        var fault = Assert.Throws<InvalidDataException>(() => TuningLimits.Check(rules, MatchAssets.All.FindByPath<AnimalStatsData>("AnimalStatsData")!, []));
        Assert.Contains("RoundStartTime", fault.Message);
        Assert.DoesNotContain("ZombieAfterRoundTime", fault.Message);
    }
}
