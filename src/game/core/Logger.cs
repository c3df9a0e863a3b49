using Velmora.Game.Menu;

namespace Velmora.Game.Core;

/// <summary>Where all parts of the game write what happens to them: to developers, and to the journal on this machine.</summary>
public static partial class Logger
{
    /// <summary>The way through the game, which nobody reads any more. It costs nothing, so it may stand anywhere.</summary>
    public static void Log(string formattedMessage, bool includeScreen = false) { }

    /// <summary>Warnings and errors are for developers: other builds write nothing.</summary>
    /// <param name="includeScreen">Adds which screen the player sees.</param>
    public static void LogWarning(string formattedMessage, bool includeScreen = false)
    {
        if (App.Current.Device.Debug) App.Current.Log.Warning(Line(formattedMessage, includeScreen));
    }

    public static void LogError(string formattedMessage, bool includeScreen = false)
    {
        if (App.Current.Device.Debug) App.Current.Log.Error(Line(formattedMessage, includeScreen));
    }

    /// <summary>A short notice of the system, which only phones have.</summary>
    public static void Toast(string message, int toastLength) => LogWarning("Toast is called on non-Android platform.");

    static string Line(string message, bool includeScreen) => includeScreen ? $"{message} CurrentScreen: {ScreenUtils.CurrentScreen()}" : message;
}
