using Velmora.Game.Content;
using Velmora.Game.Core.Furniture;
using Velmora.Game.Core.Settings;

namespace Velmora.Game.Core.Sound;

static class Showcase
{
    /// <summary>How loudly coins and gems ring.</summary>
    [Exhibit("sound/volume")]
    internal static Node Volume()
    {
        var slider = new CustomSlider("Coins", Palette.StaminaBar);
        slider.SetSliderValue(Stored.EffectsVolume.Value);
        return new Node("Volume")
        {
            new SoundManager(),
            new Canvas("Buttons")
            {
                new Backdrop(),
                new Stack(gap: 60)
                {
                    slider.Sized(0, 90), new Button("QUIETER", () => Turn(-0.1f), Theme.Blue).Sized(0, 130),
                    new Button("LOUDER", () => Turn(0.1f), Theme.Main).Sized(0, 130),
                }.Fill(100, 500, 100, 500),
            },
        };

        void Turn(float by)
        {
            float volume = Math.Clamp(Stored.EffectsVolume.Value + by, 0, 1);
            slider.SetSliderValue(volume);
            SoundManager.Instance?.SetSoundFXVolume(volume);
            SoundManager.Instance?.PlayCoinSFX(0);
        }
    }
}
