namespace Velmora.Headless;

/// <summary>Lets a prey roam at random for a while and then stand or run on, if need be against a wall, until somebody catches it.</summary>
public static unsafe class RandomWalks
{
    const int Longest = 40 * Frame.TicksPerSecond, Patience = 10 * 60 * Frame.TicksPerSecond;

    /// <returns>How many preys were never caught.</returns>
    public static int Print(Options options, Action<string> log)
    {
        var waits = Enumerable.Range(0, options.Walks).AsParallel().AsOrdered()
            .Select(i => Walk(options.Make(i, log), i % Longest)).OfType<(int Ticks, string Where)>().ToArray();
        var never = waits.Where(w => w.Ticks == Patience).ToArray();
        foreach (var (_, where) in never) Console.WriteLine(where);
        int stopped = options.Walks - waits.Length, caught = waits.Length - never.Length;
        Console.WriteLine($"{stopped} did not get to where they were going, {caught} were caught there, {never.Length} never.");
        if (waits.Length == 0) return 0;
        double average = waits.Average(w => w.Ticks) / Frame.TicksPerSecond;
        Console.WriteLine($"It took {average:0} s on average, {waits.Max(w => w.Ticks) / Frame.TicksPerSecond} s at most.");
        return never.Length;
    }

    /// <returns>Null when the round was over before.</returns>
    static (int Ticks, string Where)? Walk(HeadlessMatch match, int ticks)
    {
        while (match.State != GameState.Running) match.Step();
        for (int i = 0; i < ticks && match.State == GameState.Running; i++) match.Step();
        if (match.State != GameState.Running) return null;
        match.DoPeopleGoOn = true;
        int waited = 0;
        while (waited < Patience && match.State == GameState.Running) { match.Step(); waited++; }
        var config = match.Frame.RuntimeConfig;
        foreach (var c in match.Frame.GetAllPlayerCharacters())
            if (Utils.IsPrey(c)) return (waited, $"{config.Map} {c->Transform.Position}, --seed {config.Seed}");
        return null;
    }
}
