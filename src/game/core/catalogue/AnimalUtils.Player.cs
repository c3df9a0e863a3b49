using Velmora.Game.Core.Services;

namespace Velmora.Game.Core.Catalogue;

// What accounts and the store have told about skins since the game was started.
public static partial class AnimalUtils
{
    static readonly PerApp<Dictionary<string, bool>> owned = new();
    static readonly PerApp<Dictionary<string, string>> names = new();

    static Dictionary<string, bool> doesOwnSkinDictionary => owned.Current ??= [];
    static Dictionary<string, string> skinCodeToNameDictionary => names.Current ??= [];

    public static void SetOwnsSkinDictionary(string code, bool owns) => doesOwnSkinDictionary[code] = owns;
    public static bool DoesOwnSkin(string code) => doesOwnSkinDictionary.GetValueOrDefault(code);
    public static void ForgetOwnedSkins() => doesOwnSkinDictionary.Clear();

    public static void SetSkinCodeToNameDictionary(string code, string displayName) => skinCodeToNameDictionary[code] = displayName;
    public static string GetSkinNameFromCode(string code) => skinCodeToNameDictionary.GetValueOrDefault(code) ?? GetAssumedSkinNameFromShortCode(code);
}
