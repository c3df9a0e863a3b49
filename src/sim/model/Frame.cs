namespace Velmora.Sim;

/// <summary>The whole match at one tick.</summary>
public sealed unsafe partial class Frame : FrameBase
{
    public static readonly FrameSchema MemoryMap = new FrameSchema.Builder<Globals>()
        .Table<Grass>(Grass.MAX_COUNT)
        .Table<InteractableObstacle>(InteractableObstacle.MAX_COUNT)
        .Table<JumpTrigger>(JumpTrigger.MAX_COUNT)
        .Table<JumpTarget>(JumpTarget.MAX_COUNT)
        .Table<Pickup>(Pickup.MAX_COUNT)
        .Table<PlayerCharacter>(PlayerCharacter.MAX_COUNT)
        .Table<TailCollider>(TailCollider.MAX_COUNT)
        .Table<HeadCollider>(HeadCollider.MAX_COUNT)
        .Build();

    public const int TicksPerSecond = 30;
    /// <summary>Player slots that a frame has room for.</summary>
    public const int Seats = 10;

    /// <param name="playerCount">Seats taken in this match, bots included.</param>
    public Frame(Simulation simulation, RuntimeConfig runtimeConfig, int playerCount) : base(simulation)
    {
        ArgumentOutOfRangeException.ThrowIfGreaterThan(playerCount, Seats);
        RuntimeConfig = runtimeConfig;
        PlayerCount = playerCount;
        Bots = [.. runtimeConfig.BotPlayerInfo.Select(RuntimePlayer.FromBotPlayerInfo)];
        Events = new(this);
        Signals = new(this, simulation.Systems);
        Global->Map = new(simulation.Assets.FindByGuid<Asset>(runtimeConfig.Map)?.Id ?? 0);
        Global->RngSession = Rng.FromSeed(runtimeConfig.Seed);
        Global->DeltaTime = Fix.One / TicksPerSecond;
    }

    public RuntimeConfig RuntimeConfig { get; }
    public int PlayerCount { get; }
    /// <summary>The bots that fill the seats behind the people's.</summary>
    public IReadOnlyList<RuntimePlayer> Bots { get; }
    public FrameEvents Events { get; }
    public FrameSignals Signals { get; }
    public Globals* Global => (Globals*)GlobalsStart;

    public override ref Rng Rng => ref Global->RngSession;
    public override Fix DeltaTime => Global->DeltaTime;
    public override ref BitSet256 Systems => ref Global->Systems;
    public bool IsEnabled(ISignal system) => Systems.IsSet(system.RuntimeIndex);

    public bool IsNavMeshRegionActive(ulong mask) => mask == 0 || (mask & Global->NavMeshRegions) == 0;
    public ulong GetNavMeshRegionMask() => Global->NavMeshRegions;

    protected override EntityRef OwnerOfStatic(int colliderId)
    {
        int index = colliderId - 1;
        if (index >= GameData.StaticReferencesSize) return default;
        EntityRef grass = Global->GameData.StaticGrassReferences[index], obstacle = Global->GameData.StaticObstacleReferences[index];
        return Get(grass) != null ? grass : Get(obstacle) != null ? obstacle : default;
    }
}
