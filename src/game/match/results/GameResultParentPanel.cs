using Velmora.Game.Backend;
using Velmora.Game.Content;
using Velmora.Game.Content.Furniture;
using Velmora.Sim;

namespace Velmora.Game.Match.Results;

/// <summary>What the results of all modes have in common: the headline, what the match has brought, and the ways out.</summary>
/// <param name="rock">Where the animals stand.</param>
public abstract class GameResultParentPanel(GameOverScreenType gameOverScreenType, VictoryRock rock, Action quit, Action rematch) : Component
{
    const float growing = 0.25f, falling = 0.16f, lower = 110;

    protected readonly Label resultText = new("", Theme.Hero.At(180)) { Align = Align.Centre };
    protected readonly GameOverRewardsPanel gameOverRewardsPanel = new();
    readonly GameOverQuitRematchPanel gameOverQuitRematchPanel = new(quit, rematch);
    readonly Footsteps progressIndicator = new();
    readonly Element picture = new("Picture");

    protected VictoryRock Rock => rock;

    /// <summary>Where the animals stand, from the upper edge.</summary>
    protected float Feet => 880 - picture.Position.Y;

    protected Team winningTeam, localPlayerTeam;

    /// <param name="rewards">Where they begin, from the upper edge.</param>
    /// <param name="ways">Where the buttons begin.</param>
    protected Element Build(string name, float rewards, float ways, params ReadOnlySpan<Element> parts)
    {
        picture.Add(resultText.At(40, 150, 1000, 190));
        foreach (var part in parts) picture.Add(part);
        var panel = new Element(name) { this, picture.Fill() }.Fill();
        panel.Add(gameOverRewardsPanel.At(110, rewards, 860, 146).With(r => r.Active = false));
        panel.Add(progressIndicator.At(400, rewards + 34, 280, 78).With(p => p.Active = false));
        panel.Add(gameOverQuitRematchPanel.At(40, ways, 1000, 256).With(q => q.Active = false));
        panel.Active = false;
        return panel;
    }

    /// <summary>Where no rewards are to come everything stands a little lower.</summary>
    public void MakeRoom(bool forRewards) => picture.Position = picture.Position with { Y = forRewards || gameOverScreenType == GameOverScreenType.ZombieTag ? 0 : -lower };

    /// <summary>The headline, under the sky that belongs to it.</summary>
    protected void SetResultText(bool isWin)
    {
        (resultText.Text, resultText.Color) = isWin ? ("Victory!!", Theme.Gold) : ("Defeat", Palette.NameFriend);
        rock.Light(isWin ? Mood.Victory : Mood.Defeat);
    }

    /// <summary>What is written above everything.</summary>
    public virtual Label Headline => resultText;

    /// <summary>The headline falls into its place with the last beat of the drums.</summary>
    public void Announce()
    {
        var headline = Headline;
        (headline.Opacity, headline.Scale) = (1, new(2.2f));
        headline.ScaleTo(1, falling, Ease.In).Real().Then(() => headline.Punch(0.08f, 0.35f, 1));
    }

    public Sprite? RankIcon { set => gameOverRewardsPanel.RankIcon = value; }

    public void DisplayRewardsPanel(GenericPostMatchRewards? rewards)
    {
        if (rewards is null) return;
        Show(gameOverRewardsPanel, true, gameOverScreenType == GameOverScreenType.ZombieTag ? 0.85f : 1);
        gameOverRewardsPanel.Count(rewards);
    }

    public void SetProgressIndicatorActive(bool active) => progressIndicator.Active = active;
    public bool ShowsWayOut => gameOverQuitRematchPanel.ActiveInTree;
    public void SetQuitAndRematchGroupActive(bool active) => Show(gameOverQuitRematchPanel, active, 1);

    static void Show(Element part, bool active, float size)
    {
        if (part.Active = active) { part.Scale = default; part.ScaleTo(size, growing, Ease.Back).Real(); }
    }

    public void SetRematchNotificationActive(bool active) => gameOverQuitRematchPanel.SetRematchNotificationActive(active);
    public void SetRematchNotificationText(string text) => gameOverQuitRematchPanel.SetRematchNotificationText(text);
    public void SetRematchButtonSprite(Style face) => gameOverQuitRematchPanel.SetRematchButtonSprite(face);
    public void SetRematchButtonText(bool isRematch) => gameOverQuitRematchPanel.SetRematchButtonText(isRematch);
    public void SetRematchButtonActive(bool active) => gameOverQuitRematchPanel.SetRematchButtonActive(active);
}
