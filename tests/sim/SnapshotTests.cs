namespace Velmora.Sim.Tests;

public class SnapshotTests(ITestOutputHelper output)
{
    /// <summary>Whoever rejoins takes a running match from another player's machine, which may send anything.</summary>
    [Theory]
    [InlineData(GameMode.TeamClassic, 1)]
    [InlineData(GameMode.ZombieTag, 2)]
    public void A_damaged_snapshot_of_a_match_is_refused_or_playable(GameMode mode, int seed)
    {
        const int seats = 6, people = 3;
        var config = Matches.Config(mode, seats, people);
        config.Map = "OasisRevisedMapAsset";
        var log = new List<string>();
        var simulation = SystemSetup.Prepare(new(seats, 0, false, RuntimeConfig.ToByteArray(config)), log.Add);
        var match = new TestMatch(config, MatchAssets.All, SystemSetup.CreateSystems());
        Matches.Arrive(match);
        match.RunUntil(() => match.State() == GameState.Running);
        match.Run(300);
        var stream = new MemoryStream();
        match.Frame.Write(stream);
        var bytes = stream.ToArray();

        var random = new Random(seed);
        int refused = 0;
        for (int i = 0; i < 1000; i++)
        {
            var damaged = bytes.ToArray();
            for (int n = random.Next(1, 4); n > 0; n--) damaged[random.Next(damaged.Length)] = (byte)random.Next(256);
            var restored = simulation.NewFrame(simulation);
            try { restored.Read(damaged); }
            catch (Exception x) when (x is InvalidDataException or IndexOutOfRangeException) { refused++; continue; }
            restored.SetNumber(match.Frame.Number);
            for (int tick = 0; tick < 30; tick++)
            {
                match.Inputs.Tick = restored.Number + 1;
                simulation.Step(restored, match.Inputs, verified: true);
                restored.RaisedEvents.Clear();
            }
        }
        output.WriteLine($"{refused} of 1000 refused, {log.Count} lines in the log of the others\n{string.Join("\n", log.Distinct().Take(5))}");
        Assert.InRange(refused, 500, 950);
        Assert.True(log.Count < 1000, "too many broken frames were taken");
    }
}
