using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Velmora.Sim;

/// <summary>The state of a match that belongs to no entity and outlives its rounds.</summary>
[StructLayout(LayoutKind.Sequential, Pack = 1), Record(89)]
public struct GameData
{
    public GameMode GameMode;
    /// <summary>Written only by <c>GameSystem.ChangeGameState</c>, which tells the views.</summary>
    public GameState CurrentGameState;
    public Fix WaitReconnectTimer;
    /// <summary>Seconds played since the match began.</summary>
    public Fix MatchDuration;
    public Fix TimeNotPresentLimit;
    /// <summary>Rounds decided so far.</summary>
    public byte CurrentRound;
    /// <summary>Points that win the match; rounds in Zombie Tag.</summary>
    public byte TargetPoints;
    public byte ConnectedPlayerCount;
    public bool IsReverseRoleRound;
    public Fix CheckHidingCounter;
    public Fix CheckHidingTimeRatio;
    public Flags10 IsPlayerBot;
    /// <summary>False while the match stands still for a lost player.</summary>
    public bool ShouldRunBots;
    public Fix WaitingTime;
    public bool ExceededWaitingLimit;
    public Flags10 PlayerSceneLoaded;
    public TeamPoints TeamPoints;
    public bool HasInitialized;
    public bool AllPlayersConnected;
    public bool CheckConnectivity;
    public bool IsCustomGame;
    public bool IsRankedMatch;
    public bool IsSinglePlayer;
    public int TargetPlayers;
    public int RealPlayersInRoom;
    public int BotPlayersInRoom;
    public int HeadColliderLayerMask;
    public int TailColliderLayerMask;
    public int ObstacleLayerMask;
    public int PlayerMask;
    public int PlayerAndPickupMask;
    /// <summary>The tick at which a bot last chose each of the map's search points; 0 for never.</summary>
    public SearchPointVisits SearchPointLastVisitedArray;
    public Flags20 PreySpawnPointIsOccupied;
    public Flags20 PredatorSpawnPointIsOccupied;
    public Flags40 GeneralSpawnPointIsOccupied;
    /// <summary>The grass behind each static collider; the index is the collider's id - 1.</summary>
    public GrassReferences StaticGrassReferences;
    /// <summary>The obstacle behind each static collider; the index is the collider's id - 1.</summary>
    public ObstacleReferences StaticObstacleReferences;
    public bool UseSprintSpeedDecay;

    public const int IsPlayerBotSize = 10, PlayerSceneLoadedSize = 10, TeamPointsSize = 2, SearchPointLastVisitedArraySize = 40;
    public const int PreySpawnPointIsOccupiedSize = 20, PredatorSpawnPointIsOccupiedSize = 20, GeneralSpawnPointIsOccupiedSize = 40;
    public const int StaticReferencesSize = 400;
}

[InlineArray(10)] public struct Flags10 { bool first; }
[InlineArray(20)] public struct Flags20 { bool first; }
[InlineArray(40)] public struct Flags40 { bool first; }
[InlineArray(GameData.TeamPointsSize)] public struct TeamPoints { byte first; }
[InlineArray(GameData.SearchPointLastVisitedArraySize)] public struct SearchPointVisits { int first; }
[InlineArray(GameData.StaticReferencesSize)] public struct GrassReferences { EntityRefGrass first; }
[InlineArray(GameData.StaticReferencesSize)] public struct ObstacleReferences { EntityRefInteractableObstacle first; }
