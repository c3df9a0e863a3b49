using Velmora.Game.Core.Seasons;
using Velmora.Game.Core.Services;
using Velmora.Sim;

namespace Velmora.Game.Core.Catalogue;

// What bots wear: better ones dress better, and some dress for the season.
public static partial class AnimalUtils
{
    public static string GetRandomSkin(IReadOnlyList<string> codes) => codes[Random.Shared.Next(codes.Count)];

    public static string GetRandomSkinForBot(AnimalType animal, BotDifficulty difficulty)
    {
        string plain = GetDefaultSkinString(animal);
        var simple = GetSkinsForAnimal(animal, SkinRank.Simple);
        if (simple.Count == 0) return plain;
        var rare = GetSkinsForAnimal(animal, SkinRank.Rare) is { Count: > 0 } some ? some : simple;
        var premium = GetSkinsForAnimal(animal, SkinRank.Premium) is { Count: > 0 } best ? best : rare;

        if (GetSeasonalSkin(animal) is var (seasonal, chance) && RNGRoll(chance)) return seasonal;
        return difficulty switch
        {
            BotDifficulty.Easy => RNGRoll(70) ? plain : GetRandomSkin(simple),
            BotDifficulty.Normal => RNGRoll(40) ? plain : GetRandomSkin(RNGRoll(80) ? simple : rare),
            BotDifficulty.Hard => RNGRoll(25) ? plain : GetRandomSkin(RNGRoll(50) ? simple : RNGRoll(80) ? rare : premium),
            _ => plain,
        };
    }

    /// <summary>The skin and how many of a hundred bots wear it: a few always, many while its season lasts.</summary>
    static (string Skin, int Chance)? GetSeasonalSkin(AnimalType animal) => animal switch
    {
        AnimalType.Zebra => ("skin_zebra_midsummer", EventFlags.IsMidsummer21() ? 40 : 20),
        AnimalType.Cheetah => ("skin_cheetah_midsummer", EventFlags.IsMidsummer21() ? 40 : 20),
        AnimalType.Hippo => ("skin_hippo_pumpkin", EventFlags.IsHalloween21() ? 65 : 20),
        AnimalType.Wolf => ("skin_wolf_skeleton", EventFlags.IsHalloween21() ? 65 : 20),
        AnimalType.Gazelle => ("skin_gazelle_winter", IsWinter() ? 50 : 20),
        AnimalType.Tiger => ("skin_tiger_snow", IsWinter() ? 50 : 20),
        _ => null,
    };

    static bool IsWinter() => EventFlags.IsChristmas21() || GameSystemFlags.GetApplicationVersion().Contains("2.6");
}
