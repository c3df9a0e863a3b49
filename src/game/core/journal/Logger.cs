using Velmora.Game.Core.Events;

namespace Velmora.Game.Core.Journal;

/// <summary>Where all parts of the game write what happens to them: to developers, and to the journal on this machine.</summary>
public static partial class Logger
{
    // These are for developers: other builds write nothing.

    /// <param name="includeScreen">Adds which screen the player sees.</param>
    public static void Log(string formattedMessage, bool includeScreen = false)
    {
        if (App.Current.Device.Debug) App.Current.Log.Info(Line(formattedMessage, includeScreen));
    }

    public static void LogWarning(string formattedMessage, bool includeScreen = false)
    {
        if (App.Current.Device.Debug) App.Current.Log.Warning(Line(formattedMessage, includeScreen));
    }

    public static void LogError(string formattedMessage, bool includeScreen = false)
    {
        if (App.Current.Device.Debug) App.Current.Log.Error(Line(formattedMessage, includeScreen));
    }

    static GameScreen Place => App.Current.Find<IJournalPlace>()?.Current ?? GameScreen.Invalid;

    static string Line(string message, bool includeScreen) => includeScreen ? $"{message} CurrentScreen: {Place}" : message;
}
