using Velmora.Game.Core;
using Velmora.Game.Match.Bridge;
using Velmora.Game.Net.Schema;
using Velmora.Realtime;

namespace Velmora.Game.Net;

/// <summary>
/// Brings the player from the menu into matches with others: connection and region, the search for a room, the wait in it, and the start. It lives
/// as long as the menu, also while a match lies over it; then the match looks after the connection itself.
/// </summary>
public sealed partial class PhotonTasks : Component, IRealtimeCallbacks
{
    static readonly PerApp<Shared> shared = new();
    static Shared Known => shared.Current ??= new();
    sealed class Shared
    {
        public byte Region = Regions.None;
        public bool HasGameStarted, IsGameAgainstBot;
    }

    /// <summary>Where to connect to next; <see cref="Regions.None"/> for anywhere.</summary>
    public static byte lastKnownCloudRegionCode { get => Known.Region; set => Known.Region = value; }

    /// <summary>A match is being started.</summary>
    public static bool hasGameStarted { get => Known.HasGameStarted; set => Known.HasGameStarted = value; }
    public static bool isGameAgainstBot { get => Known.IsGameAgainstBot; set => Known.IsGameAgainstBot = value; }

    /// <summary>Null outside the menu.</summary>
    public static PhotonTasks? Instance => App.Current.Find<PhotonTasks>();

    public IPhotonConnectionListener? _photonConnectionListener { get; set; }
    public IPhotonRoomStateListener? _photonRoomStateListener { get; set; }

    static RealtimeClient Client => Online.Client;

    /// <summary>A match has its own eye on connection and room: two would get in each other's way.</summary>
    static bool IsInMatch => !Level.IsNotRunning();

    protected override void OnActivate() => App.FocusChanged += OnApplicationPause;
    protected override void OnDeactivate() => App.FocusChanged -= OnApplicationPause;

    protected override void OnStart()
    {
        lastKnownCloudRegionCode = PhotonUtils.RetrieveRegionCode();
        StartShouldReconnectRoutine();
    }
}
