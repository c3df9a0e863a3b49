using Velmora.Game.Content.Portraits;
using Velmora.Game.Content.Tableaus;
using Velmora.Game.Core.Furniture;
using Velmora.Sim;

namespace Velmora.Game.Startup;

/// <summary>The first picture: the game's name, and what it is busy with.</summary>
public sealed class LogoPage : Component
{
    readonly MenuStatus status = new();
    readonly Label version = new("", Theme.Light.At(30)) { Align = Align.Right };

    public Panel Build() => new Panel("Logo")
    {
        this, new VersionTextDisplay(version),
        new Sunrise(1100, 300, 300).Fill(),
        new Picture("Lion", Portrait.Of(AnimalType.Lion, looksLeft: true)).At(506, 666, 368, 368),
        new Picture("Zebra", Portrait.Of(AnimalType.Zebra)).At(186, 612, 416, 416),
        new GameName(210).At(0, 1010, 1080, 260), new Label("HIDE  •  SEEK  •  EAT", Theme.OnButton.At(56)) { Align = Align.Centre }.At(0, 1250, 1080, 80),
        status.Build().At(190, 1520, 700, 194), version.At(420, 1850, 636, 40),
    }.With(p => p.Motion = Panel.Settle).Fill();

    /// <param name="loading">It still goes on.</param>
    public void Show(string status, bool loading = true) => this.status.SetStatus(status, loading);
}
