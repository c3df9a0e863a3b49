using Velmora.Lockstep;

namespace Velmora.Sim.Tests;

/// <summary>A frame with only the systems under test, on an empty map. Any line in the log fails the test.</summary>
public sealed class TestMatch
{
    private readonly Simulation simulation;
    public Frame Frame { get; }
    public TickInputs Inputs { get; } = new(10, Input.Size);

    public TestMatch(params SystemBase[] systems) : this(new RuntimeConfig(), systems) { }

    public TestMatch(RuntimeConfig config, params SystemBase[] systems)
    {
        simulation = new()
        {
            Schema = Frame.MemoryMap, Systems = systems, Commands = CommandSetup.CreateCommands(),
            Physics = new(new StaticMap.Builder().Build(default)), Log = text => Assert.Fail(text),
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
        }
    }
}
