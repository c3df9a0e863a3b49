using Velmora.Game.Net;
using Velmora.Lockstep;
using Velmora.Sim;

namespace Velmora.Game.Match.Play;

/// <summary>The way to the running match for everybody who shows it. What it gives is good until the end of the call; nobody keeps it.</summary>
public static unsafe partial class QuantumHelpers
{
    /// <summary>
    /// False only when a running match has lost its connection and that was asked. True does not promise a frame to read: a match that has
    /// not begun or has just ended counts as running.
    /// </summary>
    public static bool IsQuantumGameRunning(bool isQuantumRunnerAdded = true, bool checkPhotonConnectivity = false) =>
        !isQuantumRunnerAdded || MatchRunner.Game is null || !checkPhotonConnectivity || Online.Client.IsReady;

    /// <summary>Null when there is no match.</summary>
    public static Frame? GetCurrentFrame() => (Frame?)MatchRunner.Game?.Current;

    public static GameState GetQuantumGameState() => GetCurrentFrame() is { } f ? f.Global->GameData.CurrentGameState : GameState.EndOfGame;
    public static GameMode GetQuantumGameMode() => GetCurrentFrame() is { } f ? f.Global->GameData.GameMode : GameMode.SoloClassic;

    /// <summary>Ask only while a match runs.</summary>
    public static byte GetCurrentRound() => GetCurrentFrame()!.Global->GameData.CurrentRound;

    /// <summary>Null when it has ended.</summary>
    public static PlayerCharacter* GetQuantumPlayerCharacter(EntityRef entityRef) => GetCurrentFrame() is { } f ? f.Get<PlayerCharacter>(entityRef) : null;

    public static bool IsGameMode(GameMode gameMode, params ReadOnlySpan<GameMode> gameModes) => gameModes.Contains(gameMode);
}
