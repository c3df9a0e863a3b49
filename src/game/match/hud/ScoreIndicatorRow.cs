using Velmora.Sim;

namespace Velmora.Game.Match.Hud;

/// <summary>A side's won rounds out of those it needs.</summary>
public sealed class ScoreIndicatorRow : Element
{
    public const int Most = 4;
    public const float Width = (Most - 1) * step + mark, Height = mark;
    const float mark = 52, step = 60;

    readonly bool isLocalPlayer;
    readonly ScoreIndicator[] scoreIndicators;
    ScoreIndicator[] activeScoreIndicators = [];

    /// <param name="isLocalPlayer">The local team's row stands on the left. Both rows fill from the outside towards the middle.</param>
    public ScoreIndicatorRow(string name, Style team, bool isLocalPlayer) : base(name)
    {
        this.isLocalPlayer = isLocalPlayer;
        scoreIndicators = [.. Enumerable.Range(1, Most).Select(i => new ScoreIndicator($"Round {i}", team))];
        foreach (var indicator in scoreIndicators) Add(indicator);
    }

    public int size { get; private set; }

    /// <summary>Marks placed so far.</summary>
    public int currentScore { get; private set; }

    public void InitializeSize(int size)
    {
        if (size > scoreIndicators.Length) return;
        this.size = size;
        activeScoreIndicators = scoreIndicators[..size];
        float first = isLocalPlayer ? 0 : Width - mark - (size - 1) * step;
        for (int i = 0; i < scoreIndicators.Length; i++)
        {
            scoreIndicators[i].Active = i < size;
            scoreIndicators[i].Toggle(false, isPrey: false);
            scoreIndicators[i].At(first + i * step, 0, mark, mark);
        }
    }

    public void AddRoundScore(CharacterType scoringRole)
    {
        if (currentScore >= activeScoreIndicators.Length) return;
        var indicator = activeScoreIndicators[isLocalPlayer ? currentScore : size - 1 - currentScore];
        indicator.Toggle(true, scoringRole == CharacterType.Prey);
        indicator.Celebrate();
        currentScore++;
    }
}
