namespace Velmora.Game.Core;

/// <summary>Names under which the preferences keep what concerns the whole game.</summary>
public static class GameKeys
{
    /// <summary>1 when the menu was reached by signing in, 0 from the moment a sign-in begins.</summary>
    public const string IsAutoLoggedIn = "AutoLoggedIn";
    /// <summary>Code of the region the player has chosen.</summary>
    public const string RegionKey = "REG";
    /// <summary>1 until the introduction to Zombie Tag was opened.</summary>
    public const string IsZombieTagTutorialFirstOpen = "ZTTFO";
}
