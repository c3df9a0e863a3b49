namespace Velmora.Headless;

/// <summary>How many rounds the hunters win, for every mode and map.</summary>
public static class Balance
{
    static readonly (string Name, GameMode Mode, int Seats)[] modes =
    [
        ("1v1", GameMode.SoloClassic, 2), ("2v2", GameMode.TeamClassic, 4), ("3v3", GameMode.TeamClassic, 6),
        ("4v4", GameMode.TeamClassic, 8), ("Zombie Tag", GameMode.ZombieTag, 6),
    ];

    /// <param name="rounds">At least so many for each mode and map.</param>
    public static void Print(Options options, int rounds, Action<string> log)
    {
        Console.WriteLine($"| {options.Difficulty} | {string.Join(" | ", MapFile.Scenes)} | Animals |");
        Console.WriteLine($"|---|{string.Concat(MapFile.Scenes.Select(_ => "---|"))}---|");
        foreach (var (name, mode, seats) in modes)
        {
            var cells = MapFile.Scenes.AsParallel().AsOrdered()
                .Select(map => Play(options with { Mode = mode, Players = seats, Map = map }, rounds, log)).ToArray();
            var animals = new AnimalWins();
            foreach (var cell in cells) animals.Add(cell.Animals);
            Console.WriteLine($"| {name} | {string.Join(" | ", cells.Select(c => $"{100.0 * c.PredatorWins / c.Rounds:0} %"))} | {animals} |");
        }
    }

    static Statistics Play(Options options, int rounds, Action<string> log)
    {
        var statistics = new Statistics();
        for (int i = 0; statistics.Rounds < rounds; i++) options.Make(i, log).Play(options.Ticks, statistics);
        return statistics;
    }
}
