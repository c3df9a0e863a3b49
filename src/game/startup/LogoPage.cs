using Velmora.Game.Content.Icons;
using Velmora.Game.Content.Portraits;
using Velmora.Game.Content.Tableaus;
using Velmora.Game.Core.Furniture;
using Velmora.Sim;

namespace Velmora.Game.Startup;

/// <summary>The first picture: the game's name, and what it is busy with.</summary>
public sealed partial class LogoPage : Component
{
    readonly Label status = new("Loading...", Theme.OverWorld.At(44)) { Align = Align.Centre }, version = new("", Theme.Light.At(30)) { Align = Align.Right };

    public Panel Build() => new Panel("Logo")
    {
        this,
        new Sunrise(1100, 300, 300).Fill(),
        new Picture("Lion", Portrait.Of(AnimalType.Lion, looksLeft: true)).At(506, 666, 368, 368),
        new Picture("Zebra", Portrait.Of(AnimalType.Zebra)).At(186, 612, 416, 416),
        new GameName(210).At(0, 1010, 1080, 260), new Label("HIDE  •  SEEK  •  EAT", Theme.OnButton.At(56)) { Align = Align.Centre }.At(0, 1250, 1080, 80),
        new Picture("Steps", Steps).At(0, 1520, 1080, 100), status.At(80, 1640, 920, 60), version.At(700, 1850, 356, 40),
    }.With(p => p.Motion = Panel.Settle).Fill();

    public void Show(string doing, string version) => (status.Text, this.version.Text) = (doing, $"Version {version}");

    static readonly Sprite light = Icon.Paw(Color.White.Fade(0.95f)), faint = Icon.Paw(Color.White.Fade(0.35f));

    void Steps(Painter paint, Box area)
    {
        int step = (int)(App.Clock.Real * 4) % 6;
        for (int i = 0; i < 5; i++) (i < step ? light : faint)(paint, new(374 + i * 70, area.Y + 14 + i % 2 * 26, 54, 54));
    }
}
