using Velmora.Game.Content.Sound;
using Velmora.Game.Core.Services;

namespace Velmora.Game.Core.Sound;

// One piece of music at a time. It tells by its pitch when the player is hidden or hunted.
public sealed partial class SoundManager
{
    const float change = 0.5f; // seconds from one piece or mood to the next

    public SoundSource BGMusic => bgMusicAudioSource;

    /// <summary>The menu's music for the season of this version.</summary>
    public void PlayMenuMusic()
    {
        ToggleMusicEffect(false, false);
        PlayMusic(GameSystemFlags.GetApplicationVersion() switch
        {
            "1.6.5" => BGMusicIndex.MenuMidsummer,
            "1.9.0" or "1.9.1" => BGMusicIndex.MenuHalloween,
            "2.0.0" or "2.1.0" or "2.6.0" => BGMusicIndex.MenuWinter,
            _ => BGMusicIndex.Menu,
        });
    }

    /// <summary>Begins a piece from its start. It stays silent while the player has the music off.</summary>
    public void PlayMusic(BGMusicIndex bgm)
    {
        if (bgm is BGMusicIndex.Menu or BGMusicIndex.MenuHalloween && GameSystemFlags.GetApplicationVersion() == "2.6.0") bgm = BGMusicIndex.MenuWinter;
        if (Cues.Find(CueKind.Music, $"{bgm}") is not { } cue) return;
        SetMusicVolume(IsMusicOn ? bgm == BGMusicIndex.ZombieTag ? 0.5f : 0.7f : 0);
        bgMusicAudioSource.FadeTo(cue.Clip, change, atOnce: true);
        ToggleMusicEffect(false, false);
    }

    public void StopMusic() => bgMusicAudioSource.FadeTo(null, change);

    /// <summary>Faster in danger, slower and softer in hiding. Danger counts more.</summary>
    public void ToggleMusicEffect(bool isDanger, bool isHidden)
    {
        if (!bgMusicAudioSource.IsPlaying) return;
        bool hides = isHidden && !isDanger;
        float hunted = bgMusicAudioSource.Clip?.Name == nameof(BGMusicIndex.ZombieTag) ? 1.05f : 1.2f; // that piece is a chase already
        Node.Change("pitch", bgMusicAudioSource.Pitch, hides ? 0.9f : isDanger ? hunted : 1, change, v => bgMusicAudioSource.Pitch = v);
        if (hides && IsMusicOn) SetMusicVolume(0.7f, change);
    }

    void SetMusicVolume(float volume, float seconds = 0)
    {
        if (seconds == 0) bgMusicAudioSource.Volume = volume;
        Node.Change("volume", bgMusicAudioSource.Volume, volume, seconds, v => bgMusicAudioSource.Volume = v); // replaces a running change
    }
}
