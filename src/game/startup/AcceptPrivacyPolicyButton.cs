using Velmora.Game.Core.Settings;
using Velmora.Game.Core.Sound;

namespace Velmora.Game.Startup;

/// <summary>Keeps the player's consent.</summary>
public sealed class AcceptPrivacyPolicyButton(Action accepted) : Button("ACCEPT", accepted, Theme.Main)
{
    protected override void Click()
    {
        SoundManager.Instance?.PlayButtonClickSound(isBack: false);
        Stored.HasConsented.Value = true;
        base.Click();
    }
}
