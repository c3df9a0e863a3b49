namespace Velmora.Game.Content.Baking;

/// <summary>
/// Something that takes long to make and ships as a file beside the program: a model, a map's ground, a sound.
/// List it in <see cref="Bakery.Everything"/> and the build makes it; <see cref="Bytes"/> reads it.
/// </summary>
/// <param name="Name">Its path among the baked files: "sounds/step".</param>
/// <param name="Make">Makes it, on any thread and without a window.</param>
/// <param name="Sources">Folders or files of this project that decide the result, like "content/sound/". A change in them makes the file outdated.</param>
public sealed record Baked(string Name, Func<byte[]> Make, params string[] Sources)
{
    /// <summary>The file's content. A missing, damaged or outdated file is made again, which takes its time.</summary>
    public byte[] Bytes => Bakery.Get(this);

    /// <summary>The file itself, for those who read it piece by piece. A few bytes follow its content.</summary>
    /// <exception cref="IOException">It could be stored nowhere.</exception>
    public string File => Bakery.Locate(this);

    internal string Version => version ??= SourceStamp.Of(Sources);
    string? version;
}
