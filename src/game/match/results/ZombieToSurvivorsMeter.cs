using Velmora.Game.Content;
using Velmora.Game.Content.Icons;
using Velmora.Sim;

namespace Velmora.Game.Match.Results;

/// <summary>How many have turned into zombies and how many still run from them.</summary>
public sealed class ZombieToSurvivorsMeter : Component
{
    const float height = 50, sign = 100, beside = 24, count = 84, animateDuration = 0.5f;

    readonly Label zombieCountText = Count(), survivorCountText = Count();
    int totalPlayerCount;
    float turned; // as shown, in players

    static Label Count() => new("0", Theme.OnSmall.At(42)) { Align = Align.Centre };

    /// <summary>Everybody who has turned, also those beyond the number of players.</summary>
    public int zombieCount { get; private set; }

    public Element Build() => new Element("Zombies and survivors")
    {
        this, new Picture("Meter", Draw).Fill(),
        new Picture("Zombies", Icon.Zombie).At(-26 - sign / 2, height / 2 - sign / 2, sign, sign),
        zombieCountText.At(beside, 0, count, height),
        new Picture("Survivors", Icon.Prey).Part(1, 0, 1, 0).With(p => (p.Size, p.Position) = (new(sign), new(26, -height / 2, 0))),
        survivorCountText.Part(1, 0, 1, 0).With(t => (t.Size, t.Position) = (new(count, height), new(-beside - count / 2, -height / 2, 0))),
    };

    public void SetZombieTagUI(GameMode gameMode, int targetCount)
    {
        Node.Active = gameMode == GameMode.ZombieTag;
        SetPlayerCount(targetCount);
    }

    public void SetPlayerCount(int count)
    {
        totalPlayerCount = count;
        Write();
    }

    public void SetTurnedZombieCount(int count)
    {
        if (count > zombieCount) zombieCountText.Parent?.Punch(0.04f, 0.35f, 1);
        zombieCount = count;
        Write();
        if (Node.App is not null) Node.Change("turned", turned, Turned, animateDuration, v => turned = v);
    }

    int Turned => Math.Clamp(zombieCount, 0, totalPlayerCount);

    void Write() => (zombieCountText.Text, survivorCountText.Text) = ($"{Turned}", $"{totalPlayerCount - Turned}");

    void Draw(Painter paint, Box area)
    {
        float radius = area.Height / 2;
        paint.Round(area.Grow(6), radius + 6, Theme.Ink);
        paint.Round(area, radius, Palette.SurvivorBar.Top, Palette.SurvivorBar.Bottom);
        if (turned <= 0.01f) return;
        var zombies = area with { Width = MathF.Max(area.Height, area.Width * turned / totalPlayerCount) };
        paint.Round(zombies, radius, Palette.ZombieBar.Top, Palette.ZombieBar.Bottom);
    }
}
