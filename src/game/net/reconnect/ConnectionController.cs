using Velmora.Game.Core;
using Velmora.Game.Match.Bridge;
using Velmora.Game.Match.Controller;
using Velmora.Game.Net.Schema;
using Velmora.Lockstep;
using Velmora.Realtime;
using Velmora.Sim;

namespace Velmora.Game.Net.Reconnect;

/// <summary>
/// Keeps a match going when somebody loses the connection: the local player finds back into it, the others wait for whoever is missing, and a bot
/// replaces whoever has left for good. It lives as long as the map's scene.
/// </summary>
public sealed partial class ConnectionController : MatchCallbacks, IRealtimeCallbacks
{
    static readonly PerApp<object> takenOver = new();

    GameController gameController = null!;
    SnapshotFrameSetup snapshots = null!;
    bool areAllPlayersActive, areAllPlayersDisconnected, isLocalPlayerDisconnected, didRestartQuantumRunner, hasRoomInfoBeenSet, shouldIgnoreDisconnection;

    /// <summary>In this match a bot plays for somebody who has left.</summary>
    public static bool hasBotTakenOver { get => takenOver.Current is not null; private set => takenOver.Current = value ? takenOver : null; }

    MatchInfo Match => gameController.match;
    ConnectionStatusPanel Panel => gameController.matchGUI.connectionStatusPanel;
    FloatingJoystick Joystick => gameController.matchGUI.floatingJoystick;
    static RealtimeClient Client => Online.Client;
    static bool IsOver => GameController.currentGameState == GameState.EndOfGame;

    /// <summary>The match runs on this machine alone, so that nobody else could give it back.</summary>
    static bool IsAlone => GameController.isSinglePlayer || GameController.deterministicGameMode == MatchMode.Local;

    protected override void OnStart()
    {
        gameController = Node.Find<GameController>()!;
        Panel.ReconnectionButtonClicked = OnReconnectionButtonClicked;
        snapshots = SnapshotFrameSetup.Instance!; // from now on this machine answers, too
        ResetFlags();
        RegisterQuantumEvents(true);
        Run(SetRoomInfoRoutine);
        Run(CheckConnectivity);
    }

    protected override void OnDestroy()
    {
        RegisterQuantumEvents(false);
        hasBotTakenOver = false;
    }

    public void ResetFlags()
    {
        areAllPlayersActive = true;
        isReconnecting = isReconnectingAndRejoining = isReconnectionCheckRunning = areAllPlayersDisconnected = isLocalPlayerDisconnected = didRestartQuantumRunner = hasRoomInfoBeenSet = false;
    }

    void RegisterQuantumEvents(bool register)
    {
        Hear<EventPlayerNotConnected>(OnPlayerNotConnected);
        Hear<EventBotHasTakenOver>(OnBotHasTakenOver);
        Hear<EventGameResumedFromCommand>(OnGameResumed);

        void Hear<T>(Action<T> handler) where T : SimEvent<T>, new()
        {
            if (register) SimEvent<T>.OnRaised += handler;
            else SimEvent<T>.OnRaised -= handler;
        }
    }

    async Routine SetRoomInfoRoutine()
    {
        while (!hasRoomInfoBeenSet)
        {
            if (Client is { IsReady: true, Room: { } room })
            {
                (Match.roomName, Match.playerTTL, Match.emptyRoomTTL) = (room.Name, room.PlayerTimeToLive, room.EmptyTimeToLive);
                hasRoomInfoBeenSet = true;
            }
            else await Wait.RealSeconds(0.5f);
        }
    }

    async Routine CheckConnectivity()
    {
        for (; !Level.IsNotRunning() && !IsOver; await Wait.Seconds(1))
        {
            if (!NetworkUtils.IsConnectedToNetwork())
            {
                if (GameController.shouldCheckConnectivity && !shouldIgnoreDisconnection && !IsAlone && !isLocalPlayerDisconnected) LocalPlayerDisconnected();
            }
            else if (Client is { IsReady: true, Room: not null } && !GameController.isSinglePlayer && (PhotonUtils.IsRankedMatch() || !hasBotTakenOver)) CheckIfPlayersAreActive();
            ReplaceQuitters();
        }
    }

    /// <summary>The button of the dialog. Where it does not lead out of the match, the dialog has nothing more to say.</summary>
    public void OnReconnectionButtonClicked()
    {
        Core.Sound.SoundManager.Instance?.PlayButtonClickSound(isBack: false);
        if (NetworkUtils.IsConnectedToNetwork() && Client.IsReady && !Panel.LeadsOut) Panel.Hide(Joystick);
        else gameController.matchGUI.gameOverPanel.ExitButtonClicked();
    }
}
