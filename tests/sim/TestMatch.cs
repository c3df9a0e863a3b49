using Velmora.Lockstep;

namespace Velmora.Sim.Tests;

/// <summary>A frame with only the systems under test, on an empty map. Any line in the log fails the test that does not expect it.</summary>
public sealed class TestMatch
{
    private readonly Simulation simulation;
    public Frame Frame { get; }
    /// <summary>The inputs of the next tick; payloads go out once.</summary>
    public TickInputs Inputs { get; } = new(Frame.Seats, Input.Size);
    public Action<string> Log { get; set; } = text => Assert.Fail(text);

    public TestMatch(params SystemBase[] systems) : this(new RuntimeConfig(), systems) { }

    public TestMatch(RuntimeConfig config, params SystemBase[] systems)
    {
        var physics = new PhysicsWorld(new StaticMap.Builder().Build(default));
        physics.LetMeet(0, 0);
        simulation = new()
        {
            Schema = Frame.MemoryMap, Systems = systems, Commands = CommandSetup.CreateCommands(),
            Physics = physics, Log = text => Log(text),
        };
        Frame = new(simulation, config, Inputs.Slots);
        simulation.Start(Frame, 60);
    }

    public void Run(int ticks)
    {
        for (int i = 0; i < ticks; i++)
        {
            Inputs.Tick = Frame.Number + 1;
            simulation.Step(Frame, Inputs, verified: true);
            Array.Clear(Inputs.Payloads);
        }
    }
}
