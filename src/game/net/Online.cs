using Velmora.Game.Core;
using Velmora.Realtime;

namespace Velmora.Game.Net;

/// <summary>The game's one connection to the realtime service. Every report of the client comes at the start of a frame or at its end,
/// so that what a frame has written leaves with it.</summary>
public sealed class Online : SingletonComponent<Online>
{
    readonly RealtimeClient client;

    public Online() : this(new SocketNetwork(), Regions) { }
    public Online(INetwork network, IReadOnlyList<RegionServer> regions, bool ownThreads = true) => client = new(network, regions, ownThreads);

    /// <summary>The region list that lies beside the program.</summary>
    /// <exception cref="InvalidDataException">The list is damaged; the text says where.</exception>
    public static IReadOnlyList<RegionServer> Regions => Velmora.Realtime.Regions.Load(Path.Combine(AppContext.BaseDirectory, "regions.json"));

    public static RealtimeClient Client => Instance?.client ?? throw new InvalidOperationException("the game is closing and was never online");

    public override int Order => int.MinValue;
    protected override void OnUpdate() => client.Update();
    protected override void OnLateUpdate() => client.Update();
    protected override void OnDestroy() => client.Dispose();
}
