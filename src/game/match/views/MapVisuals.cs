using Velmora.Game.Content.Maps;
using Velmora.Game.Core.Settings;
using Velmora.Sim;

namespace Velmora.Game.Match.Views;

/// <summary>How a map is dressed for the match that begins. Decided before the scene is built, so that nothing in it wears the last match's clothes.</summary>
public static class MapVisuals
{
    public static MapVisualStyle Decide(App app, GameMode mode)
    {
        var style = mode == GameMode.ZombieTag ? MapVisualStyle.Halloween : Of(app.Device.Version);
        Stored.MapVisualStyle.Write(app.Preferences, (int)style);
        return style;
    }

    /// <summary>Some versions came out for a season. They are told by how their names begin, 2.10 among those of 2.1.</summary>
    static MapVisualStyle Of(string version)
    {
        return Begins("2.0", "2.1", "2.6") ? MapVisualStyle.Winter : Begins("1.9") ? MapVisualStyle.Autumn : MapVisualStyle.Normal;

        bool Begins(params ReadOnlySpan<string> names)
        {
            foreach (string name in names) if (version.StartsWith(name, StringComparison.Ordinal)) return true;
            return false;
        }
    }
}
