/*
 * Turns embedded JSON resources into typed objects and assets. ReadAsset first reads a JsonObject
 * and hands it to ToAsset, which adds the identity and deserializes to the wanted type; both steps
 * share one set of options and converters. Faults in the JSON surface as InvalidDataException
 * naming the file or asset.
 */
using System.Text.Json;
using System.Text.Json.Nodes;
using System.Text.Json.Serialization;

namespace Velmora.Sim;

/// <summary>Reads the data files that are part of this program. Decimals become fixed-point numbers exactly as
/// <see cref="Fix.Ratio"/> makes them, so every machine reads the same.</summary>
[OutsideSimulation]
public static class DataFile
{
    /// <summary>
    /// Strict refuses unknown properties, so a misspelt tuning name fails instead of being ignored.
    /// Enums have to be written by name, not as numbers.
    /// </summary>
    static readonly JsonSerializerOptions options = new(JsonSerializerOptions.Strict)
    {
        PropertyNameCaseInsensitive = true,
        ReadCommentHandling = JsonCommentHandling.Skip,
        AllowTrailingCommas = true,
        Converters = { new JsonStringEnumConverter(allowIntegerValues: false), new FixReader(), new Fix2Reader(), new CircleReader() },
    };

    /// <param name="name">Folder and file, like "maps/Labyrinth.json".</param>
    public static T Read<T>(string name)
    {
        // A resource that does not exist comes back as null, not as an exception, hence the check.
        using var file = typeof(DataFile).Assembly.GetManifestResourceStream(name) ?? throw new FileNotFoundException($"There is no data file {name}.");
        return Read<T>(file, name);
    }

    /// <summary>An asset that has a file of its own, named after its path.</summary>
    public static T ReadAsset<T>(string path) where T : Asset => (T)ToAsset(typeof(T), Read<JsonObject>($"{path}.json"), path);

    /// <summary>
    /// Takes the type at run time because MatchAssets picks each animal's class by name. It writes
    /// into the given object: Path and Guid both become the path, whatever the data held, so assets
    /// can be linked by that text.
    /// </summary>
    public static Asset ToAsset(Type type, JsonObject data, string path)
    {
        (data[nameof(Asset.Path)], data[nameof(Asset.Guid)]) = (path, path);
        try { return (Asset)data.Deserialize(type, options)!; }
        catch (JsonException fault) { throw new InvalidDataException($"The data of {path} cannot be used. {fault.Message}", fault); }
    }

    public static T Read<T>(Stream file, string name)
    {
        // A file holding just the word null deserializes to null; throwing inside the try gives it
        // the same kind of error as broken JSON.
        try { return JsonSerializer.Deserialize<T>(file, options) ?? throw new JsonException("The file holds nothing."); }
        catch (JsonException fault) { throw new InvalidDataException($"{name} cannot be read. {fault.Message}", fault); }
    }

    sealed class FixReader : JsonConverter<Fix>
    {
        public override Fix Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options)
        {
            // Read as decimal, because a double could not hold a number like 0.1 exactly and the
            // raw value might differ.
            decimal value = reader.GetDecimal();
            // Both ends are excluded, so -32768 is refused as well.
            if (Math.Abs(value) >= 32768) throw new JsonException($"{value} is out of range; numbers have to lie between -32768 and 32768.");
            // The cast cuts toward zero: what is finer than one raw step is dropped, not rounded.
            return Fix.FromRaw((long)(value * Fix.OneRaw));
        }
        public override void Write(Utf8JsonWriter writer, Fix value, JsonSerializerOptions options) => throw new NotSupportedException();
    }

    sealed class Fix2Reader : JsonConverter<Fix2>
    {
        /// <summary>
        /// The pattern matches exactly two numbers; null, one or three end in the exception. Each
        /// number goes through FixReader, so its range rule holds here too.
        /// </summary>
        public override Fix2 Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) =>
            JsonSerializer.Deserialize<Fix[]>(ref reader, options) is [var x, var y]
                ? new(x, y)
                : throw new JsonException("A position has two numbers: [x, y].");
        public override void Write(Utf8JsonWriter writer, Fix2 value, JsonSerializerOptions options) => throw new NotSupportedException();
    }
    /// <summary>Bodies are round: their shape is written as a radius.</summary>
    sealed class CircleReader : JsonConverter<Shape2D>
    {
        public override Shape2D Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) =>
            Shape2D.Circle(JsonSerializer.Deserialize<Fix>(ref reader, options));
        public override void Write(Utf8JsonWriter writer, Shape2D value, JsonSerializerOptions options) => throw new NotSupportedException();
    }
}
