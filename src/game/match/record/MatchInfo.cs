using Velmora.Game.Backend;
using Velmora.Game.Match.Views.Characters;
using Velmora.Game.Net;
using Velmora.Game.Net.Schema;
using Velmora.Realtime;
using Velmora.Sim;

namespace Velmora.Game.Match.Record;

/// <summary>The record of the match being played here: who plays, what was won and what the local player took. It lives as long as the map's scene.</summary>
public sealed partial class MatchInfo : Component, IMatchRecord
{
    public GameMode gameMode { get; set; }
    /// <summary>Scene name; null outside a room.</summary>
    public string? map { get; set; }
    public string? region { get; set; }

    /// <summary>Seconds played.</summary>
    public float matchDuration { get; set; }
    public int localPlayerCollectedGold, localPlayerCollectedGem;
    /// <summary>From 0 on.</summary>
    public int currentRound;
    public Team winningTeam;

    // Of this round; empty between rounds.
    public QuantumPlayer? localQuantumPlayer;
    public QuantumPlayer[] allPlayers = [];
    public List<QuantumPlayer> opponentQuantumPlayers = [], teammateQuantumPlayers = [];

    /// <summary>Who last ate, was caught or was infected. A match that ends now ends by this.</summary>
    public QuantumPlayer? LastActor;

    public RuntimePlayer? localPlayerInfo { get; set; }
    public RuntimePlayer? opponentTeamInfo { get; set; }
    public bool isLocalPlayerPrey;

    // For coming back after a lost connection. Times are in milliseconds.
    public string roomName = "";
    public int playerTTL;

    /// <summary>Whether the animals' views know who they show.</summary>
    public bool hasInitializedPlayers;

    /// <summary>Whether there are animals that have to be told apart.</summary>
    public bool shouldGetPlayerReference;

    public void SetBasicMatchInfo(GameMode gameMode, int targetPoints)
    {
        this.gameMode = gameMode;
        if (Online.Client.Room is { } room && room.Properties.TryGetValue(RoomKeys.MapKey, out var played))
        {
            region = Regions.Names[Online.Client.Region];
            map = played as string; // another player wrote it
        }
        InitializeRoundResultSequence(targetPoints);
    }

    /// <summary>By name; of namesakes the first counts.</summary>
    public bool GetResultForPlayer(RuntimePlayer player) =>
        Array.Find(allPlayers, p => p.playerName == player.PlayerName) is { } view && view.team == (int)winningTeam;

    /// <summary>Forgets the round's animals.</summary>
    public void CleanUp()
    {
        hasInitializedPlayers = shouldGetPlayerReference = false;
        allPlayers = [];
        opponentQuantumPlayers = [];
        localQuantumPlayer = null;
    }
}
