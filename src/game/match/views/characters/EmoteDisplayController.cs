using Velmora.Game.Content;
using Velmora.Game.Content.Icons;
using Velmora.Game.Core;
using Velmora.Sim;

namespace Velmora.Game.Match.Views.Characters;

/// <summary>A balloon with an emote. A new one takes the place of the last.</summary>
public sealed class EmoteDisplayController : Component
{
    const float duration = 1.5f, fade = 0.15f;
    static readonly Color preyBalloonColor = Palette.PreyRole.Top, predatorBalloonColor = Palette.PredatorRole.Top;

    readonly Element emoteBalloonObject;
    readonly Picture balloonImage, emoteImage = new("Emote", null);
    Color balloonColor = Color.White;
    Routine? emote;

    public EmoteDisplayController()
    {
        balloonImage = new("Balloon", DrawBalloon);
        emoteBalloonObject = new Element("Emote balloon") { balloonImage.Fill(), emoteImage.Fill(22, 18, 22, 26) }.With(b => (b.Active, b.Scale, b.Pivot) = (false, default, new(0.5f, 0)));
    }

    public bool isEmoteRunning { get; private set; }

    /// <summary>As large as the place it is given; it grows out of the middle of the lower edge.</summary>
    public Element Build() => new("Emotes") { this, emoteBalloonObject.Fill() };

    public static float GetEmoteDuration(AnimalType animalType, Emote emoteId) => duration;

    public void DisplayEmote(AnimalType animalType, Emote emoteId, GameMode gameMode, bool isZombie)
    {
        emote?.Stop();
        balloonColor = gameMode == GameMode.ZombieTag ? ColorUtils.GetColor(isZombie ? GameColors.Infected : GameColors.Prey) : AnimalUtils.IsAnimalPrey(animalType) ? preyBalloonColor : predatorBalloonColor;
        emoteImage.Sprite = EmoteSpriteRetriever.GetEmoteSprite(animalType, emoteId) ?? Icon.Face(emoteId);
        emote = Run(Show);
    }

    async Routine Show()
    {
        isEmoteRunning = emoteBalloonObject.Active = true;
        (emoteBalloonObject.Scale, emoteBalloonObject.Opacity) = (default, 1);
        emoteBalloonObject.ScaleTo(1, fade, Ease.Back);
        await Wait.Seconds(duration);
        emoteBalloonObject.ScaleTo(0, fade);
        emoteBalloonObject.FadeTo(0, fade);
        await Wait.Seconds(fade);
        isEmoteRunning = emoteBalloonObject.Active = false;
    }

    protected override void OnDeactivate() => isEmoteRunning = emoteBalloonObject.Active = false;

    void DrawBalloon(Painter paint, Box area)
    {
        float tail = area.Height * 0.14f, middle = area.X + area.Width / 2, bottom = area.Bottom - tail;
        var body = area with { Height = area.Height - tail };
        paint.Round(body, body.Height * 0.42f, Theme.Ink);
        paint.Fill([new(middle - tail * 1.3f, bottom - 4), new(middle + tail * 1.3f, bottom - 4), new(middle, area.Bottom)], Theme.Ink);
        paint.Round(body.Grow(-7), body.Height * 0.42f - 7, balloonColor.Mix(Color.White, 0.55f), balloonColor);
    }
}
