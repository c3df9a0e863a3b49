using Velmora.Game.Core.Settings;

namespace Velmora.Game.Core.Sound;

// What the player has chosen: music on or off, how loud the effects are.
public sealed partial class SoundManager
{
    Node? _musicOffButton, _musicOnButton;
    bool isMusicOn = true;
    bool? chosen;                        // by the menu's button, until the profile knows
    Routine? upload;
    bool _isSuccessful;

    /// <summary>Tells the account of the choice and answers whether it has arrived.</summary>
    public Action<bool, Action<bool>>? Upload { get; init; }

    bool IsMusicOn => chosen ?? isMusicOn;

    public void InitializeSound() => soundsAudioSource.Volume = Stored.EffectsVolume.Value;

    public void SetSoundFXVolume(float volume)
    {
        soundsAudioSource.Volume = volume;
        Stored.EffectsVolume.Value = volume;
    }

    /// <summary>Applies the profile's setting: 1 or 0.</summary>
    public void SetBGMusicVolume(float volume)
    {
        (chosen, isMusicOn) = (null, volume > 0);
        SetMusicVolume(volume);
    }

    /// <summary>The menu's music button was pressed.</summary>
    public void SetBGMusicVolume(Node buttonTransform)
    {
        bool on = !IsMusicOn;
        SetBGMusicVolume(on ? 1 : 0);
        chosen = on;
        UpdateBGMButton(on, buttonTransform);
        upload?.Stop();                  // or two quick presses would contradict each other
        _isSuccessful = false;
        upload = Run(() => SyncBGMtoCloud(on ? 1 : 0));
    }

    /// <summary>Lets the menu's music button show the setting.</summary>
    public void UpdateBGM(Node buttonTransform) => UpdateBGMButton(IsMusicOn, buttonTransform);

    /// <param name="buttonTransform">Its second child shows that the music is off, its third that it is on.</param>
    public void UpdateBGMButton(bool isOnBgm, Node buttonTransform)
    {
        if (!_musicOffButton.Exists || !_musicOnButton.Exists) (_musicOffButton, _musicOnButton) = (buttonTransform.Children[1], buttonTransform.Children[2]);
        (_musicOffButton.Active, _musicOnButton.Active) = (!isOnBgm, isOnBgm);
    }

    /// <summary>Sends the setting to the account, again every second until it has arrived.</summary>
    async Routine SyncBGMtoCloud(int volume)
    {
        while (true)
        {
            // answers to an earlier press come too late
            Upload?.Invoke(volume == 1, hasArrived => { if (chosen == (volume == 1)) _isSuccessful = hasArrived; });
            if (_isSuccessful) return;
            await Wait.Seconds(1);
        }
    }
}
