namespace Velmora.Game.Content.Tableaus;

/// <summary>A time of day: the sky above and at the horizon, the ground far below, the sun or moon from top to bottom, clouds and rays.</summary>
public sealed record SkyColors(Color Top, Color Haze, Color Below, Color Sun, Color SunLow, Color Cloud, Color Ray)
{
    public static readonly SkyColors
        Morning = new(Palette.Sky, Palette.Haze, Palette.Dusk, Palette.Sun, Palette.SunLow, Palette.Cloud, Color.White.Fade(0.1f)),
        Evening = Of("#6A38B8", "#FF9C70", "#5A2C56", "#FFF3B4", "#FFC24A", "#FF9A6E", "#FFE69A24"),
        Night = Of("#1B2554", "#5C86CF", "#1E2148", "#F2F7FF", "#B9CDF5", "#3E5C9E", "#CFE4FF12"),
        Haunted = Of("#2A1038", "#D2453E", "#32122E", "#FFD0A0", "#F2603C", "#7A2440", "#FF9A6E1C"),
        Dawn = Of("#1F6C86", "#D9EE92", "#1F4A42", "#FFFFE0", "#E8F79A", "#8FD3B0", "#F4FFC022");

    static SkyColors Of(string top, string haze, string below, string sun, string sunLow, string cloud, string ray) =>
        new(Color.Hex(top), Color.Hex(haze), Color.Hex(below), Color.Hex(sun), Color.Hex(sunLow), Color.Hex(cloud), Color.Hex(ray));
}
