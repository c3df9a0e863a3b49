namespace Velmora.Game.Backend;

/// <summary>Names under which the preferences keep how the player was signed in.</summary>
public static class GSKeys
{
    /// <summary>1 while the player looks away.</summary>
    public static string AppWasPausedKey() => "GS_AppWasPaused";

    /// <summary>1 while the realtime connection is restored after the player has looked away.</summary>
    public static string ReconnectingFromBackgroundKey() => "ReconnectingFromBackground";
}
