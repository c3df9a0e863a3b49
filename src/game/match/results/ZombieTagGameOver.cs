namespace Velmora.Game.Match.Results;

/// <summary>After the last round of Zombie Tag: the local player's place.</summary>
public sealed class ZombieTagGameOver : ZombieTagResultDialog
{
    readonly Label rankingText = new("", Theme.Hero.At(160).In(Theme.Gold)) { Align = Align.Centre };

    public override Label Headline => rankingText;

    protected override void Complete(Element dialog) => dialog.Add(rankingText.At(40, 130, 1000, 170));

    public void SetRanking(string text) => rankingText.Text = text;
}
