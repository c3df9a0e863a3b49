namespace Velmora.Game.Startup;

static class Showcase
{
    [Exhibit("startup/logo")]
    internal static Node Logo()
    {
        var page = new LogoPage();
        page.Show("Signing in...", "2.8.0");
        return page.Build();
    }

    [Exhibit("startup/privacy")]
    internal static Node Privacy() => new PrivacyPage().Build();
}
