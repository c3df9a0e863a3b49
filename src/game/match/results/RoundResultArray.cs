namespace Velmora.Game.Match.Results;

/// <summary>The points that a side needs to win, in a row.</summary>
public sealed class RoundResultArray : Stack
{
    const int fewest = 2, most = 4;
    const float size = 94, gap = 14;
    readonly PerRoundResultBox[] perRoundResults;

    public RoundResultArray(Style team) : base("Rounds", row: true, gap: gap)
    {
        Stretch = false;
        perRoundResults = [.. Enumerable.Range(0, most).Select(_ => new PerRoundResultBox(team).Sized(size, size))];
        foreach (var slot in perRoundResults) Add(slot);
    }

    public int Points => perRoundResults.Count(slot => slot.IsFilled);

    public void SetRoundsPossible(int rounds)
    {
        if (rounds is < fewest or > most) return;
        for (int i = 0; i < most; i++) perRoundResults[i].Active = i < rounds;
        Size = new(rounds * (size + gap) - gap, size);
    }

    /// <summary>Fills the next free one.</summary>
    public void Win(bool isPrey) => Array.Find(perRoundResults, slot => !slot.IsFilled)?.SetRoundResult(isPrey);
}
