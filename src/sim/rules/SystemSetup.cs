namespace Velmora.Sim;

/// <summary>Puts the simulation of a match together.</summary>
public static class SystemSetup
{
    /// <summary>The steps of a tick, in their order.</summary>
    public static SystemBase[] CreateSystems() =>
    [
        new PhysicsSystem(), new NavAgentSystem(), new GameSystem(), new PlayerCharacterSystem(), new GrassSystem(),
        new JumpSystem(), new InteractableObstacleSystem(), new PickupSystem(), new AnimatorSystem(),
    ];

    /// <summary>The same on every machine: everything follows from the match's terms.</summary>
    /// <param name="terms">Their configuration is a <see cref="RuntimeConfig"/>.</param>
    [OutsideSimulation]
    public static Simulation Prepare(MatchTerms terms, Action<string> log)
    {
        var config = RuntimeConfig.FromByteArray(terms.Configuration);
        if (terms.Sides.Length > 0) config.Seat(terms.Players, terms.Sides);
        var map = MatchAssets.All.FindByGuid<MapAsset>(config.Map) ?? throw new InvalidDataException($"there is no map {config.Map}");
        var physics = new PhysicsWorld(map.StaticMap);
        Layers.Connect(physics);
        return new()
        {
            Schema = Frame.MemoryMap, Systems = CreateSystems(), Commands = CommandSetup.CreateCommands(), Assets = MatchAssets.All,
            Physics = physics, NavMesh = map.NavMesh, Session = new() { Players = terms.Players },
            Configuration = RuntimeConfig.ToByteArray(config), Log = log,
            NewFrame = simulation => new Frame(simulation, config, terms.Players),
        };
    }
}
