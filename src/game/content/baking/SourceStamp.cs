using System.IO.Hashing;
using System.Text;

namespace Velmora.Game.Content.Baking;

/// <summary>Knows which sources the program was built from: the build leaves a list of files with their hashes in it.</summary>
static class SourceStamp
{
    static readonly string[] files = Read();

    static string[] Read()
    {
        using var from = new StreamReader(typeof(SourceStamp).Assembly.GetManifestResourceStream("sources")!);
        return from.ReadToEnd().Replace('\\', '/').Split('\n', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries);
    }

    /// <summary>One short text for everything below these paths; it changes when any of it does.</summary>
    public static string Of(params IEnumerable<string> paths)
    {
        var sum = new XxHash3();
        foreach (string path in paths)
        {
            var found = files.Where(f => f.StartsWith(path, StringComparison.Ordinal)).ToArray();
            if (found.Length == 0) throw new ArgumentException($"no source lies at {path}");
            foreach (string file in found) sum.Append(Encoding.UTF8.GetBytes(file));
        }
        return BitConverter.ToUInt64(sum.GetCurrentHash()).ToString("x16");
    }
}
