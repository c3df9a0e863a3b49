using Velmora.Game.Core.Analytics;
using Velmora.Game.Core.Sound;

namespace Velmora.Game.Startup;

/// <summary>The first scene. It asks once for the player's consent; nothing else goes on before. Then it shows the game's name for a moment.</summary>
/// <param name="goOn">Leads out of the scene.</param>
public sealed class LoadingScreenUIController_V2(Action goOn) : Component
{
    readonly LogoPage logo = new();
    readonly PrivacyPage privacy = new();

    Panel Page => (Panel)privacy.Node;

    public Canvas Build() => new("Loading") { this, logo.Build(), privacy.Build().With(p => p.Active = false) };

    protected override void OnStart()
    {
        (privacy.AcceptPressed, privacy.DenyPressed) = (Accept, App.Quit);
        logo.Show("Loading...", App.Device.Version);
        if (App.Preferences.Get(Journal.ConsentKey) == 1) AcceptedPrivacyPolicy();
        else Page.Open();
    }

    void Accept()
    {
        App.Preferences.Set(Journal.ConsentKey, 1);
        Page.Close();
        AcceptedPrivacyPolicy();
    }

    void AcceptedPrivacyPolicy()
    {
        SoundManager.Instance?.InitializeSound();
        After(Wait.RealSeconds(1), goOn);
    }
}
