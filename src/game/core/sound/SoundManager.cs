using Velmora.Game.Content.Sound;
using Velmora.Game.Core.Services;
using Velmora.Game.Core.Settings;

namespace Velmora.Game.Core.Sound;

/// <summary>Plays the music and every sound that has no place in the world. There may be none.</summary>
public sealed partial class SoundManager : SceneSingleton<SoundManager>
{
    readonly SoundSource bgMusicAudioSource = new() { Loop = true, Priority = int.MaxValue }; // never gives way to effects
    readonly SoundSource soundsAudioSource = new();
    readonly Dictionary<Enum, (SoundSource Source, Cue Cue)> channels = [];

    protected override void OnCreate()
    {
        isMusicOn = Stored.IsMusicOn.Value == 1;
        base.OnCreate();
        this.SurviveScenes();
        Node.Add(bgMusicAudioSource);
        Node.Add(soundsAudioSource);
        foreach (var sound in Enum.GetValues<UISoundsIndex>()) AddChannel(sound, CueKind.Interface);
        foreach (var sound in Enum.GetValues<SoundFXIndex>()) AddChannel(sound, CueKind.Effect);
    }

    protected override void OnStart() => PlayMenuMusic();

    /// <summary>Each sound has a channel of its own, so that its pitch and volume are its own, too.</summary>
    void AddChannel(Enum sound, CueKind kind)
    {
        if (Cues.Find(kind, $"{sound}") is not { } cue) return;
        channels[sound] = (soundsAudioSource.Copy(), cue);
        Node.Add(channels[sound].Source);
    }
}
