using Velmora.Game.Content.Icons;

namespace Velmora.Game.Match.Hud;

/// <summary>A round that counts. It is empty until a team has won it; then it shows in which role.</summary>
public sealed class ScoreIndicator : Element
{
    const float flash = 0.7f; // seconds
    readonly Sprite preySprite, predatorSprite;
    readonly Picture winnerIconImage = new("Winner", null) { Active = false };
    readonly Animator animator;

    public ScoreIndicator(string name, Style team) : base(name)
    {
        (preySprite, predatorSprite) = (Icon.Won(team, asPrey: true), Icon.Won(team, asPrey: false));
        Add(new Picture("Open", Icon.Open).Fill());
        Add(winnerIconImage.Fill());
        Add(animator = new(new State("Still").To("In", on: "In"), new State("In", flash, Arrive).To("Still", atEnd: true)));
    }

    public void Toggle(bool isToggledOn, bool isPrey)
    {
        winnerIconImage.Active = isToggledOn;
        winnerIconImage.Sprite = isPrey ? preySprite : predatorSprite;
    }

    /// <summary>The mark is stamped onto its place.</summary>
    public void Celebrate() => animator.Fire("In");

    void Arrive(float t) => winnerIconImage.Scale = new(1 + 2.2f * MathF.Pow(1 - MathF.Min(1, t * 2.5f), 2));

    protected override void Draw(Painter paint)
    {
        if (animator is not { State: "In", Progress: > 0.35f and < 1 and var t }) return;
        float out1 = (t - 0.35f) / 0.65f;
        paint.Arc(Area / 2, Area.X * (0.5f + out1 * 0.8f), 12 * (1 - out1), 0, 1, Color.White.Fade(1 - out1));
    }
}
