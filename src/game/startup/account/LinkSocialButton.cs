using Velmora.Game.Profile.Identities;

namespace Velmora.Game.Startup.Account;

/// <summary>Leads to an account elsewhere, to sign in with it or to link it.</summary>
public sealed class LinkSocialButton : Button
{
    public LinkSocialButton(SocialLink link, string name, Action? clicked = null) : base(name, clicked, SocialSign.GroundOf(link)) =>
        SocialSign.PutOn(this, link);

    public void SetButtonText(string text) => Caption.Text = text;
    public void SetButtonInteractable(bool interactable) => Interactable = interactable;
}
