using Velmora.Game.Content.Sound;

namespace Velmora.Game.Core.Sound;

// Sounds that are played once. One may overlap itself.
public sealed partial class SoundManager
{
    const int usual = 128; // priority
    const float PITCH_LOW_RANGE = 0.95f, PITCH_HIGH_RANGE = 1.05f;
    UISoundsIndex _lastClockTick = UISoundsIndex.ClockTick2;

    /// <summary>A little different each time, so that what is heard often does not tire.</summary>
    static float RandomPitch => PITCH_LOW_RANGE + Random.Shared.NextSingle() * (PITCH_HIGH_RANGE - PITCH_LOW_RANGE);

    public void PlayUISound(UISoundsIndex uiSound, float pitch = 1, float volume = 1, int priority = usual) => Play(uiSound, pitch, volume, priority);

    public void PlaySoundFX(SoundFXIndex sfx, float pitch = 1, float volume = 1, bool randomPitch = false, int priority = usual) =>
        Play(sfx, randomPitch ? RandomPitch : pitch, volume, priority);

    public void PlayButtonClickSound(bool isBack) => PlayUISound(isBack ? UISoundsIndex.Button2 : UISoundsIndex.Button1, RandomPitch);

    /// <summary>Tick and tock in turn.</summary>
    public void PlayClockTickingSound()
    {
        _lastClockTick = _lastClockTick == UISoundsIndex.ClockTick2 ? UISoundsIndex.ClockTick1 : UISoundsIndex.ClockTick2;
        PlayUISound(_lastClockTick, RandomPitch);
    }

    public void PlayZombieAttack() =>
        PlaySoundFX((SoundFXIndex)Random.Shared.Next((int)SoundFXIndex.ZombieAttack1, (int)SoundFXIndex.ZombieAttack5 + 1), RandomPitch);

    /// <param name="share">Of a heap that has been counted so far: it rings higher and higher.</param>
    public void PlayCoinSFX(float share) => PlayOneOf("coinSfx", share);
    public void PlayGemSFX(float share) => PlayOneOf("gemSfx", share);

    public void PlayObtainedItemSFX() => PlayRoundEnd(isWin: true);

    public void PlayRoundEnd(bool isWin)
    {
        PlaySoundFX(SoundFXIndex.VictoryDrums);
        PlaySoundFX(isWin ? SoundFXIndex.VictoryCheer : SoundFXIndex.Defeat);
    }

    void Play(Enum sound, float pitch, float volume, int priority)
    {
        if (!channels.TryGetValue(sound, out var channel)) return;
        (channel.Source.Pitch, channel.Source.Volume, channel.Source.Priority) = (pitch, volume, priority);
        channel.Source.PlayOnce(channel.Cue.Clip);
    }

    void PlayOneOf(string name, float share)
    {
        soundsAudioSource.Pitch = RandomPitch * (1 + share / 2);
        soundsAudioSource.PlayOnce(Random.Shared.GetItems([.. Cues.Variants(CueKind.Scene, name)], 1)[0].Clip);
    }
}
