using System.Text.Json;
using System.Text.Json.Serialization;

namespace Velmora.Game.Core.Services;

/// <summary>Settings that are built into the program: a JSON file called after the type, like RanksSO.json, anywhere below src/game.</summary>
public abstract class SingletonAsset<T> where T : SingletonAsset<T>, new()
{
    static readonly JsonSerializerOptions options =
        new() { PropertyNameCaseInsensitive = true, ReadCommentHandling = JsonCommentHandling.Skip, Converters = { new JsonStringEnumConverter() } };
    static T? instance;

    /// <summary>Of several files the first by name counts. Without one everything has its default.</summary>
    public static T Instance => instance ??= Load() ?? Empty();

    static T? Load()
    {
        var home = typeof(T).Assembly;
        string end = $"{typeof(T).Name}.json";
        if (home.GetManifestResourceNames().Where(n => Path.GetFileName(n) == end).Order(StringComparer.Ordinal).FirstOrDefault() is not { } name) return null;
        using var file = home.GetManifestResourceStream(name)!;
        return JsonSerializer.Deserialize<T>(file, options);
    }

    static T Empty()
    {
        App.Current.Log.Error($"There is no {typeof(T).Name}.json: its defaults are used");
        return new();
    }
}
