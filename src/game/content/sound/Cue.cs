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
    /// <param name="loops">It fits behind itself without a seam.</param>
    internal Cue(CueKind kind, string name, double loudness, Func<Recording> play, bool loops = false)
    {
        (Kind, Name, this.play) = (kind, name, play);
        File = new($"sounds/{kind}/{name}.qoa", () => this.play().Level(loudness, whole: loops).Pack(), "content/sound/");
    }

    public CueKind Kind { get; }
    public string Name { get; }

    /// <summary>To be played by a <see cref="SoundSource"/>. Ask when it is to be heard: the first time its file is looked for.</summary>
    public Clip Clip => clip ??= Clip.Load(File.File);
    Clip? clip;

    internal Baked File { get; }
}
