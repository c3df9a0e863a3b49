using System.Globalization;
using Velmora.Game.Content;

namespace Velmora.Game.Core.Catalogue;

/// <summary>How <see cref="GameColors"/> look, on the screen and as tags in texts.</summary>
public static class ColorUtils
{
    static readonly string[] hex = // in the order of GameColors
    [
        Hex(Palette.Predator), Hex(Palette.PredatorInk), Hex(Palette.Prey), Hex(Palette.PreyInk), "#FFFFFF", "#4A3F3F", "#A8A8A8", "#FFFCF0", "#E5DAAC",
        "#FFFFFF", "#5CFFFF", "#B464FF", "#FFF64A", "#FFDE00", "#33CC00", "#F54040", Hex(Palette.Infected), Hex(Palette.InfectedInk),
        "#FFF400", "#1EE500", "#FFDB0C", "#FF0040", "#33CC00", "#FF0040", Hex(Palette.ZombieRow), Hex(Palette.Survivor),
        "#fed400", "#2E1900", "#06BAF2", "#FFFFFF",
    ];

    static string Hex(Color color) => $"#{color.R:X2}{color.G:X2}{color.B:X2}";

    public static string GetHexColorString(GameColors color) => Enum.IsDefined(color) ? hex[(int)color] : "#000000";
    public static Color GetColor(GameColors color) => HexToColor(GetHexColorString(color));
    public static Color GetColor32(GameColors color) => GetColor(color);

    /// <summary>Understands "#RRGGBB", "0xRRGGBB" and both with a fourth pair for the opacity.</summary>
    public static Color HexToColor(string text)
    {
        string digits = text.Replace("0x", "").Replace("#", "");
        return new(Pair(0), Pair(1), Pair(2), digits.Length == 8 ? Pair(3) : (byte)255);

        byte Pair(int number) => byte.Parse(digits.AsSpan(number * 2, 2), NumberStyles.HexNumber, CultureInfo.InvariantCulture);
    }

    public static string GetTMProColorTag(GameColors color, bool isStarting) => isStarting ? $"<color={GetHexColorString(color)}>" : "</color>";
    public static string WrapInTMProColorTag(string text, GameColors color) => WrapInTMProColorTag(text, GetHexColorString(color));
    public static string WrapInTMProColorTag(string text, string hexColor) => $"<color={hexColor}>{text}</color>";

    public static Color GetOnlineStatusColor() => new(0, 255, 14, 255);
    public static Color GetOfflineStatusColor() => new(142, 142, 142, 255);

    public static Color GetSkinNameColorFromCode(string code) =>
        GetSkinNameColor($"{AnimalUtils.GetSkinRankFromShortCode(code)}", AnimalUtils.GetSkinNameFromCode(code));

    /// <summary>A seasonal skin shows its season, any other its rank.</summary>
    public static Color GetSkinNameColor(string? skinRank, string? skinName)
    {
        if (string.IsNullOrEmpty(skinRank) || string.IsNullOrEmpty(skinName))
            App.Current.Log.Warning($"## GetSkinNameColor default, empty {(string.IsNullOrEmpty(skinRank) ? nameof(skinRank) : nameof(skinName))}");
        return GetColor32((skinRank?.ToLowerInvariant(), skinName?.ToLowerInvariant()) switch
        {
            (null or "" or "default", _) or (_, null or "") => GameColors.SkinTextDefault,
            (_, "midsummer") => GameColors.MidsummerSkinText,
            (_, "winter" or "snow") => GameColors.WinterSkinText,
            (_, "pumpkin" or "skeleton") => GameColors.ScoreTextPositive,
            ("simple", _) => GameColors.SkinTextSimple,
            ("rare", _) => GameColors.SkinTextRare,
            ("premium", _) => GameColors.SkinTextPremium,
            _ => GameColors.SkinTextDefault,
        });
    }
}
