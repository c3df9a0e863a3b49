using Velmora.Game.Core.Settings;
using Velmora.Realtime;

namespace Velmora.Game.Net.Schema;

// Regions as players read them. The realtime service knows them by number.
public static partial class PhotonUtils
{
    const string noRegion = "Connecting...";

    static readonly (string Full, string Short, string Letters, string ForDevelopers)[] regionNames =
    [
        ("Europe (Amsterdam)", "Europe", "EUR", "Europe (Amsterdam)"),
        ("N. America (USA East Coast)", "US East", "USA-E", "US (East Coast)"),
        ("Asia (Singapore)", "Singapore", "SLE", "Asia (Singapore)"),
        ("Asia (Tokyo, Japan)", "Japan", "JPN", "Japan (Tokyo)"),
        (noRegion, noRegion, noRegion, "None"),
        ("Australia (Melbourne)", "Australia", "AUS", "Australia (Melbourne)"),
        ("N. America (USA West Coast)", "US West", "USA-W", "US (West Coast)"),
        ("S. America (Brazil)", "Brazil", "BRA", "South America (Sao Paulo)"),
        ("N. America (Montreal, Canada)", "Canada", "CAN", "Canada (Montreal)"),
        ("Asia (Seoul, South Korea)", "South Korea", "KOR", "South Korea (Seoul)"),
        ("Asia (Chennai, India)", "India", "IND", "India (Chennai)"),
        ("Russia (Moscow)", "Russia", "RUS", "Russia"),
        ("Russia (Khabarovsk)", "Russia East", "RUS-E", "Russia East"),
    ];

    static (string Full, string Short, string Letters, string ForDevelopers) NamesOf(byte code) => regionNames[code < regionNames.Length ? code : Regions.None];

    public static string RegionCodeToDisplayString(byte cloudRegionCode) => NamesOf(cloudRegionCode).Full;
    public static string RegionCodeToShortDisplayString(byte cloudRegionCode) => NamesOf(cloudRegionCode).Short;
    public static string RegionCodeTo3CharDisplayString(byte cloudRegionCode) => NamesOf(cloudRegionCode).Letters;
    public static string RegionCodeToDeveloperString(byte cloudRegionCode) => NamesOf(cloudRegionCode).ForDevelopers;

    /// <summary>The region's name in files and settings; empty for none.</summary>
    public static string RegionCodeToString(byte cloudRegionCode) => Regions.IsKnown(cloudRegionCode) ? Regions.Names[cloudRegionCode] : "";

    /// <summary><see cref="Regions.None"/> for anything that is no region's name, letter by letter.</summary>
    public static byte RegionStringToCode(string? regionCodeString) => Array.IndexOf(Regions.Names, regionCodeString) is >= 0 and var code ? (byte)code : Regions.None;

    /// <summary>The region that the player has chosen; empty for the best one.</summary>
    public static string RetrieveRegionCodeAsString() => Stored.Region.Value;
    public static byte RetrieveRegionCode() => RegionStringToCode(RetrieveRegionCodeAsString());

    public static void StoreUserRegionInCache(byte cloudRegionCode) => Stored.Region.Value = RegionCodeToString(cloudRegionCode);
    public static void StoreUserRegionInCache(string? cloudRegionCodeString) => StoreUserRegionInCache(RegionStringToCode(cloudRegionCodeString));
}
