using Velmora.Game.Content.Icons;
using Velmora.Game.Core.Furniture;

namespace Velmora.Game.Startup.Account;

/// <summary>A warning over the menu. The golden button is the one that changes nothing.</summary>
static class DangerSheet
{
    /// <param name="owner">Lives as long as the warning shows.</param>
    /// <param name="password">Left out where nobody could give one.</param>
    public static Element Build(Component owner, Label warning, Action delete, Action keep, FormField? password = null)
    {
        float bottom = password is null ? 550 : 770;
        var sheet = new Sheet("WARNING", Theme.Red)
        {
            new Picture("Danger", Icon.Danger).At(360, 90, 180, 180), warning.At(60, 290, 780, 220),
            new Button("DELETE", delete, Theme.Red).At(50, bottom, 385, 124), new Button("KEEP", keep, Theme.Main).At(465, bottom, 385, 124),
        };
        if (password is not null) sheet.Add(password.At(90, 530, 720, 216));
        return new Element("Delete account") { new Veil(0.75f), new Panel("Window") { owner, sheet.Centre(900, bottom + 190) }.Fill() }.Fill();
    }
}
