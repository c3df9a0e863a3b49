using Velmora.Game.Core.Furniture;

namespace Velmora.Game.Startup;

/// <summary>A line that tells what goes on, with steps above it as long as it does. What is over is wiped out after a while.</summary>
public sealed class MenuStatus : Component
{
    const float clearTime = 3;

    readonly Label statusTextMesh = new("", Theme.OverWorld.At(44)) { Align = Align.Centre };
    readonly Footsteps progressIndicator = new();

    public Element Build() => new Element("Status")
    {
        this, progressIndicator.At(175, 0, 350, 80),
        new InkPlate("Bar", 40, 0.35f) { new LoadingStatusBar(statusTextMesh), statusTextMesh.Fill(20, 0, 20, 0) }.At(0, 110, 700, 84),
    };

    /// <param name="loading">It still goes on.</param>
    public void SetStatus(string message, bool loading)
    {
        (statusTextMesh.Text, progressIndicator.Active) = (message, loading);
        if (!loading) After(Wait.Seconds(clearTime), () => { if (statusTextMesh.Text == message) statusTextMesh.Text = ""; });
    }
}
