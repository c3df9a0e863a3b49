using Velmora.Game.Backend;
using Velmora.Game.Content.Furniture;
using Velmora.Game.Menu;

namespace Velmora.Game.Match.Results;

/// <summary>What a match has brought: gold, gems and rank points. What it has not changed is left out.</summary>
public sealed class GameOverRewardsPanel : Element
{
    const float row = 270;
    static readonly Lettering type = Theme.Number.At(62);

    readonly Stack rows = new("Rows", row: true);
    readonly Element goldRewardPanel, gemRewardPanel, rankRewardPanel;
    readonly AnimatedNumberText goldRewardText, gemRewardText, rankText;
    readonly Picture rankIconImage = new("Rank", null);

    public GameOverRewardsPanel() : base("Rewards")
    {
        (goldRewardPanel, goldRewardText) = Row("Gold", AnimatedNumberText.AnimatedNumberType.Gold);
        (gemRewardPanel, gemRewardText) = Row("Gems", AnimatedNumberText.AnimatedNumberType.Gem);
        (rankRewardPanel, rankText) = Row("Rank points", AnimatedNumberText.AnimatedNumberType.Rank);
        rankRewardPanel.Add(rankIconImage.At(24, 26, 92, 92));
        rankRewardPanel.Find<Label>()!.Fill(100, 0, 0, 0);
        Add(new InkPlate(radius: 50, opacity: 0.85f).Fill());
        Add(rows.Centre(0, 146));
    }

    (Element, AnimatedNumberText) Row(string name, AnimatedNumberText.AnimatedNumberType kind)
    {
        var number = new Label("", type) { Align = Align.Centre };
        var text = new AnimatedNumberText(number) { type = kind };
        var panel = new Element(name) { text, number.Fill() }.Sized(row, 146);
        rows.Add(panel);
        return (panel, text);
    }

    public Sprite? RankIcon { set => rankIconImage.Sprite = value; }

    public void Count(GenericPostMatchRewards rewards)
    {
        int points = rewards.rank - rewards.oldRank;
        (goldRewardPanel.Active, gemRewardPanel.Active, rankRewardPanel.Active) = (rewards.goldReward > 0, rewards.gemReward > 0, points != 0);
        rows.Size = rows.Size with { X = row * rows.Children.Count(r => r.Active) };
        gemRewardText.StartAnimation(0, rewards.gemReward, "+ ", " <sprite=0>");
        goldRewardText.StartAnimation(0, rewards.goldReward, "+ ", " <sprite=1>");
        if (points != 0) rankText.StartAnimation(0, Math.Abs(points), points > 0 ? "+ " : "- ");
    }
}
