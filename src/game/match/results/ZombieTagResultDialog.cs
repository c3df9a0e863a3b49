namespace Velmora.Game.Match.Results;

/// <summary>The standings of Zombie Tag with a headline.</summary>
public abstract class ZombieTagResultDialog : Component
{
    const int players = 6;
    const float top = 870, rowHeight = 84, localHeight = 108;

    readonly ZombieTagScoreboard zombieTagScoreboard = new(players, localHeight, rowHeight);
    public virtual Label Headline => resultText;
    protected readonly Label resultText = new("", Theme.Hero.At(110).In(Theme.Paper)) { Align = Align.Centre };

    public Element Build(string name)
    {
        var dialog = new Element(name) { this, resultText.At(40, 130, 1000, 150), zombieTagScoreboard.Build().At(70, top, 940, 0) }.Fill();
        Complete(dialog);
        return dialog;
    }

    protected abstract void Complete(Element dialog);

    public void SetZombieTagScoreboardPlayers(ZombieTagPlayer[] players)
    {
        Node.Active = true;
        zombieTagScoreboard.playersToDisplay = players.Length;
        zombieTagScoreboard.SetZombieTagPlayers(players, isRoundOver: true);
    }

    public void SetResultText(bool isGameOver, bool isWin, int currentRound) => resultText.Text = isGameOver ? "" : $"END OF ROUND {currentRound}";
}
