using Velmora.Game.Content.Clay;

namespace Velmora.Game.Match.Views.Characters;

/// <summary>What the whole picture tells of the player's own animal: dusk while it hides, lines from all sides while opponents are near.</summary>
public sealed class CenterCharacterHUD : Component
{
    const int lines = 30;
    const float changes = 14; // pictures of the lines a second

    readonly Picture hideDarkOverlay = new("Dusk", Dusk) { Opacity = 0 };
    readonly Picture animeLines;
    readonly Animator animeLinesAnimator;

    public CenterCharacterHUD()
    {
        animeLines = new("Speed lines", DrawLines) { Opacity = 0 };
        animeLinesAnimator = new(
            new State("Exit", 0.35f, t => animeLines.Opacity = MathF.Min(animeLines.Opacity, 1 - t)).To("Enter", on: "Enter"),
            new State("Enter", 0.2f, t => animeLines.Opacity = MathF.Max(animeLines.Opacity, t)).To("Exit", on: "Exit"));
    }

    public Canvas Build() => new("Own animal", 0) { this, animeLinesAnimator, hideDarkOverlay.Fill(), animeLines.Fill() };

    public void ShowAlert(bool isNear) => animeLinesAnimator.Fire(isNear ? "Enter" : "Exit");
    public void ShowHiding(bool isHiding) => hideDarkOverlay.FadeTo(isHiding ? 1 : 0, 1);

    /// <summary>Only the edges: the animal and what comes at it stay bright.</summary>
    static void Dusk(Painter paint, Box area)
    {
        Color dark = Theme.Night.Fade(0.55f), clear = Theme.Night.Fade(0.1f);
        paint.Band(area.Grow(4), 0, dark, area.Grow(-area.Width * 0.3f, -area.Height * 0.25f, -area.Width * 0.3f, -area.Height * 0.25f), area.Width * 0.2f, clear);
    }

    void DrawLines(Painter paint, Box area)
    {
        int picture = (int)(App.Clock.Now * changes % 1000);
        var reach = new Vector2(area.Width, area.Height) / 2;
        for (int i = 0; i < lines; i++)
        {
            var (sin, cos) = MathF.SinCos((i + 0.8f * Noise.Hash(i, picture)) * MathF.Tau / lines);
            var way = new Vector2(cos, sin);
            float edge = MathF.Min(reach.X / MathF.Max(0.01f, MathF.Abs(cos)), reach.Y / MathF.Max(0.01f, MathF.Abs(sin)));
            Vector2 from = area.Centre + way * (edge + 20), to = area.Centre + way * edge * (0.74f + 0.16f * Noise.Hash(i + 40, picture)), across = new Vector2(-sin, cos) * (5 + 8 * Noise.Hash(i + 80, picture));
            paint.Fill([from - across, from + across, to], Color.White.Fade(0.65f));
        }
    }
}
