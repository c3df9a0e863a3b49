using Velmora.Game.Content.Baking;

namespace Velmora.Game.Content.Sound;

/// <summary>Where a sound belongs: the name under which others ask for it is unique there.</summary>
public enum CueKind
{
    Music,
    /// <summary>The air over a map.</summary>
    Ambience,
    Interface,
    Effect,
    /// <summary>What sounds at a place on the map: steps, eating, a crash.</summary>
    Scene,
}

/// <summary>One sound of the game.</summary>
public sealed class Cue
{
    readonly Func<Recording> play;

    /// <param name="loudness">In LUFS, the measure of broadcasts: all sounds are brought to a level that suits their task.</param>
    internal Cue(CueKind kind, string name, double loudness, Func<Recording> play, bool loops = false)
    {
        (Kind, Name, this.play, Loops) = (kind, name, play, loops);
        File = new($"sounds/{kind}/{name}", () => this.play().Level(loudness, whole: loops).Pack(), "content/sound/");
        Clip = new(name, () => File.Bytes);
    }

    public CueKind Kind { get; }
    public string Name { get; }

    /// <summary>It fits behind itself without a seam.</summary>
    public bool Loops { get; }

    /// <summary>To be played by a <see cref="SoundSource"/>. Its file is read when it is first heard.</summary>
    public Clip Clip { get; }

    internal Baked File { get; }
}
