using Velmora.Game.Core.Names;

namespace Velmora.Game.Net.Schema;

// What bots are called.
public sealed partial class MultiplayerSetting
{
    const int mostTries = 101;

    /// <summary>Chosen by players, as it seems.</summary>
    public static readonly IReadOnlyList<string> RandomNames =
    [..
        """
        MarshOtter42 DuneRunner7 QuillFox19 SilentPaws88 GrassNinja3 Umbrella5 TuskTusk12 KingOfMud99 Stripes4ever HoofBeat21 SneakyPete8 LionHeart77
        ZigZag360 MrHippo64 RiverRat15 NightOwl23 Tall1 Spotty2010 DustDevil9 CrocSmile31 BushBaby6 Savannah14 Roar4Me MowTheLawn11 FastFeet55 Munch24
        TheRealGnu1 HideNGo66 Pumpkin33 Catch22 GoGoGazelle5 BigEars101 WildOne18 Shady007 Leafy27 PocketLion4 Nomad71 Sprinter10 Acacia56 RainyDay13
        Baobab16 JungleJim20 Snooze365 GrassMuncher MudBath Whiskers TallTales LazyLion Drifter QuickSnack SunDowner PawPrint Tumbleweed Nightshade Bramble
        Thunderhoof Wanderer SoftSteps Cloudy Hopscotch OldMane
        """.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries),
    ];

    /// <summary>In a third of all cases one of <see cref="RandomNames"/>, otherwise a generated one.</summary>
    /// <param name="excludedNames">Taken already. They are avoided as long as there is hope.</param>
    public static string GetRandomName(IReadOnlyList<string>? excludedNames = null)
    {
        string name = DrawName();
        for (int tries = 1; tries < mostTries && IsInExcludedNames(name, excludedNames); tries++) name = DrawName();
        return name;
    }

    public static bool IsInExcludedNames(string name, IReadOnlyList<string>? excludedNames) => excludedNames?.Contains(name) == true;

    static string DrawName() => Random.Shared.Next(100) is var draw && draw % 2 == 1 && draw % 3 != 0
        ? RandomNames[Random.Shared.Next(RandomNames.Count)]
        : RandomNameGenerator.GetGeneratedRandomName();
}
