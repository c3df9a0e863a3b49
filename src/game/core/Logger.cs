namespace Velmora.Game.Core;

/// <summary>Where all parts of the game write what happens to them.</summary>
public static class Logger
{
    /// <summary>The way through the game, which nobody reads any more.</summary>
    public static void Log(string formattedMessage) { }

    public static void LogWarning(string formattedMessage) { if (App.Current.Device.Debug) App.Current.Log.Warning(formattedMessage); }
    public static void LogError(string formattedMessage) { if (App.Current.Device.Debug) App.Current.Log.Error(formattedMessage); }
}
