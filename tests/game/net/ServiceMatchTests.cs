using Velmora.Game.Net.Schema;
using Velmora.Lockstep;
using Velmora.Sim;

namespace Velmora.Game.Tests.Net;

public class ServiceMatchTests
{
    sealed class Person : IMatchHost
    {
        public Runner Runner { get; }
        public Dictionary<int, ulong> Sums { get; } = [];
        public int Inputs { get; private set; }
        public int Replaced { get; private set; }

        public Person(IMatchChannel channel, RuntimeConfig config)
        {
            Runner = new(this);
            Runner.Started += match => match.Confirmed += tick =>
            {
                Sums[tick.Tick] = match.Verified.Checksum();
                Inputs++;
                if ((tick.Flags[match.LocalSlots[0]] & SlotFlags.ReplacedByServer) != 0) Replaced++;
            };
            Runner.Start(new()
            {
                Prepare = terms => SystemSetup.Prepare(terms, Log), InputSize = Input.Size, Mode = MatchMode.Network, Channel = channel,
                Session = new() { Players = config.TargetPlayers }, Configuration = RuntimeConfig.ToByteArray(config),
            });
        }

        public SlotFlags PollInput(int slot, int tick, Span<byte> input) => SlotFlags.Repeatable;
        public void Log(string text) { }
    }

    /// <summary>The game's own match over the service: its inputs have the size that the relay takes, and the first player's settings hold
    /// for both.</summary>
    [Fact]
    public void Two_games_play_one_match()
    {
        var company = new Company();
        var all = company.Meet(new() { MaxPlayers = 2 }, "Ann", "Bob");
        foreach (var p in all) p.Do(() => PhotonUtils.SetPlayerReadyToStart(true));
        Person[] people = [.. all.Select((p, i) => new Person(p.Client.MatchChannel, new()
        {
            Map = "OasisRevisedMapAsset",
            GameMode = GameMode.SoloClassic,
            TargetPlayers = 2,
            RealPlayersInRoom = 2,
            ScoreLimit = 2,
            RoundTimeLimit = 60,
            Seed = i,
        }))];
        for (int frame = 0; frame < 600; frame++)
        {
            company.Frames(1);
            foreach (var p in people) p.Runner.Update(TimeSpan.FromSeconds(1 / 60.0));
        }
        Assert.All(people, p => Assert.InRange(p.Inputs, 280, 300));
        Assert.All(people, p => Assert.InRange(p.Replaced, 0, 15));
        Assert.All(people[0].Sums, s => Assert.Equal(s.Value, people[1].Sums.GetValueOrDefault(s.Key, s.Value)));
    }
}
