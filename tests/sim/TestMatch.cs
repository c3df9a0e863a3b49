using Velmora.Lockstep;

namespace Velmora.Sim.Tests;

/// <summary>A frame with only the systems under test, on a meadow. Any line in the log fails the test that does not expect it.</summary>
public sealed class TestMatch
{
    readonly Simulation simulation;
    public Frame Frame { get; }
    /// <summary>The inputs of the next tick; payloads go out once.</summary>
    public TickInputs Inputs { get; }
    public Action<string> Log { get; set; } = text => Assert.StartsWith("Tree_NoLeaves", text); // the only line that reports no fault

    public TestMatch(params SystemBase[] systems) : this(new RuntimeConfig(), TestContent.Assets, systems) { }

    public TestMatch(RuntimeConfig config, AssetDatabase assets, params SystemBase[] systems)
    {
        config.Map ??= TestContent.Meadow.Guid;
        var map = assets.FindByGuid<MapAsset>(config.Map)!;
        var physics = new PhysicsWorld(map.StaticMap);
        Layers.Connect(physics);
        simulation = new()
        {
            Schema = Frame.MemoryMap, Systems = systems, Commands = CommandSetup.CreateCommands(), Assets = assets,
            Physics = physics, NavMesh = map.NavMesh, Log = text => Log(text),
        };
        int players = config.TargetPlayers == 0 ? Frame.Seats : config.TargetPlayers;
        Inputs = new(players, Input.Size);
        Frame = new(simulation, config, players);
        simulation.Start(Frame, 60);
    }

    public void Run(int ticks)
    {
        for (int i = 0; i < ticks; i++)
        {
            Inputs.Tick = Frame.Number + 1;
            simulation.Step(Frame, Inputs, verified: true);
            Array.Clear(Inputs.Payloads);
            for (int slot = 0; slot < Inputs.Slots; slot++) Inputs.Flags[slot] &= ~SlotFlags.Command;
        }
    }

    /// <summary>Simulates ahead on a copy, as a machine does that waits for the others' inputs.</summary>
    public void Guess(int ticks, TickInputs inputs, Action press)
    {
        var ahead = new Frame(simulation, Frame.RuntimeConfig, Frame.PlayerCount);
        ahead.CopyFrom(Frame);
        for (int i = 0; i < ticks; i++)
        {
            inputs.Tick = ahead.Number + 1;
            press();
            simulation.Step(ahead, inputs, verified: false);
        }
    }

    /// <summary>Runs up to the tick in which something holds and returns how many ticks that took.</summary>
    public int RunUntil(Func<bool> holds, int atMost = 3000)
    {
        for (int ticks = 0; ; ticks++)
        {
            if (holds()) return ticks;
            Assert.True(ticks < atMost, "it never happened");
            Run(1);
        }
    }

    public void Send(int slot, Command command) =>
        (Inputs.Payloads[slot], Inputs.Flags[slot]) = (simulation.Commands.Encode(command), Inputs.Flags[slot] | SlotFlags.Command);
    public void Send(int slot, RuntimePlayer player) => Inputs.Payloads[slot] = [.. RuntimePlayer.ToByteArray(player), .. BitConverter.GetBytes(100 + slot)];
    public void Send(int slot, Input input)
    {
        var stream = BitStream.Writer(Input.Size);
        Input.Write(stream, input);
        stream.Written.CopyTo(Inputs.Input(slot));
    }

    /// <summary>All events of a type since the match began, oldest first.</summary>
    public IReadOnlyList<T> Raised<T>() where T : SimEvent
    {
        var found = new List<T>();
        for (var e = Frame.RaisedEvents.Head; e != null; e = e.Next) if (e is T wanted) found.Insert(0, wanted);
        return found;
    }
}
