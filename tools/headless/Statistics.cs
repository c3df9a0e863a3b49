namespace Velmora.Headless;

/// <summary>What came out of a run.</summary>
public sealed unsafe class Statistics
{
    private readonly List<double> roundSeconds = [];
    private readonly List<long> allocated = [];
    private TimeSpan time;
    private ulong sum;

    public int Matches { get; private set; }
    public int Rounds => roundSeconds.Count;
    public int PreyWins { get; private set; }
    public int PredatorWins { get; private set; }
    /// <summary>Matches that were stopped before their end.</summary>
    public int Unfinished { get; private set; }
    public double MedianRoundSeconds => Rounds == 0 ? 0 : Math.Round(roundSeconds.Order().ElementAt(Rounds / 2), 1);
    public int Ticks { get; private set; }
    public long TicksPerSecond => Ticks == 0 ? 0 : (long)(Ticks / time.TotalSeconds);
    /// <summary>What 19 of 20 ticks stay within. The others made the pools of events grow.</summary>
    public long BytesPerTick => Ticks == 0 ? 0 : allocated.Order().ElementAt(Ticks * 19 / 20);
    /// <summary>Of the last frames of all matches. The same run gives the same text everywhere.</summary>
    public string Checksum => $"{sum:x16}";

    public void AddTick(TimeSpan duration, long bytes)
    {
        Ticks++;
        time += duration;
        allocated.Add(bytes);
    }

    /// <summary>Called with the frame in which the round was decided.</summary>
    public void AddRound(Frame frame)
    {
        roundSeconds.Add(frame.Global->RoundData.RoundDuration.ToFloat());
        if (HavePreyWon(frame)) PreyWins++;
        else PredatorWins++;
    }

    private static bool HavePreyWon(Frame frame)
    {
        if (Utils.IsZombieTag(frame)) return !Utils.AreAllZombies(frame);
        foreach (var c in frame.GetAllPlayerCharacters()) if (c->Animation.IsWin) return Utils.IsPrey(c);
        return false;
    }

    public void AddMatch(Frame frame)
    {
        Matches++;
        if (frame.Global->GameData.CurrentGameState != GameState.EndOfGame) Unfinished++;
        sum = unchecked(sum * 31 + frame.Checksum());
    }
}
