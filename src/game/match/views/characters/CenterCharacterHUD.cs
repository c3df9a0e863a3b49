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

    float nearness;

    public CenterCharacterHUD()
    {
        animeLines = new("Speed lines", DrawLines) { Opacity = 0 };
        animeLinesAnimator = new(
            new State("Exit", 0.35f, t => animeLines.Opacity = MathF.Min(animeLines.Opacity, 1 - t)).To("Enter", on: "Enter"),
            new State("Enter", 0.2f, t => animeLines.Opacity = MathF.Max(animeLines.Opacity, t)).To("Exit", on: "Exit"));
    }

    public Canvas Build() => new("Own animal", 0) { this, animeLinesAnimator, hideDarkOverlay.Fill(), animeLines.Fill() };

    /// <summary>Of the closest opponent, up to 1: the lines grow with it.</summary>
    public float Nearness { get; set; }

    public void ShowAlert(bool isNear) => animeLinesAnimator.Fire(isNear ? "Enter" : "Exit");
    public void ShowHiding(bool isHiding) => hideDarkOverlay.FadeTo(isHiding ? 1 : 0, 1);

    /// <summary>Only the edges: the animal and what comes at it stay bright.</summary>
    static void Dusk(Painter paint, Box area)
    {
        // a straight fall would end in a visible edge
        paint.Band([Edge(0, 0.6f), Edge(0.05f, 0.42f), Edge(0.11f, 0.25f), Edge(0.18f, 0.12f), Edge(0.26f, 0.04f), Edge(0.36f, 0)]);

        (Box, float, Color) Edge(float reach, float dark)
        {
            float inset = area.Width * reach - 4;
            return (area.Grow(-inset, -inset * 1.3f, -inset, -inset * 1.3f), MathF.Max(0, inset * 1.8f), Theme.Night.Fade(dark));
        }
    }

    void DrawLines(Painter paint, Box area)
    {
        nearness += (Nearness - nearness) * MathF.Min(1, App.Clock.Delta * 5);
        int picture = (int)(App.Clock.Now * changes % 1000);
        var reach = new Vector2(area.Width, area.Height) / 2;
        for (int i = 0; i < lines; i++)
        {
            var (sin, cos) = MathF.SinCos((i + 0.8f * Noise.Hash(i, picture)) * MathF.Tau / lines);
            var way = new Vector2(cos, sin);
            float edge = MathF.Min(reach.X / MathF.Max(0.01f, MathF.Abs(cos)), reach.Y / MathF.Max(0.01f, MathF.Abs(sin)));
            float length = nearness * (0.08f + 0.16f * Noise.Hash(i + 40, picture));
            Vector2 from = area.Centre + way * (edge + 20), to = area.Centre + way * edge * (0.96f - length);
            var across = new Vector2(-sin, cos) * (5 + 8 * Noise.Hash(i + 80, picture));
            paint.Fill([from - across, from + across, to], Color.White.Fade(0.2f + 0.5f * nearness));
        }
    }
}
