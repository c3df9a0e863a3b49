using Velmora.Game.Core.Settings;
using Velmora.Realtime;

namespace Velmora.Game.Net.Schema;

// Regions as players read them. The realtime service knows them by number.
public static partial class PhotonUtils
{
    const string noRegion = "Connecting...";

    static readonly (string Full, string Short, string ForDevelopers)[] regionNames =
    [
        ("Europe (Amsterdam)", "Europe", "Europe (Amsterdam)"),
        ("N. America (USA East Coast)", "US East", "US (East Coast)"),
        ("Asia (Singapore)", "Singapore", "Asia (Singapore)"),
        ("Asia (Tokyo, Japan)", "Japan", "Japan (Tokyo)"),
        (noRegion, noRegion, "None"),
        ("Australia (Melbourne)", "Australia", "Australia (Melbourne)"),
        ("N. America (USA West Coast)", "US West", "US (West Coast)"),
        ("S. America (Brazil)", "Brazil", "South America (Sao Paulo)"),
        ("N. America (Montreal, Canada)", "Canada", "Canada (Montreal)"),
        ("Asia (Seoul, South Korea)", "South Korea", "South Korea (Seoul)"),
        ("Asia (Chennai, India)", "India", "India (Chennai)"),
        ("Russia (Moscow)", "Russia", "Russia"),
        ("Russia (Khabarovsk)", "Russia East", "Russia East"),
    ];

    static (string Full, string Short, string ForDevelopers) NamesOf(byte code) => regionNames[code < regionNames.Length ? code : Regions.None];

    public static string RegionCodeToDisplayString(byte cloudRegionCode) => NamesOf(cloudRegionCode).Full;
    public static string RegionCodeToShortDisplayString(byte cloudRegionCode) => NamesOf(cloudRegionCode).Short;
    public static string RegionCodeToDeveloperString(byte cloudRegionCode) => NamesOf(cloudRegionCode).ForDevelopers;

    /// <summary>The region's name in files and settings; empty for none.</summary>
    public static string RegionCodeToString(byte cloudRegionCode) => Regions.IsKnown(cloudRegionCode) ? Regions.Names[cloudRegionCode] : "";

    /// <summary><see cref="Regions.None"/> for anything that is no region's name, letter by letter.</summary>
    public static byte RegionStringToCode(string? regionCodeString) =>
        Array.IndexOf(Regions.Names, regionCodeString) is >= 0 and var code ? (byte)code : Regions.None;

    /// <summary>The region that the player has chosen; empty for the best one.</summary>
    public static string RetrieveRegionCodeAsString() => Stored.Region.Value;
    public static byte RetrieveRegionCode() => RegionStringToCode(RetrieveRegionCodeAsString());

    public static void StoreUserRegionInCache(byte cloudRegionCode) => Stored.Region.Value = RegionCodeToString(cloudRegionCode);
    public static void StoreUserRegionInCache(string? cloudRegionCodeString) => StoreUserRegionInCache(RegionStringToCode(cloudRegionCodeString));
}
