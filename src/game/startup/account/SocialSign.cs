using Velmora.Game.Profile.Identities;

namespace Velmora.Game.Startup.Account;

/// <summary>By what an account elsewhere is known at a glance: its first letter on a coin, on colours of its own.</summary>
static class SocialSign
{
    static readonly Style dark = Theme.Well with { Radius = 34, Depth = 9, Rim = 6 };

    public static Style GroundOf(SocialLink link) => link switch
    {
        SocialLink.Facebook => Theme.Blue,
        SocialLink.GooglePlay => Theme.Green,
        SocialLink.GameCenter => Theme.Violet,
        SocialLink.Apple => dark,
        _ => Theme.Red,
    };

    public static void PutOn(Button button, SocialLink link)
    {
        string letter = link == SocialLink.GameCenter ? "C" : GameServices.NameOf(link)[..1];
        button.Caption.Align = Align.Left;
        button.Caption.FontSize = 52;
        button.Caption.Fill(172, 6, 140, 6);
        button.Add(new Plate("Sign", Theme.Card with { Radius = 60, Depth = 0, Rim = 5 })
        {
            new Label(letter, Theme.Heading.At(60)) { Align = Align.Centre }.Fill(0, 0, 0, 4),
        }.With(p => p.CatchesTouches = false).At(34, 20, 100, 100));
    }
}
