using Velmora.Game.Content;
using Velmora.Game.Content.Icons;
using Velmora.Game.Core.Catalogue;
using Velmora.Sim;

namespace Velmora.Game.Match.Views.Characters;

/// <summary>A balloon with an emote. A new one takes the place of the last.</summary>
public sealed class EmoteDisplayController : Component
{
    const float duration = 1.5f, fade = 0.15f;
    static readonly Color preyBalloonColor = Palette.PreyRole.Top, predatorBalloonColor = Palette.PredatorRole.Top;

    readonly Vector2 tip;
    readonly Element emoteBalloonObject;
    readonly Picture balloonImage, emoteImage = new("Emote", null);
    Color balloonColor = Color.White;
    Routine? emote;

    /// <param name="tip">Where the balloon points and out of which it grows: a part of its place, from the upper left corner.</param>
    public EmoteDisplayController(Vector2? tip = null)
    {
        this.tip = tip ?? new(0.5f, 1);
        balloonImage = new("Balloon", DrawBalloon);
        emoteBalloonObject = new Element("Emote balloon")
        {
            balloonImage.Fill(), emoteImage.Fill(22, this.tip.Y < 0.5f ? 26 : 18, 22, this.tip.Y < 0.5f ? 18 : 26),
        }.With(b => (b.Active, b.Scale, b.Pivot) = (false, default, new(this.tip.X, 1 - this.tip.Y)));
    }

    /// <summary>As large as the place it is given.</summary>
    public Element Build() => new("Emotes") { this, emoteBalloonObject.Fill() };

    public void DisplayEmote(AnimalType animalType, Emote emoteId, GameMode gameMode, bool isZombie)
    {
        emote?.Stop();
        balloonColor = gameMode == GameMode.ZombieTag
            ? ColorUtils.GetColor(isZombie ? GameColors.Infected : GameColors.Prey)
            : AnimalUtils.IsAnimalPrey(animalType) ? preyBalloonColor : predatorBalloonColor;
        emoteImage.Sprite = AnimalSpritesListSO.GetEmoteSprite(animalType, emoteId) ?? Icon.Face(emoteId);
        emote = Run(Show);
    }

    async Routine Show()
    {
        emoteBalloonObject.Active = true;
        (emoteBalloonObject.Scale, emoteBalloonObject.Opacity) = (default, 1);
        emoteBalloonObject.ScaleTo(1, fade, Ease.Back);
        await Wait.Seconds(duration);
        emoteBalloonObject.ScaleTo(0, fade);
        emoteBalloonObject.FadeTo(0, fade);
        await Wait.Seconds(fade);
        emoteBalloonObject.Active = false;
    }

    protected override void OnDeactivate() => emoteBalloonObject.Active = false;

    void DrawBalloon(Painter paint, Box area)
    {
        float tail = area.Height * 0.14f;
        bool pointsUp = tip.Y < 0.5f;
        var body = area with { Y = area.Y + (pointsUp ? tail : 0), Height = area.Height - tail };
        var root = new Vector2(area.X + area.Width * (0.3f + tip.X * 0.4f), pointsUp ? body.Y + tail * 0.6f : body.Bottom - tail * 0.6f);
        paint.Round(body, body.Height * 0.42f, Theme.Ink);
        paint.Fill([root - new Vector2(tail, 0), root + new Vector2(tail, 0), new(area.X + area.Width * tip.X, area.Y + area.Height * tip.Y)], Theme.Ink);
        paint.Round(body.Grow(-7), body.Height * 0.42f - 7, balloonColor.Mix(Color.White, 0.55f), balloonColor);
    }
}
