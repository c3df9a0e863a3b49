using Velmora.Sim;

namespace Velmora.Game.Core.Catalogue;

// Every skin and its rank. Two seasonal skins also stand among the rare and premium ones: bots may wear them, but their rank is the seasonal one.
public static partial class AnimalUtils
{
    public static readonly IReadOnlyList<string> DefaultSkins = [.. LowercaseAnimalStrings.Select(a => $"skin_{a}_default")];

    public static readonly IReadOnlyList<string> SpecialEventSkins =
        ["skin_zebra_midsummer", "skin_cheetah_midsummer", "skin_hippo_pumpkin", "skin_wolf_skeleton", "skin_gazelle_winter", "skin_tiger_snow"];

    public static readonly IReadOnlyList<string> SimpleSkins =
    [
        "skin_warthog_hakuna", "skin_zebra_albino", "skin_wildebeest_water", "skin_gazelle_thompson", "skin_hyena_dark", "skin_cheetah_chocolate", "skin_crocodile_muddy",
        "skin_lion_scarred", "skin_warthog_pink", "skin_zebra_peanut", "skin_wildebeest_ground", "skin_gazelle_green", "skin_hyena_light", "skin_cheetah_cheesy",
        "skin_crocodile_swamped", "skin_lion_autumn", "skin_giraffe_chocolate", "skin_giraffe_green", "skin_hippo_gray", "skin_hippo_cobalt", "skin_tiger_green",
        "skin_tiger_crimson", "skin_wolf_azure", "skin_wolf_forest", "skin_elephant_muddy", "skin_elephant_crimson", "skin_bear_polar", "skin_bear_black",
    ];

    public static readonly IReadOnlyList<string> RareSkins =
    [
        "skin_warthog_young", "skin_zebra_spotted", "skin_wildebeest_wildwest", "skin_gazelle_blackbuck", "skin_hyena_haunted", "skin_cheetah_nacho", "skin_crocodile_bandit",
        "skin_lion_nemean", "skin_giraffe_abstract", "skin_hippo_pixelized", "skin_tiger_black", "skin_wolf_siberian", "skin_elephant_babyblue", "skin_tiger_snow", "skin_bear_panda",
    ];

    public static readonly IReadOnlyList<string> PremiumSkins =
    [
        "skin_warthog_spiked", "skin_zebra_nightmare", "skin_wildebeest_colossal", "skin_gazelle_flamewood", "skin_hyena_hardcore", "skin_cheetah_lightning", "skin_crocodile_kaiju",
        "skin_lion_legendary", "skin_gazelle_winter", "skin_giraffe_fluffy", "skin_tiger_guardian", "skin_wolf_shiba", "skin_lion_heart",
    ];

    public static IReadOnlyList<string> GetSkinArray(SkinRank rank) => rank switch
    {
        SkinRank.Simple => SimpleSkins,
        SkinRank.Rare => RareSkins,
        SkinRank.Premium => PremiumSkins,
        _ => DefaultSkins,
    };

    public static SkinRank GetSkinRankFromShortCode(string code) =>
        SpecialEventSkins.Contains(code) ? SkinRank.Default
            : Array.Find([SkinRank.Simple, SkinRank.Rare, SkinRank.Premium], rank => GetSkinArray(rank).Contains(code));

    public static bool IsPremiumSkin(string? code) => !string.IsNullOrEmpty(code) && (code.Contains("zombie_premium") || PremiumSkins.Contains(code));

    /// <summary>In the order of the ranks asked for.</summary>
    public static List<string> GetSkinsForAnimal(AnimalType animal, params IEnumerable<SkinRank> ranks) =>
        [.. ranks.SelectMany(GetSkinArray).Where(code => code.Contains(GetLowerString(animal)))];
}
