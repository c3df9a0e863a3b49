// Written by generate.cs from match.schema. Change the schema, not this file.
#pragma warning disable CS0649 // silent events are never written
using System.Runtime.InteropServices;
using Velmora.Lockstep;

namespace Velmora.Sim;

public sealed class EventRoundStart : SimEvent<EventRoundStart>
{
    public override int Id => 0;
    public override bool Synced => true;
    public override int GetHashCode() => unchecked(37);
}

public sealed class EventPlayerDataSet : SimEvent<EventPlayerDataSet>
{
    public override int Id => 1;
    public override bool Synced => true;
    internal PlayerSlot _playerRef;
    public PlayerSlot playerRef => _playerRef;
    public override int GetHashCode() => unchecked((41) * 31 + _playerRef.GetHashCode());
}

public sealed class EventRoundEnd : SimEvent<EventRoundEnd>
{
    public override int Id => 2;
    public override bool Synced => true;
    internal Team _WinningTeam;
    public Team WinningTeam => _WinningTeam;
    public override int GetHashCode() => unchecked((43) * 31 + (int)_WinningTeam);
}

public sealed class EventWaitForRoundEnd : SimEvent<EventWaitForRoundEnd>
{
    public override int Id => 3;
    public override bool Synced => true;
    internal Team _winningTeam;
    public Team winningTeam => _winningTeam;
    public override int GetHashCode() => unchecked((47) * 31 + (int)_winningTeam);
}

public sealed class EventStartNextRound : SimEvent<EventStartNextRound>
{
    public override int Id => 4;
    public override bool Synced => true;
    internal byte _currentRound;
    public byte currentRound => _currentRound;
    public override int GetHashCode() => unchecked((53) * 31 + _currentRound);
}

public sealed class EventGameStart : SimEvent<EventGameStart>
{
    public override int Id => 5;
    public override bool Synced => true;
    internal AssetRef _GameParams;
    public AssetRef GameParams => _GameParams;
    public override int GetHashCode() => unchecked((59) * 31 + _GameParams.GetHashCode());
}

public sealed class EventDisplayRoundEndUI : SimEvent<EventDisplayRoundEndUI>
{
    public override int Id => 6;
    public override bool Synced => true;
    public override int GetHashCode() => unchecked(61);
}

public sealed class EventGameEnd : SimEvent<EventGameEnd>
{
    public override int Id => 7;
    public override bool Synced => true;
    internal byte _CurrentRound;
    public byte CurrentRound => _CurrentRound;
    internal Team _WinningTeam;
    public Team WinningTeam => _WinningTeam;
    internal byte _team0Score;
    public byte team0Score => _team0Score;
    internal byte _team1Score;
    public byte team1Score => _team1Score;
    internal CharacterType _roleOfScorer;
    public CharacterType roleOfScorer => _roleOfScorer;
    internal Fix _MatchDuration;
    public Fix MatchDuration => _MatchDuration;
    public override int GetHashCode() => unchecked(((((((67) * 31 + _CurrentRound) * 31 + (int)_WinningTeam) * 31 + _team0Score) * 31 + _team1Score) * 31 + (int)_roleOfScorer) * 31 + _MatchDuration.GetHashCode());
}

public sealed class EventZombieTagGameEnd : SimEvent<EventZombieTagGameEnd>
{
    public override int Id => 8;
    public override bool Synced => true;
    internal byte _CurrentRound;
    public byte CurrentRound => _CurrentRound;
    internal Team _WinningTeam;
    public Team WinningTeam => _WinningTeam;
    public override int GetHashCode() => unchecked(((71) * 31 + _CurrentRound) * 31 + (int)_WinningTeam);
}

public sealed class EventRoundTimesUp : SimEvent<EventRoundTimesUp>
{
    public override int Id => 9;
    public override bool Synced => true;
    internal Team _scoringTeam;
    public Team scoringTeam => _scoringTeam;
    internal byte _currentRound;
    public byte currentRound => _currentRound;
    internal bool _isGameOver;
    public bool isGameOver => _isGameOver;
    public override int GetHashCode() => unchecked((((73) * 31 + (int)_scoringTeam) * 31 + _currentRound) * 31 + (_isGameOver ? 1 : 0));
}

public sealed class EventPreyScore : SimEvent<EventPreyScore>
{
    public override int Id => 10;
    public override bool Synced => true;
    internal Team _scoringTeam;
    public Team scoringTeam => _scoringTeam;
    internal byte _currentRound;
    public byte currentRound => _currentRound;
    internal bool _isGameOver;
    public bool isGameOver => _isGameOver;
    internal bool _isBot;
    public bool isBot => _isBot;
    public override int GetHashCode() => unchecked(((((79) * 31 + (int)_scoringTeam) * 31 + _currentRound) * 31 + (_isGameOver ? 1 : 0)) * 31 + (_isBot ? 1 : 0));
}

public sealed class EventPreyTeamReachedFoodTarget : SimEvent<EventPreyTeamReachedFoodTarget>
{
    public override int Id => 11;
    public override bool Synced => true;
    internal Team _PreyTeam;
    public Team PreyTeam => _PreyTeam;
    internal byte _CurrentRound;
    public byte CurrentRound => _CurrentRound;
    internal byte _PreyTeamPoints;
    public byte PreyTeamPoints => _PreyTeamPoints;
    internal Fix _NextFoodTarget;
    public Fix NextFoodTarget => _NextFoodTarget;
    internal bool _isGameOver;
    public bool isGameOver => _isGameOver;
    public override int GetHashCode() => unchecked((((((83) * 31 + (int)_PreyTeam) * 31 + _CurrentRound) * 31 + _PreyTeamPoints) * 31 + _NextFoodTarget.GetHashCode()) * 31 + (_isGameOver ? 1 : 0));
}

public sealed class EventPredatorScore : SimEvent<EventPredatorScore>
{
    public override int Id => 12;
    public override bool Synced => true;
    internal Team _scoringTeam;
    public Team scoringTeam => _scoringTeam;
    internal byte _currentRound;
    public byte currentRound => _currentRound;
    internal bool _isGameOver;
    public bool isGameOver => _isGameOver;
    internal bool _isBot;
    public bool isBot => _isBot;
    public override int GetHashCode() => unchecked(((((89) * 31 + (int)_scoringTeam) * 31 + _currentRound) * 31 + (_isGameOver ? 1 : 0)) * 31 + (_isBot ? 1 : 0));
}

public sealed class EventUpdateScoreboard : SimEvent<EventUpdateScoreboard>
{
    public override int Id => 13;
    public override bool Synced => true;
    internal Team _scoringTeam;
    public Team scoringTeam => _scoringTeam;
    internal byte _currentRound;
    public byte currentRound => _currentRound;
    internal CharacterType _scoringTeamRole;
    public CharacterType scoringTeamRole => _scoringTeamRole;
    public override int GetHashCode() => unchecked((((97) * 31 + (int)_scoringTeam) * 31 + _currentRound) * 31 + (int)_scoringTeamRole);
}

public sealed class EventExceededWaitLimit : SimEvent<EventExceededWaitLimit>
{
    public override int Id => 14;
    public override bool Synced => false;
    public override int GetHashCode() => unchecked(101);
}

public sealed class EventMapDataError : SimEvent<EventMapDataError>
{
    public override int Id => 15;
    public override bool Synced => false;
    internal MapError _MapError;
    public MapError MapError => _MapError;
    public override int GetHashCode() => unchecked((103) * 31 + (int)_MapError);
}

public sealed class EventPlayerNotConnected : SimEvent<EventPlayerNotConnected>
{
    public override int Id => 16;
    public override bool Synced => false;
    internal byte _DisconnectedPlayerRef;
    public byte DisconnectedPlayerRef => _DisconnectedPlayerRef;
    internal byte _DisconnectedPlayerActorID;
    public byte DisconnectedPlayerActorID => _DisconnectedPlayerActorID;
    public override int GetHashCode() => unchecked(((107) * 31 + _DisconnectedPlayerRef) * 31 + _DisconnectedPlayerActorID);
}

public sealed class EventPlayerReconnected : SimEvent<EventPlayerReconnected>
{
    public override int Id => 17;
    public override bool Synced => false;
    internal short _RestartCount;
    public short RestartCount => _RestartCount;
    public override int GetHashCode() => unchecked((109) * 31 + (ushort)_RestartCount * 0x10001);
}

public sealed class EventStartCountdown : SimEvent<EventStartCountdown>
{
    public override int Id => 18;
    public override bool Synced => false;
    public override int GetHashCode() => unchecked(113);
}

public sealed class EventStopCountdown : SimEvent<EventStopCountdown>
{
    public override int Id => 19;
    public override bool Synced => false;
    public override int GetHashCode() => unchecked(127);
}

public sealed class EventRoundCleanUp : SimEvent<EventRoundCleanUp>
{
    public override int Id => 20;
    public override bool Synced => false;
    public override int GetHashCode() => unchecked(131);
}

public sealed class EventChangeGameState : SimEvent<EventChangeGameState>
{
    public override int Id => 21;
    public override bool Synced => false;
    internal GameState _NewGameState;
    public GameState NewGameState => _NewGameState;
    public override int GetHashCode() => unchecked((137) * 31 + (int)_NewGameState);
}

public sealed class EventGameInitialized : SimEvent<EventGameInitialized>
{
    public override int Id => 22;
    public override bool Synced => false;
    public override int GetHashCode() => unchecked(139);
}

public sealed class EventGameResumedFromCommand : SimEvent<EventGameResumedFromCommand>
{
    public override int Id => 23;
    public override bool Synced => false;
    public override int GetHashCode() => unchecked(149);
}

public sealed class EventBotHasTakenOver : SimEvent<EventBotHasTakenOver>
{
    public override int Id => 24;
    public override bool Synced => false;
    internal bool _ShouldForceStart;
    public bool ShouldForceStart => _ShouldForceStart;
    public override int GetHashCode() => unchecked((151) * 31 + (_ShouldForceStart ? 1 : 0));
}

public sealed class EventDisplayEmote : SimEvent<EventDisplayEmote>
{
    public override int Id => 26;
    public override bool Synced => false;
    internal byte _senderId;
    public byte senderId => _senderId;
    internal Emote _emoteId;
    public Emote emoteId => _emoteId;
    internal AnimalType _animalType;
    public AnimalType animalType => _animalType;
    internal bool _isOpponentVisible;
    public bool isOpponentVisible => _isOpponentVisible;
    internal Fix _Delay;
    public Fix Delay => _Delay;
    public override int GetHashCode() => unchecked((((((163) * 31 + _senderId) * 31 + (int)_emoteId) * 31 + (int)_animalType) * 31 + (_isOpponentVisible ? 1 : 0)) * 31 + _Delay.GetHashCode());
}

public sealed class EventGrassEaten : SimEvent<EventGrassEaten>
{
    public override int Id => 27;
    public override bool Synced => true;
    internal Fix _GrassFoodLeft;
    public Fix GrassFoodLeft => _GrassFoodLeft;
    internal EntityRef _GrassEaten;
    public EntityRef GrassEaten => _GrassEaten;
    public override int GetHashCode() => unchecked(((167) * 31 + _GrassFoodLeft.GetHashCode()) * 31 + _GrassEaten.GetHashCode());
}

public sealed class EventGrassDepleted : SimEvent<EventGrassDepleted>
{
    public override int Id => 28;
    public override bool Synced => true;
    internal EntityRef _DepletedGrassEntityRef;
    public EntityRef DepletedGrassEntityRef => _DepletedGrassEntityRef;
    internal GrassType _GrassType;
    public GrassType GrassType => _GrassType;
    internal Fix2 _Position;
    public Fix2 Position => _Position;
    public override int GetHashCode() => unchecked((((173) * 31 + _DepletedGrassEntityRef.GetHashCode()) * 31 + (int)_GrassType) * 31 + _Position.GetHashCode());
}

public sealed class EventGrass_OnDestroyed : SimEvent<EventGrass_OnDestroyed>
{
    public override int Id => 30;
    public override bool Synced => true;
    internal byte _DestroyedGrassIndex;
    public byte DestroyedGrassIndex => _DestroyedGrassIndex;
    public override int GetHashCode() => unchecked((181) * 31 + _DestroyedGrassIndex);
}

public sealed class EventPreyFeeding : SimEvent<EventPreyFeeding>
{
    public override int Id => 31;
    public override bool Synced => false;
    internal EntityRef _PreyEntityRef;
    public EntityRef PreyEntityRef => _PreyEntityRef;
    internal Fix _PreyFoodEaten;
    public Fix PreyFoodEaten => _PreyFoodEaten;
    internal GrassType _GrassType;
    public GrassType GrassType => _GrassType;
    public override int GetHashCode() => unchecked((((191) * 31 + _PreyEntityRef.GetHashCode()) * 31 + _PreyFoodEaten.GetHashCode()) * 31 + (int)_GrassType);
}

public sealed class EventGrassCollidedWithHead : SimEvent<EventGrassCollidedWithHead>
{
    public override int Id => 32;
    public override bool Synced => false;
    internal EntityRef _GrassCollided;
    public EntityRef GrassCollided => _GrassCollided;
    internal EntityRef _PlayerWhoCollided;
    public EntityRef PlayerWhoCollided => _PlayerWhoCollided;
    internal bool _IsPrey;
    public bool IsPrey => _IsPrey;
    internal bool _IsPreyIdle;
    public bool IsPreyIdle => _IsPreyIdle;
    internal bool _IsCollided;
    public bool IsCollided => _IsCollided;
    public override int GetHashCode() => unchecked((((((193) * 31 + _GrassCollided.GetHashCode()) * 31 + _PlayerWhoCollided.GetHashCode()) * 31 + (_IsPrey ? 1 : 0)) * 31 + (_IsPreyIdle ? 1 : 0)) * 31 + (_IsCollided ? 1 : 0));
}

public sealed class EventMoveGrassOnce : SimEvent<EventMoveGrassOnce>
{
    public override int Id => 33;
    public override bool Synced => false;
    internal EntityRef _GrassCollided;
    public EntityRef GrassCollided => _GrassCollided;
    public override int GetHashCode() => unchecked((197) * 31 + _GrassCollided.GetHashCode());
}

public sealed class EventAllGrassCreated : SimEvent<EventAllGrassCreated>
{
    public override int Id => 34;
    public override bool Synced => false;
    public override int GetHashCode() => unchecked(199);
}

public sealed class EventGrassTransparencyChanged : SimEvent<EventGrassTransparencyChanged>
{
    public override int Id => 35;
    public override bool Synced => false;
    internal PlayerSlot _PlayerCollided;
    public PlayerSlot PlayerCollided => _PlayerCollided;
    internal EntityRef _GrassChanged;
    public EntityRef GrassChanged => _GrassChanged;
    internal bool _IsTransparent;
    public bool IsTransparent => _IsTransparent;
    internal bool _IsRoundEnd;
    public bool IsRoundEnd => _IsRoundEnd;
    public override int GetHashCode() => unchecked(((((211) * 31 + _PlayerCollided.GetHashCode()) * 31 + _GrassChanged.GetHashCode()) * 31 + (_IsTransparent ? 1 : 0)) * 31 + (_IsRoundEnd ? 1 : 0));
}

public sealed class EventObstacleSetPrefabScale : SimEvent<EventObstacleSetPrefabScale>
{
    public override int Id => 36;
    public override bool Synced => false;
    internal EntityRef _ObstacleEntityRef;
    public EntityRef ObstacleEntityRef => _ObstacleEntityRef;
    internal Fix3 _PrefabScale;
    public Fix3 PrefabScale => _PrefabScale;
    public override int GetHashCode() => unchecked(((223) * 31 + _ObstacleEntityRef.GetHashCode()) * 31 + _PrefabScale.GetHashCode());
}

public sealed class EventCharacter_Jumped : SimEvent<EventCharacter_Jumped>
{
    public override int Id => 37;
    public override bool Synced => false;
    internal EntityRef _Player;
    public EntityRef Player => _Player;
    public override int GetHashCode() => unchecked((227) * 31 + _Player.GetHashCode());
}

public sealed class EventCharacter_Landed : SimEvent<EventCharacter_Landed>
{
    public override int Id => 38;
    public override bool Synced => false;
    internal EntityRef _Player;
    public EntityRef Player => _Player;
    public override int GetHashCode() => unchecked((229) * 31 + _Player.GetHashCode());
}

public sealed class EventDrawJumpDebugCircle : SimEvent<EventDrawJumpDebugCircle>
{
    public override int Id => 39;
    public override bool Synced => false;
    internal Fix2 _Position;
    public Fix2 Position => _Position;
    internal Fix _Radius;
    public Fix Radius => _Radius;
    internal bool _IsHittingJumpTarget;
    public bool IsHittingJumpTarget => _IsHittingJumpTarget;
    internal EntityRef _Player;
    public EntityRef Player => _Player;
    public override int GetHashCode() => unchecked(((((233) * 31 + _Position.GetHashCode()) * 31 + _Radius.GetHashCode()) * 31 + (_IsHittingJumpTarget ? 1 : 0)) * 31 + _Player.GetHashCode());
}

public sealed class EventPickupCreated : SimEvent<EventPickupCreated>
{
    public override int Id => 40;
    public override bool Synced => false;
    internal EntityRef _PickupEntityRef;
    public EntityRef PickupEntityRef => _PickupEntityRef;
    public override int GetHashCode() => unchecked((239) * 31 + _PickupEntityRef.GetHashCode());
}

public sealed class EventPickupExitAnimation : SimEvent<EventPickupExitAnimation>
{
    public override int Id => 41;
    public override bool Synced => false;
    internal EntityRef _PickupEntityRef;
    public EntityRef PickupEntityRef => _PickupEntityRef;
    public override int GetHashCode() => unchecked((241) * 31 + _PickupEntityRef.GetHashCode());
}

public sealed class EventBoostToggle : SimEvent<EventBoostToggle>
{
    public override int Id => 42;
    public override bool Synced => false;
    internal EntityRef _PlayerEntityRef;
    public EntityRef PlayerEntityRef => _PlayerEntityRef;
    internal EntityRef _PickupEntityRef;
    public EntityRef PickupEntityRef => _PickupEntityRef;
    internal PickupType _PickupType;
    public PickupType PickupType => _PickupType;
    internal bool _EnableBoost;
    public bool EnableBoost => _EnableBoost;
    internal bool _DisplayMessage;
    public bool DisplayMessage => _DisplayMessage;
    public override int GetHashCode() => unchecked((((((251) * 31 + _PlayerEntityRef.GetHashCode()) * 31 + _PickupEntityRef.GetHashCode()) * 31 + (int)_PickupType) * 31 + (_EnableBoost ? 1 : 0)) * 31 + (_DisplayMessage ? 1 : 0));
}

public sealed class EventCurrencyPickedUp : SimEvent<EventCurrencyPickedUp>
{
    public override int Id => 43;
    public override bool Synced => false;
    internal EntityRef _PlayerEntityRef;
    public EntityRef PlayerEntityRef => _PlayerEntityRef;
    internal EntityRef _PickupEntityRef;
    public EntityRef PickupEntityRef => _PickupEntityRef;
    internal PickupType _PickupType;
    public PickupType PickupType => _PickupType;
    internal Fix _CurrencyValue;
    public Fix CurrencyValue => _CurrencyValue;
    public override int GetHashCode() => unchecked(((((257) * 31 + _PlayerEntityRef.GetHashCode()) * 31 + _PickupEntityRef.GetHashCode()) * 31 + (int)_PickupType) * 31 + _CurrencyValue.GetHashCode());
}

public sealed class EventPlayFootstepSound : SimEvent<EventPlayFootstepSound>
{
    public override int Id => 44;
    public override bool Synced => true;
    internal byte _FootstepIndex;
    public byte FootstepIndex => _FootstepIndex;
    internal EntityRef _PlayerEntityRef;
    public EntityRef PlayerEntityRef => _PlayerEntityRef;
    public override int GetHashCode() => unchecked(((263) * 31 + _FootstepIndex) * 31 + _PlayerEntityRef.GetHashCode());
}

public sealed class EventCharacterCleanUp : SimEvent<EventCharacterCleanUp>
{
    public override int Id => 45;
    public override bool Synced => false;
    public override int GetHashCode() => unchecked(269);
}

public sealed class EventPlayerSetEating : SimEvent<EventPlayerSetEating>
{
    public override int Id => 46;
    public override bool Synced => false;
    internal bool _isEating;
    public bool isEating => _isEating;
    public override int GetHashCode() => unchecked((271) * 31 + (_isEating ? 1 : 0));
}

public sealed class EventCharacter_OnDestroyed : SimEvent<EventCharacter_OnDestroyed>
{
    public override int Id => 47;
    public override bool Synced => true;
    internal EntityRef _PlayerEntityRef;
    public EntityRef PlayerEntityRef => _PlayerEntityRef;
    public override int GetHashCode() => unchecked((277) * 31 + _PlayerEntityRef.GetHashCode());
}

public sealed class EventCharacter_OnCreated : SimEvent<EventCharacter_OnCreated>
{
    public override int Id => 48;
    public override bool Synced => true;
    internal EntityRef _PlayerEntityRef;
    public EntityRef PlayerEntityRef => _PlayerEntityRef;
    public override int GetHashCode() => unchecked((281) * 31 + _PlayerEntityRef.GetHashCode());
}

public sealed class EventPlayerTurnToZombie : SimEvent<EventPlayerTurnToZombie>
{
    public override int Id => 49;
    public override bool Synced => true;
    internal EntityRef _PlayerEntityRef;
    public EntityRef PlayerEntityRef => _PlayerEntityRef;
    internal Team _ZombiePlayerTeam;
    public Team ZombiePlayerTeam => _ZombiePlayerTeam;
    internal byte _TurnedOrder;
    public byte TurnedOrder => _TurnedOrder;
    public override int GetHashCode() => unchecked((((283) * 31 + _PlayerEntityRef.GetHashCode()) * 31 + (int)_ZombiePlayerTeam) * 31 + _TurnedOrder);
}

public sealed class EventPlayerGotInfected : SimEvent<EventPlayerGotInfected>
{
    public override int Id => 50;
    public override bool Synced => true;
    internal EntityRef _ZombieEntityRef;
    public EntityRef ZombieEntityRef => _ZombieEntityRef;
    internal EntityRef _PlayerEntityRef;
    public EntityRef PlayerEntityRef => _PlayerEntityRef;
    internal Team _ZombiePlayerTeam;
    public Team ZombiePlayerTeam => _ZombiePlayerTeam;
    public override int GetHashCode() => unchecked((((293) * 31 + _ZombieEntityRef.GetHashCode()) * 31 + _PlayerEntityRef.GetHashCode()) * 31 + (int)_ZombiePlayerTeam);
}

public sealed class EventPlayerGotCured : SimEvent<EventPlayerGotCured>
{
    public override int Id => 51;
    public override bool Synced => true;
    internal EntityRef _PlayerEntityRef;
    public EntityRef PlayerEntityRef => _PlayerEntityRef;
    public override int GetHashCode() => unchecked((307) * 31 + _PlayerEntityRef.GetHashCode());
}

public sealed class EventZombieTagScoreChanged : SimEvent<EventZombieTagScoreChanged>
{
    public override int Id => 52;
    public override bool Synced => true;
    internal EntityRef _PlayerEntityRef;
    public EntityRef PlayerEntityRef => _PlayerEntityRef;
    internal int _ScoreChange;
    public int ScoreChange => _ScoreChange;
    internal int _TotalScore;
    public int TotalScore => _TotalScore;
    internal ScoreType _Type;
    public ScoreType Type => _Type;
    public override int GetHashCode() => unchecked(((((311) * 31 + _PlayerEntityRef.GetHashCode()) * 31 + _ScoreChange) * 31 + _TotalScore) * 31 + (int)_Type);
}

public sealed class EventAllCharactersCreated : SimEvent<EventAllCharactersCreated>
{
    public override int Id => 53;
    public override bool Synced => false;
    public override int GetHashCode() => unchecked(313);
}

public sealed class EventDisplayTaptoEat : SimEvent<EventDisplayTaptoEat>
{
    public override int Id => 54;
    public override bool Synced => false;
    internal bool _Eat;
    public bool Eat => _Eat;
    internal PlayerSlot _PlayerId;
    public PlayerSlot PlayerId => _PlayerId;
    public override int GetHashCode() => unchecked(((317) * 31 + (_Eat ? 1 : 0)) * 31 + _PlayerId.GetHashCode());
}

public sealed class EventQuickTurn : SimEvent<EventQuickTurn>
{
    public override int Id => 55;
    public override bool Synced => false;
    internal EntityRef _Player;
    public EntityRef Player => _Player;
    internal Fix _turnRate;
    public Fix turnRate => _turnRate;
    public override int GetHashCode() => unchecked(((331) * 31 + _Player.GetHashCode()) * 31 + _turnRate.GetHashCode());
}

public sealed class EventCharacterRanIntoObstacle : SimEvent<EventCharacterRanIntoObstacle>
{
    public override int Id => 56;
    public override bool Synced => false;
    internal EntityRef _PlayerEntityRef;
    public EntityRef PlayerEntityRef => _PlayerEntityRef;
    internal EntityRef _ObstacleEntityRef;
    public EntityRef ObstacleEntityRef => _ObstacleEntityRef;
    public override int GetHashCode() => unchecked(((337) * 31 + _PlayerEntityRef.GetHashCode()) * 31 + _ObstacleEntityRef.GetHashCode());
}

public sealed class EventCharacterRanIntoStatic : SimEvent<EventCharacterRanIntoStatic>
{
    public override int Id => 57;
    public override bool Synced => false;
    internal EntityRef _PlayerEntityRef;
    public EntityRef PlayerEntityRef => _PlayerEntityRef;
    public override int GetHashCode() => unchecked((347) * 31 + _PlayerEntityRef.GetHashCode());
}

public sealed class EventCharacterHiddenFor1Second : SimEvent<EventCharacterHiddenFor1Second>
{
    public override int Id => 58;
    public override bool Synced => false;
    internal EntityRef _PlayerEntityRef;
    public EntityRef PlayerEntityRef => _PlayerEntityRef;
    public override int GetHashCode() => unchecked((349) * 31 + _PlayerEntityRef.GetHashCode());
}

public sealed class EventCharacterCloseToEnemyFor1Second : SimEvent<EventCharacterCloseToEnemyFor1Second>
{
    public override int Id => 59;
    public override bool Synced => false;
    internal EntityRef _PlayerEntityRef;
    public EntityRef PlayerEntityRef => _PlayerEntityRef;
    public override int GetHashCode() => unchecked((353) * 31 + _PlayerEntityRef.GetHashCode());
}

public sealed class EventPredatorCaughtPrey : SimEvent<EventPredatorCaughtPrey>
{
    public override int Id => 60;
    public override bool Synced => false;
    internal byte _RoundItHappened;
    public byte RoundItHappened => _RoundItHappened;
    internal EntityRef _PredatorEntityRef;
    public EntityRef PredatorEntityRef => _PredatorEntityRef;
    internal EntityRef _PreyEntityPref;
    public EntityRef PreyEntityPref => _PreyEntityPref;
    internal bool _DisplayTextUpdate;
    public bool DisplayTextUpdate => _DisplayTextUpdate;
    internal bool _DisplayGUIUpdate;
    public bool DisplayGUIUpdate => _DisplayGUIUpdate;
    public override int GetHashCode() => unchecked((((((359) * 31 + _RoundItHappened) * 31 + _PredatorEntityRef.GetHashCode()) * 31 + _PreyEntityPref.GetHashCode()) * 31 + (_DisplayTextUpdate ? 1 : 0)) * 31 + (_DisplayGUIUpdate ? 1 : 0));
}

public sealed class EventPreySavedPrey : SimEvent<EventPreySavedPrey>
{
    public override int Id => 61;
    public override bool Synced => false;
    internal byte _RoundItHappened;
    public byte RoundItHappened => _RoundItHappened;
    internal EntityRef _PreyWhoGotSavedEntityRef;
    public EntityRef PreyWhoGotSavedEntityRef => _PreyWhoGotSavedEntityRef;
    internal EntityRef _PreySaviorEntityRef;
    public EntityRef PreySaviorEntityRef => _PreySaviorEntityRef;
    public override int GetHashCode() => unchecked((((367) * 31 + _RoundItHappened) * 31 + _PreyWhoGotSavedEntityRef.GetHashCode()) * 31 + _PreySaviorEntityRef.GetHashCode());
}

public sealed class EventCharacterStunned : SimEvent<EventCharacterStunned>
{
    public override int Id => 62;
    public override bool Synced => false;
    internal EntityRef _PlayerEntityRef;
    public EntityRef PlayerEntityRef => _PlayerEntityRef;
    internal bool _IsStunned;
    public bool IsStunned => _IsStunned;
    internal Fix _StunTime;
    public Fix StunTime => _StunTime;
    public override int GetHashCode() => unchecked((((373) * 31 + _PlayerEntityRef.GetHashCode()) * 31 + (_IsStunned ? 1 : 0)) * 31 + _StunTime.GetHashCode());
}

public sealed class EventCharacterIFrame : SimEvent<EventCharacterIFrame>
{
    public override int Id => 63;
    public override bool Synced => false;
    internal EntityRef _PlayerEntityRef;
    public EntityRef PlayerEntityRef => _PlayerEntityRef;
    internal bool _IsInvulnerable;
    public bool IsInvulnerable => _IsInvulnerable;
    internal Fix _InvulTime;
    public Fix InvulTime => _InvulTime;
    public override int GetHashCode() => unchecked((((379) * 31 + _PlayerEntityRef.GetHashCode()) * 31 + (_IsInvulnerable ? 1 : 0)) * 31 + _InvulTime.GetHashCode());
}

public sealed class FrameEvents(Frame frame)
{
    public void RoundStart() { var e = frame.RaisedEvents.Add<EventRoundStart>(); }
    public void PlayerDataSet(PlayerSlot playerRef) { var e = frame.RaisedEvents.Add<EventPlayerDataSet>(); e._playerRef = playerRef; }
    public void WaitForRoundEnd(Team winningTeam) { var e = frame.RaisedEvents.Add<EventWaitForRoundEnd>(); e._winningTeam = winningTeam; }
    public void StartNextRound(byte currentRound) { var e = frame.RaisedEvents.Add<EventStartNextRound>(); e._currentRound = currentRound; }
    public void GameStart(AssetRef GameParams) { var e = frame.RaisedEvents.Add<EventGameStart>(); e._GameParams = GameParams; }
    public void DisplayRoundEndUI() { var e = frame.RaisedEvents.Add<EventDisplayRoundEndUI>(); }
    public void GameEnd(byte CurrentRound, Team WinningTeam, byte team0Score, byte team1Score, CharacterType roleOfScorer, Fix MatchDuration) { var e = frame.RaisedEvents.Add<EventGameEnd>(); e._CurrentRound = CurrentRound; e._WinningTeam = WinningTeam; e._team0Score = team0Score; e._team1Score = team1Score; e._roleOfScorer = roleOfScorer; e._MatchDuration = MatchDuration; }
    public void ZombieTagGameEnd(byte CurrentRound, Team WinningTeam) { var e = frame.RaisedEvents.Add<EventZombieTagGameEnd>(); e._CurrentRound = CurrentRound; e._WinningTeam = WinningTeam; }
    public void RoundTimesUp(Team scoringTeam, byte currentRound, bool isGameOver) { var e = frame.RaisedEvents.Add<EventRoundTimesUp>(); e._scoringTeam = scoringTeam; e._currentRound = currentRound; e._isGameOver = isGameOver; }
    public void PreyScore(Team scoringTeam, byte currentRound, bool isGameOver, bool isBot) { var e = frame.RaisedEvents.Add<EventPreyScore>(); e._scoringTeam = scoringTeam; e._currentRound = currentRound; e._isGameOver = isGameOver; e._isBot = isBot; }
    public void PreyTeamReachedFoodTarget(Team PreyTeam, byte CurrentRound, byte PreyTeamPoints, Fix NextFoodTarget, bool isGameOver) { var e = frame.RaisedEvents.Add<EventPreyTeamReachedFoodTarget>(); e._PreyTeam = PreyTeam; e._CurrentRound = CurrentRound; e._PreyTeamPoints = PreyTeamPoints; e._NextFoodTarget = NextFoodTarget; e._isGameOver = isGameOver; }
    public void PredatorScore(Team scoringTeam, byte currentRound, bool isGameOver, bool isBot) { var e = frame.RaisedEvents.Add<EventPredatorScore>(); e._scoringTeam = scoringTeam; e._currentRound = currentRound; e._isGameOver = isGameOver; e._isBot = isBot; }
    public void UpdateScoreboard(Team scoringTeam, byte currentRound, CharacterType scoringTeamRole) { var e = frame.RaisedEvents.Add<EventUpdateScoreboard>(); e._scoringTeam = scoringTeam; e._currentRound = currentRound; e._scoringTeamRole = scoringTeamRole; }
    public void ExceededWaitLimit() { var e = frame.RaisedEvents.Add<EventExceededWaitLimit>(); }
    public void MapDataError(MapError MapError) { var e = frame.RaisedEvents.Add<EventMapDataError>(); e._MapError = MapError; }
    public void PlayerNotConnected(byte DisconnectedPlayerRef, byte DisconnectedPlayerActorID) { var e = frame.RaisedEvents.Add<EventPlayerNotConnected>(); e._DisconnectedPlayerRef = DisconnectedPlayerRef; e._DisconnectedPlayerActorID = DisconnectedPlayerActorID; }
    public void PlayerReconnected(short RestartCount) { var e = frame.RaisedEvents.Add<EventPlayerReconnected>(); e._RestartCount = RestartCount; }
    public void StartCountdown() { var e = frame.RaisedEvents.Add<EventStartCountdown>(); }
    public void StopCountdown() { var e = frame.RaisedEvents.Add<EventStopCountdown>(); }
    public void RoundCleanUp() { var e = frame.RaisedEvents.Add<EventRoundCleanUp>(); }
    public void ChangeGameState(GameState NewGameState) { var e = frame.RaisedEvents.Add<EventChangeGameState>(); e._NewGameState = NewGameState; }
    public void GameInitialized() { var e = frame.RaisedEvents.Add<EventGameInitialized>(); }
    public void GameResumedFromCommand() { var e = frame.RaisedEvents.Add<EventGameResumedFromCommand>(); }
    public void BotHasTakenOver(bool ShouldForceStart) { var e = frame.RaisedEvents.Add<EventBotHasTakenOver>(); e._ShouldForceStart = ShouldForceStart; }
    public void DisplayEmote(byte senderId, Emote emoteId, AnimalType animalType, bool isOpponentVisible, Fix Delay) { var e = frame.RaisedEvents.Add<EventDisplayEmote>(); e._senderId = senderId; e._emoteId = emoteId; e._animalType = animalType; e._isOpponentVisible = isOpponentVisible; e._Delay = Delay; }
    public void GrassEaten(Fix GrassFoodLeft, EntityRef GrassEaten) { var e = frame.RaisedEvents.Add<EventGrassEaten>(); e._GrassFoodLeft = GrassFoodLeft; e._GrassEaten = GrassEaten; }
    public void GrassDepleted(EntityRef DepletedGrassEntityRef, GrassType GrassType, Fix2 Position) { var e = frame.RaisedEvents.Add<EventGrassDepleted>(); e._DepletedGrassEntityRef = DepletedGrassEntityRef; e._GrassType = GrassType; e._Position = Position; }
    public void PreyFeeding(EntityRef PreyEntityRef, Fix PreyFoodEaten, GrassType GrassType) { var e = frame.RaisedEvents.Add<EventPreyFeeding>(); e._PreyEntityRef = PreyEntityRef; e._PreyFoodEaten = PreyFoodEaten; e._GrassType = GrassType; }
    public void GrassCollidedWithHead(EntityRef GrassCollided, EntityRef PlayerWhoCollided, bool IsPrey, bool IsPreyIdle, bool IsCollided) { var e = frame.RaisedEvents.Add<EventGrassCollidedWithHead>(); e._GrassCollided = GrassCollided; e._PlayerWhoCollided = PlayerWhoCollided; e._IsPrey = IsPrey; e._IsPreyIdle = IsPreyIdle; e._IsCollided = IsCollided; }
    public void MoveGrassOnce(EntityRef GrassCollided) { var e = frame.RaisedEvents.Add<EventMoveGrassOnce>(); e._GrassCollided = GrassCollided; }
    public void AllGrassCreated() { var e = frame.RaisedEvents.Add<EventAllGrassCreated>(); }
    public void GrassTransparencyChanged(PlayerSlot PlayerCollided, EntityRef GrassChanged, bool IsTransparent, bool IsRoundEnd) { var e = frame.RaisedEvents.Add<EventGrassTransparencyChanged>(); e._PlayerCollided = PlayerCollided; e._GrassChanged = GrassChanged; e._IsTransparent = IsTransparent; e._IsRoundEnd = IsRoundEnd; }
    public void ObstacleSetPrefabScale(EntityRef ObstacleEntityRef, Fix3 PrefabScale) { var e = frame.RaisedEvents.Add<EventObstacleSetPrefabScale>(); e._ObstacleEntityRef = ObstacleEntityRef; e._PrefabScale = PrefabScale; }
    public void Character_Jumped(EntityRef Player) { var e = frame.RaisedEvents.Add<EventCharacter_Jumped>(); e._Player = Player; }
    public void Character_Landed(EntityRef Player) { var e = frame.RaisedEvents.Add<EventCharacter_Landed>(); e._Player = Player; }
    public void DrawJumpDebugCircle(Fix2 Position, Fix Radius, bool IsHittingJumpTarget, EntityRef Player) { var e = frame.RaisedEvents.Add<EventDrawJumpDebugCircle>(); e._Position = Position; e._Radius = Radius; e._IsHittingJumpTarget = IsHittingJumpTarget; e._Player = Player; }
    public void PickupCreated(EntityRef PickupEntityRef) { var e = frame.RaisedEvents.Add<EventPickupCreated>(); e._PickupEntityRef = PickupEntityRef; }
    public void PickupExitAnimation(EntityRef PickupEntityRef) { var e = frame.RaisedEvents.Add<EventPickupExitAnimation>(); e._PickupEntityRef = PickupEntityRef; }
    public void BoostToggle(EntityRef PlayerEntityRef, EntityRef PickupEntityRef, PickupType PickupType, bool EnableBoost, bool DisplayMessage) { var e = frame.RaisedEvents.Add<EventBoostToggle>(); e._PlayerEntityRef = PlayerEntityRef; e._PickupEntityRef = PickupEntityRef; e._PickupType = PickupType; e._EnableBoost = EnableBoost; e._DisplayMessage = DisplayMessage; }
    public void CurrencyPickedUp(EntityRef PlayerEntityRef, EntityRef PickupEntityRef, PickupType PickupType, Fix CurrencyValue) { var e = frame.RaisedEvents.Add<EventCurrencyPickedUp>(); e._PlayerEntityRef = PlayerEntityRef; e._PickupEntityRef = PickupEntityRef; e._PickupType = PickupType; e._CurrencyValue = CurrencyValue; }
    public void PlayFootstepSound(byte FootstepIndex, EntityRef PlayerEntityRef) { var e = frame.RaisedEvents.Add<EventPlayFootstepSound>(); e._FootstepIndex = FootstepIndex; e._PlayerEntityRef = PlayerEntityRef; }
    public void CharacterCleanUp() { var e = frame.RaisedEvents.Add<EventCharacterCleanUp>(); }
    public void PlayerSetEating(bool isEating) { var e = frame.RaisedEvents.Add<EventPlayerSetEating>(); e._isEating = isEating; }
    public void Character_OnDestroyed(EntityRef PlayerEntityRef) { var e = frame.RaisedEvents.Add<EventCharacter_OnDestroyed>(); e._PlayerEntityRef = PlayerEntityRef; }
    public void Character_OnCreated(EntityRef PlayerEntityRef) { var e = frame.RaisedEvents.Add<EventCharacter_OnCreated>(); e._PlayerEntityRef = PlayerEntityRef; }
    public void PlayerTurnToZombie(EntityRef PlayerEntityRef, Team ZombiePlayerTeam, byte TurnedOrder) { var e = frame.RaisedEvents.Add<EventPlayerTurnToZombie>(); e._PlayerEntityRef = PlayerEntityRef; e._ZombiePlayerTeam = ZombiePlayerTeam; e._TurnedOrder = TurnedOrder; }
    public void ZombieTagScoreChanged(EntityRef PlayerEntityRef, int ScoreChange, int TotalScore, ScoreType Type) { var e = frame.RaisedEvents.Add<EventZombieTagScoreChanged>(); e._PlayerEntityRef = PlayerEntityRef; e._ScoreChange = ScoreChange; e._TotalScore = TotalScore; e._Type = Type; }
    public void AllCharactersCreated() { var e = frame.RaisedEvents.Add<EventAllCharactersCreated>(); }
    public void DisplayTaptoEat(bool Eat, PlayerSlot PlayerId) { var e = frame.RaisedEvents.Add<EventDisplayTaptoEat>(); e._Eat = Eat; e._PlayerId = PlayerId; }
    public void QuickTurn(EntityRef Player, Fix turnRate) { var e = frame.RaisedEvents.Add<EventQuickTurn>(); e._Player = Player; e._turnRate = turnRate; }
    public void CharacterRanIntoObstacle(EntityRef PlayerEntityRef, EntityRef ObstacleEntityRef) { var e = frame.RaisedEvents.Add<EventCharacterRanIntoObstacle>(); e._PlayerEntityRef = PlayerEntityRef; e._ObstacleEntityRef = ObstacleEntityRef; }
    public void CharacterRanIntoStatic(EntityRef PlayerEntityRef) { var e = frame.RaisedEvents.Add<EventCharacterRanIntoStatic>(); e._PlayerEntityRef = PlayerEntityRef; }
    public void CharacterHiddenFor1Second(EntityRef PlayerEntityRef) { var e = frame.RaisedEvents.Add<EventCharacterHiddenFor1Second>(); e._PlayerEntityRef = PlayerEntityRef; }
    public void CharacterCloseToEnemyFor1Second(EntityRef PlayerEntityRef) { var e = frame.RaisedEvents.Add<EventCharacterCloseToEnemyFor1Second>(); e._PlayerEntityRef = PlayerEntityRef; }
    public void PredatorCaughtPrey(byte RoundItHappened, EntityRef PredatorEntityRef, EntityRef PreyEntityPref, bool DisplayTextUpdate, bool DisplayGUIUpdate) { var e = frame.RaisedEvents.Add<EventPredatorCaughtPrey>(); e._RoundItHappened = RoundItHappened; e._PredatorEntityRef = PredatorEntityRef; e._PreyEntityPref = PreyEntityPref; e._DisplayTextUpdate = DisplayTextUpdate; e._DisplayGUIUpdate = DisplayGUIUpdate; }
    public void PreySavedPrey(byte RoundItHappened, EntityRef PreyWhoGotSavedEntityRef, EntityRef PreySaviorEntityRef) { var e = frame.RaisedEvents.Add<EventPreySavedPrey>(); e._RoundItHappened = RoundItHappened; e._PreyWhoGotSavedEntityRef = PreyWhoGotSavedEntityRef; e._PreySaviorEntityRef = PreySaviorEntityRef; }
    public void CharacterStunned(EntityRef PlayerEntityRef, bool IsStunned, Fix StunTime) { var e = frame.RaisedEvents.Add<EventCharacterStunned>(); e._PlayerEntityRef = PlayerEntityRef; e._IsStunned = IsStunned; e._StunTime = StunTime; }
    public void CharacterIFrame(EntityRef PlayerEntityRef, bool IsInvulnerable, Fix InvulTime) { var e = frame.RaisedEvents.Add<EventCharacterIFrame>(); e._PlayerEntityRef = PlayerEntityRef; e._IsInvulnerable = IsInvulnerable; e._InvulTime = InvulTime; }
}

public unsafe interface ISignalRoundStart : ISignal { void RoundStart(Frame f); }
public unsafe interface ISignalRoundEnd : ISignal { void RoundEnd(Frame f); }
public unsafe interface ISignalZombieTagRoundCheck : ISignal { void ZombieTagRoundCheck(Frame f); }
public unsafe interface ISignalAdjustZombiesMaxSpeed : ISignal { void AdjustZombiesMaxSpeed(Frame f); }
public unsafe interface ISignalPlayerScore : ISignal { void PlayerScore(Frame f, PlayerCharacter* playerWhoScored); }
public unsafe interface ISignalTeamScore : ISignal { void TeamScore(Frame f, Team teamThatScored, PlayerCharacter* playerWhoScored); }
public unsafe interface ISignalChangeGameState : ISignal { void ChangeGameState(Frame f, GameState NewGameState); }
public unsafe interface ISignalSpawnGrass : ISignal { void SpawnGrass(Frame f, short index, short colliderId, GrassType grassType, GrassSize grassSize, Fix grassAmount, Fix2 spawnPosition, byte grassRegion); }
public unsafe interface ISignalEatGrass : ISignal { void EatGrass(Frame f, Grass* grass, HeadCollider* headCollider); }
public unsafe interface ISignalSpawnInteractableObstacle : ISignal { void SpawnInteractableObstacle(Frame f, ObstacleType ObstacleType, Fix2 Position, Fix Rotation, Fix3 PrefabScale, Fix2 ColliderOffset, short ColliderId); }
public unsafe interface ISignalCreateJumpTrigger : ISignal { void CreateJumpTrigger(Frame f, Fix2 Position, Fix Rotation, Fix Size, byte Index); }
public unsafe interface ISignalCreateJumpTarget : ISignal { void CreateJumpTarget(Frame f, Fix2 Position, Fix Rotation, Fix Size, byte TargetIndex); }
public unsafe interface ISignalSpawnPickup : ISignal { void SpawnPickup(Frame f, Fix2 Position, PickupType PickupType, Fix BodyRadius); }
public unsafe interface ISignalSpawnPlayer : ISignal { void SpawnPlayer(Frame f, int playerRef, CharacterType characterType, Team team, Fix2 spawnPosition, Fix rotation, bool isZombie); }
public unsafe interface ISignalPlayerCharacterSystem_CleanUp : ISignal { void PlayerCharacterSystem_CleanUp(Frame f); }
public unsafe interface ISignalOnPlayerDataSet : ISignal { void OnPlayerDataSet(Frame f, int player); }
public unsafe interface ISignalOnEntityCreated : ISignal { void OnEntityCreated(Frame f, Entity* entity); }
public unsafe interface ISignalOnEntityDestroy : ISignal { void OnEntityDestroy(Frame f, Entity* entity); }
public unsafe interface ISignalOnGrassCreated : ISignal { void OnGrassCreated(Frame f, Grass* entity); }
public unsafe interface ISignalOnGrassDestroy : ISignal { void OnGrassDestroy(Frame f, Grass* entity); }
public unsafe interface ISignalOnInteractableObstacleCreated : ISignal { void OnInteractableObstacleCreated(Frame f, InteractableObstacle* entity); }
public unsafe interface ISignalOnInteractableObstacleDestroy : ISignal { void OnInteractableObstacleDestroy(Frame f, InteractableObstacle* entity); }
public unsafe interface ISignalOnJumpTriggerCreated : ISignal { void OnJumpTriggerCreated(Frame f, JumpTrigger* entity); }
public unsafe interface ISignalOnJumpTriggerDestroy : ISignal { void OnJumpTriggerDestroy(Frame f, JumpTrigger* entity); }
public unsafe interface ISignalOnJumpTargetCreated : ISignal { void OnJumpTargetCreated(Frame f, JumpTarget* entity); }
public unsafe interface ISignalOnJumpTargetDestroy : ISignal { void OnJumpTargetDestroy(Frame f, JumpTarget* entity); }
public unsafe interface ISignalOnPickupCreated : ISignal { void OnPickupCreated(Frame f, Pickup* entity); }
public unsafe interface ISignalOnPickupDestroy : ISignal { void OnPickupDestroy(Frame f, Pickup* entity); }
public unsafe interface ISignalOnPlayerCharacterCreated : ISignal { void OnPlayerCharacterCreated(Frame f, PlayerCharacter* entity); }
public unsafe interface ISignalOnPlayerCharacterDestroy : ISignal { void OnPlayerCharacterDestroy(Frame f, PlayerCharacter* entity); }
public unsafe interface ISignalOnTailColliderCreated : ISignal { void OnTailColliderCreated(Frame f, TailCollider* entity); }
public unsafe interface ISignalOnTailColliderDestroy : ISignal { void OnTailColliderDestroy(Frame f, TailCollider* entity); }
public unsafe interface ISignalOnHeadColliderCreated : ISignal { void OnHeadColliderCreated(Frame f, HeadCollider* entity); }
public unsafe interface ISignalOnHeadColliderDestroy : ISignal { void OnHeadColliderDestroy(Frame f, HeadCollider* entity); }
public unsafe interface ISignalOnCollisionDynamic : ISignal { void OnCollisionDynamic(Frame f, ref DynamicCollisionInfo info); }
public unsafe interface ISignalOnCollisionStatic : ISignal { void OnCollisionStatic(Frame f, ref StaticCollisionInfo info); }
public unsafe interface ISignalOnCollisionDynamicJumpTriggerPlayerCharacter : ISignal { void OnCollisionDynamicJumpTriggerPlayerCharacter(Frame f, JumpTrigger* jumpTrigger, PlayerCharacter* character, ref DynamicCollisionInfo info); }
public unsafe interface ISignalOnCollisionDynamicPickupPlayerCharacter : ISignal { void OnCollisionDynamicPickupPlayerCharacter(Frame f, Pickup* pickup, PlayerCharacter* character, ref DynamicCollisionInfo info); }
public unsafe interface ISignalOnCollisionDynamicPlayerCharacterPlayerCharacter : ISignal { void OnCollisionDynamicPlayerCharacterPlayerCharacter(Frame f, PlayerCharacter* character1, PlayerCharacter* character2, ref DynamicCollisionInfo info); }
public unsafe interface ISignalOnTriggerDynamic : ISignal { void OnTriggerDynamic(Frame f, ref DynamicCollisionInfo info); }
public unsafe interface ISignalOnTriggerStatic : ISignal { void OnTriggerStatic(Frame f, ref StaticCollisionInfo info); }
public unsafe interface ISignalOnTriggerDynamicJumpTriggerPlayerCharacter : ISignal { void OnTriggerDynamicJumpTriggerPlayerCharacter(Frame f, JumpTrigger* jumpTrigger, PlayerCharacter* character, ref DynamicCollisionInfo info); }
public unsafe interface ISignalOnTriggerDynamicPickupPlayerCharacter : ISignal { void OnTriggerDynamicPickupPlayerCharacter(Frame f, Pickup* pickup, PlayerCharacter* character, ref DynamicCollisionInfo info); }
public unsafe interface ISignalOnTriggerDynamicPlayerCharacterPlayerCharacter : ISignal { void OnTriggerDynamicPlayerCharacterPlayerCharacter(Frame f, PlayerCharacter* character1, PlayerCharacter* character2, ref DynamicCollisionInfo info); }
public unsafe interface ISignalOnNavMeshTargetReached : ISignal { void OnNavMeshTargetReached(Frame f, NavAgent* agent, Entity* entity, ref bool resetAgent); }
public unsafe interface ISignalOnNavMeshWaypointReached : ISignal { void OnNavMeshWaypointReached(Frame f, NavAgent* agent, Entity* entity, Fix2 waypoint, int waypointFlags, ref bool resetAgent); }
public unsafe interface ISignalOnNavMeshSearchFailed : ISignal { void OnNavMeshSearchFailed(Frame f, NavAgent* agent, Entity* entity, ref bool resetAgent); }
public unsafe interface ISignalOnNavMeshUpdateSteering : ISignal { void OnNavMeshUpdateSteering(Frame f, NavAgent* agent, Entity* entity, SteeringData* data); }
public unsafe interface ISignalOnNavMeshUpdateAvoidance : ISignal { void OnNavMeshUpdateAvoidance(Frame f, NavAgent* agentA, Entity* entityA, NavAgent* agentB, Entity* entityB, AvoidanceData* data); }
public unsafe interface ISignalOnNavMeshCanAvoid : ISignal { void OnNavMeshCanAvoid(Frame f, NavAgent* agentA, Entity* entityA, NavAgent* agentB, Entity* entityB, ref bool canAvoid); }
public unsafe interface ISignalOnNavMeshBeforeComputeAvoidance : ISignal { void OnNavMeshBeforeComputeAvoidance(Frame f, NavAgent* agentA, Entity* entityA, NavAgent* agentB, Entity* entityB, ref bool ignoreAvoidanceA, ref bool ignoreAvoidanceB); }
public unsafe interface ISignalOnNavMeshPostProcessAvoidanceCandidates : ISignal { void OnNavMeshPostProcessAvoidanceCandidates(Frame f, NavAgent* agent, Entity* entity, ref Fix2[] vos, ref int voCount); }

public sealed unsafe class FrameSignals(Frame frame, IReadOnlyList<SystemBase> systems)
{
    private readonly ISignalRoundStart[] _RoundStart = [.. systems.OfType<ISignalRoundStart>()];
    private readonly ISignalRoundEnd[] _RoundEnd = [.. systems.OfType<ISignalRoundEnd>()];
    private readonly ISignalZombieTagRoundCheck[] _ZombieTagRoundCheck = [.. systems.OfType<ISignalZombieTagRoundCheck>()];
    private readonly ISignalAdjustZombiesMaxSpeed[] _AdjustZombiesMaxSpeed = [.. systems.OfType<ISignalAdjustZombiesMaxSpeed>()];
    private readonly ISignalPlayerScore[] _PlayerScore = [.. systems.OfType<ISignalPlayerScore>()];
    private readonly ISignalTeamScore[] _TeamScore = [.. systems.OfType<ISignalTeamScore>()];
    private readonly ISignalChangeGameState[] _ChangeGameState = [.. systems.OfType<ISignalChangeGameState>()];
    private readonly ISignalSpawnGrass[] _SpawnGrass = [.. systems.OfType<ISignalSpawnGrass>()];
    private readonly ISignalEatGrass[] _EatGrass = [.. systems.OfType<ISignalEatGrass>()];
    private readonly ISignalSpawnInteractableObstacle[] _SpawnInteractableObstacle = [.. systems.OfType<ISignalSpawnInteractableObstacle>()];
    private readonly ISignalCreateJumpTrigger[] _CreateJumpTrigger = [.. systems.OfType<ISignalCreateJumpTrigger>()];
    private readonly ISignalCreateJumpTarget[] _CreateJumpTarget = [.. systems.OfType<ISignalCreateJumpTarget>()];
    private readonly ISignalSpawnPickup[] _SpawnPickup = [.. systems.OfType<ISignalSpawnPickup>()];
    private readonly ISignalSpawnPlayer[] _SpawnPlayer = [.. systems.OfType<ISignalSpawnPlayer>()];
    private readonly ISignalPlayerCharacterSystem_CleanUp[] _PlayerCharacterSystem_CleanUp = [.. systems.OfType<ISignalPlayerCharacterSystem_CleanUp>()];
    private readonly ISignalOnPlayerDataSet[] _OnPlayerDataSet = [.. systems.OfType<ISignalOnPlayerDataSet>()];
    private readonly ISignalOnEntityCreated[] _OnEntityCreated = [.. systems.OfType<ISignalOnEntityCreated>()];
    private readonly ISignalOnEntityDestroy[] _OnEntityDestroy = [.. systems.OfType<ISignalOnEntityDestroy>()];
    private readonly ISignalOnGrassCreated[] _OnGrassCreated = [.. systems.OfType<ISignalOnGrassCreated>()];
    private readonly ISignalOnGrassDestroy[] _OnGrassDestroy = [.. systems.OfType<ISignalOnGrassDestroy>()];
    private readonly ISignalOnInteractableObstacleCreated[] _OnInteractableObstacleCreated = [.. systems.OfType<ISignalOnInteractableObstacleCreated>()];
    private readonly ISignalOnInteractableObstacleDestroy[] _OnInteractableObstacleDestroy = [.. systems.OfType<ISignalOnInteractableObstacleDestroy>()];
    private readonly ISignalOnJumpTriggerCreated[] _OnJumpTriggerCreated = [.. systems.OfType<ISignalOnJumpTriggerCreated>()];
    private readonly ISignalOnJumpTriggerDestroy[] _OnJumpTriggerDestroy = [.. systems.OfType<ISignalOnJumpTriggerDestroy>()];
    private readonly ISignalOnJumpTargetCreated[] _OnJumpTargetCreated = [.. systems.OfType<ISignalOnJumpTargetCreated>()];
    private readonly ISignalOnJumpTargetDestroy[] _OnJumpTargetDestroy = [.. systems.OfType<ISignalOnJumpTargetDestroy>()];
    private readonly ISignalOnPickupCreated[] _OnPickupCreated = [.. systems.OfType<ISignalOnPickupCreated>()];
    private readonly ISignalOnPickupDestroy[] _OnPickupDestroy = [.. systems.OfType<ISignalOnPickupDestroy>()];
    private readonly ISignalOnPlayerCharacterCreated[] _OnPlayerCharacterCreated = [.. systems.OfType<ISignalOnPlayerCharacterCreated>()];
    private readonly ISignalOnPlayerCharacterDestroy[] _OnPlayerCharacterDestroy = [.. systems.OfType<ISignalOnPlayerCharacterDestroy>()];
    private readonly ISignalOnTailColliderCreated[] _OnTailColliderCreated = [.. systems.OfType<ISignalOnTailColliderCreated>()];
    private readonly ISignalOnTailColliderDestroy[] _OnTailColliderDestroy = [.. systems.OfType<ISignalOnTailColliderDestroy>()];
    private readonly ISignalOnHeadColliderCreated[] _OnHeadColliderCreated = [.. systems.OfType<ISignalOnHeadColliderCreated>()];
    private readonly ISignalOnHeadColliderDestroy[] _OnHeadColliderDestroy = [.. systems.OfType<ISignalOnHeadColliderDestroy>()];
    private readonly ISignalOnCollisionDynamic[] _OnCollisionDynamic = [.. systems.OfType<ISignalOnCollisionDynamic>()];
    private readonly ISignalOnCollisionStatic[] _OnCollisionStatic = [.. systems.OfType<ISignalOnCollisionStatic>()];
    private readonly ISignalOnCollisionDynamicJumpTriggerPlayerCharacter[] _OnCollisionDynamicJumpTriggerPlayerCharacter = [.. systems.OfType<ISignalOnCollisionDynamicJumpTriggerPlayerCharacter>()];
    private readonly ISignalOnCollisionDynamicPickupPlayerCharacter[] _OnCollisionDynamicPickupPlayerCharacter = [.. systems.OfType<ISignalOnCollisionDynamicPickupPlayerCharacter>()];
    private readonly ISignalOnCollisionDynamicPlayerCharacterPlayerCharacter[] _OnCollisionDynamicPlayerCharacterPlayerCharacter = [.. systems.OfType<ISignalOnCollisionDynamicPlayerCharacterPlayerCharacter>()];
    private readonly ISignalOnTriggerDynamic[] _OnTriggerDynamic = [.. systems.OfType<ISignalOnTriggerDynamic>()];
    private readonly ISignalOnTriggerStatic[] _OnTriggerStatic = [.. systems.OfType<ISignalOnTriggerStatic>()];
    private readonly ISignalOnTriggerDynamicJumpTriggerPlayerCharacter[] _OnTriggerDynamicJumpTriggerPlayerCharacter = [.. systems.OfType<ISignalOnTriggerDynamicJumpTriggerPlayerCharacter>()];
    private readonly ISignalOnTriggerDynamicPickupPlayerCharacter[] _OnTriggerDynamicPickupPlayerCharacter = [.. systems.OfType<ISignalOnTriggerDynamicPickupPlayerCharacter>()];
    private readonly ISignalOnTriggerDynamicPlayerCharacterPlayerCharacter[] _OnTriggerDynamicPlayerCharacterPlayerCharacter = [.. systems.OfType<ISignalOnTriggerDynamicPlayerCharacterPlayerCharacter>()];
    private readonly ISignalOnNavMeshTargetReached[] _OnNavMeshTargetReached = [.. systems.OfType<ISignalOnNavMeshTargetReached>()];
    private readonly ISignalOnNavMeshWaypointReached[] _OnNavMeshWaypointReached = [.. systems.OfType<ISignalOnNavMeshWaypointReached>()];
    private readonly ISignalOnNavMeshSearchFailed[] _OnNavMeshSearchFailed = [.. systems.OfType<ISignalOnNavMeshSearchFailed>()];
    private readonly ISignalOnNavMeshUpdateSteering[] _OnNavMeshUpdateSteering = [.. systems.OfType<ISignalOnNavMeshUpdateSteering>()];
    private readonly ISignalOnNavMeshUpdateAvoidance[] _OnNavMeshUpdateAvoidance = [.. systems.OfType<ISignalOnNavMeshUpdateAvoidance>()];
    private readonly ISignalOnNavMeshCanAvoid[] _OnNavMeshCanAvoid = [.. systems.OfType<ISignalOnNavMeshCanAvoid>()];
    private readonly ISignalOnNavMeshBeforeComputeAvoidance[] _OnNavMeshBeforeComputeAvoidance = [.. systems.OfType<ISignalOnNavMeshBeforeComputeAvoidance>()];
    private readonly ISignalOnNavMeshPostProcessAvoidanceCandidates[] _OnNavMeshPostProcessAvoidanceCandidates = [.. systems.OfType<ISignalOnNavMeshPostProcessAvoidanceCandidates>()];

    public void RoundStart() { foreach (var s in _RoundStart) if (frame.IsEnabled(s)) s.RoundStart(frame); }
    public void RoundEnd() { foreach (var s in _RoundEnd) if (frame.IsEnabled(s)) s.RoundEnd(frame); }
    public void ZombieTagRoundCheck() { foreach (var s in _ZombieTagRoundCheck) if (frame.IsEnabled(s)) s.ZombieTagRoundCheck(frame); }
    public void AdjustZombiesMaxSpeed() { foreach (var s in _AdjustZombiesMaxSpeed) if (frame.IsEnabled(s)) s.AdjustZombiesMaxSpeed(frame); }
    public void PlayerScore(PlayerCharacter* playerWhoScored) { foreach (var s in _PlayerScore) if (frame.IsEnabled(s)) s.PlayerScore(frame, playerWhoScored); }
    public void TeamScore(Team teamThatScored, PlayerCharacter* playerWhoScored) { foreach (var s in _TeamScore) if (frame.IsEnabled(s)) s.TeamScore(frame, teamThatScored, playerWhoScored); }
    public void ChangeGameState(GameState NewGameState) { foreach (var s in _ChangeGameState) if (frame.IsEnabled(s)) s.ChangeGameState(frame, NewGameState); }
    public void SpawnGrass(short index, short colliderId, GrassType grassType, GrassSize grassSize, Fix grassAmount, Fix2 spawnPosition, byte grassRegion) { foreach (var s in _SpawnGrass) if (frame.IsEnabled(s)) s.SpawnGrass(frame, index, colliderId, grassType, grassSize, grassAmount, spawnPosition, grassRegion); }
    public void EatGrass(Grass* grass, HeadCollider* headCollider) { foreach (var s in _EatGrass) if (frame.IsEnabled(s)) s.EatGrass(frame, grass, headCollider); }
    public void SpawnInteractableObstacle(ObstacleType ObstacleType, Fix2 Position, Fix Rotation, Fix3 PrefabScale, Fix2 ColliderOffset, short ColliderId) { foreach (var s in _SpawnInteractableObstacle) if (frame.IsEnabled(s)) s.SpawnInteractableObstacle(frame, ObstacleType, Position, Rotation, PrefabScale, ColliderOffset, ColliderId); }
    public void CreateJumpTrigger(Fix2 Position, Fix Rotation, Fix Size, byte Index) { foreach (var s in _CreateJumpTrigger) if (frame.IsEnabled(s)) s.CreateJumpTrigger(frame, Position, Rotation, Size, Index); }
    public void CreateJumpTarget(Fix2 Position, Fix Rotation, Fix Size, byte TargetIndex) { foreach (var s in _CreateJumpTarget) if (frame.IsEnabled(s)) s.CreateJumpTarget(frame, Position, Rotation, Size, TargetIndex); }
    public void SpawnPickup(Fix2 Position, PickupType PickupType, Fix BodyRadius) { foreach (var s in _SpawnPickup) if (frame.IsEnabled(s)) s.SpawnPickup(frame, Position, PickupType, BodyRadius); }
    public void SpawnPlayer(int playerRef, CharacterType characterType, Team team, Fix2 spawnPosition, Fix rotation, bool isZombie) { foreach (var s in _SpawnPlayer) if (frame.IsEnabled(s)) s.SpawnPlayer(frame, playerRef, characterType, team, spawnPosition, rotation, isZombie); }
    public void PlayerCharacterSystem_CleanUp() { foreach (var s in _PlayerCharacterSystem_CleanUp) if (frame.IsEnabled(s)) s.PlayerCharacterSystem_CleanUp(frame); }
    public void OnPlayerDataSet(int player) { foreach (var s in _OnPlayerDataSet) if (frame.IsEnabled(s)) s.OnPlayerDataSet(frame, player); }
    public void OnEntityCreated(Entity* entity) { foreach (var s in _OnEntityCreated) if (frame.IsEnabled(s)) s.OnEntityCreated(frame, entity); }
    public void OnEntityDestroy(Entity* entity) { foreach (var s in _OnEntityDestroy) if (frame.IsEnabled(s)) s.OnEntityDestroy(frame, entity); }
    public void OnGrassCreated(Grass* entity) { foreach (var s in _OnGrassCreated) if (frame.IsEnabled(s)) s.OnGrassCreated(frame, entity); }
    public void OnGrassDestroy(Grass* entity) { foreach (var s in _OnGrassDestroy) if (frame.IsEnabled(s)) s.OnGrassDestroy(frame, entity); }
    public void OnInteractableObstacleCreated(InteractableObstacle* entity) { foreach (var s in _OnInteractableObstacleCreated) if (frame.IsEnabled(s)) s.OnInteractableObstacleCreated(frame, entity); }
    public void OnInteractableObstacleDestroy(InteractableObstacle* entity) { foreach (var s in _OnInteractableObstacleDestroy) if (frame.IsEnabled(s)) s.OnInteractableObstacleDestroy(frame, entity); }
    public void OnJumpTriggerCreated(JumpTrigger* entity) { foreach (var s in _OnJumpTriggerCreated) if (frame.IsEnabled(s)) s.OnJumpTriggerCreated(frame, entity); }
    public void OnJumpTriggerDestroy(JumpTrigger* entity) { foreach (var s in _OnJumpTriggerDestroy) if (frame.IsEnabled(s)) s.OnJumpTriggerDestroy(frame, entity); }
    public void OnJumpTargetCreated(JumpTarget* entity) { foreach (var s in _OnJumpTargetCreated) if (frame.IsEnabled(s)) s.OnJumpTargetCreated(frame, entity); }
    public void OnJumpTargetDestroy(JumpTarget* entity) { foreach (var s in _OnJumpTargetDestroy) if (frame.IsEnabled(s)) s.OnJumpTargetDestroy(frame, entity); }
    public void OnPickupCreated(Pickup* entity) { foreach (var s in _OnPickupCreated) if (frame.IsEnabled(s)) s.OnPickupCreated(frame, entity); }
    public void OnPickupDestroy(Pickup* entity) { foreach (var s in _OnPickupDestroy) if (frame.IsEnabled(s)) s.OnPickupDestroy(frame, entity); }
    public void OnPlayerCharacterCreated(PlayerCharacter* entity) { foreach (var s in _OnPlayerCharacterCreated) if (frame.IsEnabled(s)) s.OnPlayerCharacterCreated(frame, entity); }
    public void OnPlayerCharacterDestroy(PlayerCharacter* entity) { foreach (var s in _OnPlayerCharacterDestroy) if (frame.IsEnabled(s)) s.OnPlayerCharacterDestroy(frame, entity); }
    public void OnTailColliderCreated(TailCollider* entity) { foreach (var s in _OnTailColliderCreated) if (frame.IsEnabled(s)) s.OnTailColliderCreated(frame, entity); }
    public void OnTailColliderDestroy(TailCollider* entity) { foreach (var s in _OnTailColliderDestroy) if (frame.IsEnabled(s)) s.OnTailColliderDestroy(frame, entity); }
    public void OnHeadColliderCreated(HeadCollider* entity) { foreach (var s in _OnHeadColliderCreated) if (frame.IsEnabled(s)) s.OnHeadColliderCreated(frame, entity); }
    public void OnHeadColliderDestroy(HeadCollider* entity) { foreach (var s in _OnHeadColliderDestroy) if (frame.IsEnabled(s)) s.OnHeadColliderDestroy(frame, entity); }
    public void OnCollisionDynamic(ref DynamicCollisionInfo info) { foreach (var s in _OnCollisionDynamic) if (frame.IsEnabled(s)) s.OnCollisionDynamic(frame, ref info); }
    public void OnCollisionStatic(ref StaticCollisionInfo info) { foreach (var s in _OnCollisionStatic) if (frame.IsEnabled(s)) s.OnCollisionStatic(frame, ref info); }
    public void OnCollisionDynamicJumpTriggerPlayerCharacter(JumpTrigger* jumpTrigger, PlayerCharacter* character, ref DynamicCollisionInfo info) { foreach (var s in _OnCollisionDynamicJumpTriggerPlayerCharacter) if (frame.IsEnabled(s)) s.OnCollisionDynamicJumpTriggerPlayerCharacter(frame, jumpTrigger, character, ref info); }
    public void OnCollisionDynamicPickupPlayerCharacter(Pickup* pickup, PlayerCharacter* character, ref DynamicCollisionInfo info) { foreach (var s in _OnCollisionDynamicPickupPlayerCharacter) if (frame.IsEnabled(s)) s.OnCollisionDynamicPickupPlayerCharacter(frame, pickup, character, ref info); }
    public void OnCollisionDynamicPlayerCharacterPlayerCharacter(PlayerCharacter* character1, PlayerCharacter* character2, ref DynamicCollisionInfo info) { foreach (var s in _OnCollisionDynamicPlayerCharacterPlayerCharacter) if (frame.IsEnabled(s)) s.OnCollisionDynamicPlayerCharacterPlayerCharacter(frame, character1, character2, ref info); }
    public void OnTriggerDynamic(ref DynamicCollisionInfo info) { foreach (var s in _OnTriggerDynamic) if (frame.IsEnabled(s)) s.OnTriggerDynamic(frame, ref info); }
    public void OnTriggerStatic(ref StaticCollisionInfo info) { foreach (var s in _OnTriggerStatic) if (frame.IsEnabled(s)) s.OnTriggerStatic(frame, ref info); }
    public void OnTriggerDynamicJumpTriggerPlayerCharacter(JumpTrigger* jumpTrigger, PlayerCharacter* character, ref DynamicCollisionInfo info) { foreach (var s in _OnTriggerDynamicJumpTriggerPlayerCharacter) if (frame.IsEnabled(s)) s.OnTriggerDynamicJumpTriggerPlayerCharacter(frame, jumpTrigger, character, ref info); }
    public void OnTriggerDynamicPickupPlayerCharacter(Pickup* pickup, PlayerCharacter* character, ref DynamicCollisionInfo info) { foreach (var s in _OnTriggerDynamicPickupPlayerCharacter) if (frame.IsEnabled(s)) s.OnTriggerDynamicPickupPlayerCharacter(frame, pickup, character, ref info); }
    public void OnTriggerDynamicPlayerCharacterPlayerCharacter(PlayerCharacter* character1, PlayerCharacter* character2, ref DynamicCollisionInfo info) { foreach (var s in _OnTriggerDynamicPlayerCharacterPlayerCharacter) if (frame.IsEnabled(s)) s.OnTriggerDynamicPlayerCharacterPlayerCharacter(frame, character1, character2, ref info); }
    public void OnNavMeshTargetReached(NavAgent* agent, Entity* entity, ref bool resetAgent) { foreach (var s in _OnNavMeshTargetReached) if (frame.IsEnabled(s)) s.OnNavMeshTargetReached(frame, agent, entity, ref resetAgent); }
    public void OnNavMeshWaypointReached(NavAgent* agent, Entity* entity, Fix2 waypoint, int waypointFlags, ref bool resetAgent) { foreach (var s in _OnNavMeshWaypointReached) if (frame.IsEnabled(s)) s.OnNavMeshWaypointReached(frame, agent, entity, waypoint, waypointFlags, ref resetAgent); }
    public void OnNavMeshSearchFailed(NavAgent* agent, Entity* entity, ref bool resetAgent) { foreach (var s in _OnNavMeshSearchFailed) if (frame.IsEnabled(s)) s.OnNavMeshSearchFailed(frame, agent, entity, ref resetAgent); }
    public void OnNavMeshUpdateSteering(NavAgent* agent, Entity* entity, SteeringData* data) { foreach (var s in _OnNavMeshUpdateSteering) if (frame.IsEnabled(s)) s.OnNavMeshUpdateSteering(frame, agent, entity, data); }
    public void OnNavMeshUpdateAvoidance(NavAgent* agentA, Entity* entityA, NavAgent* agentB, Entity* entityB, AvoidanceData* data) { foreach (var s in _OnNavMeshUpdateAvoidance) if (frame.IsEnabled(s)) s.OnNavMeshUpdateAvoidance(frame, agentA, entityA, agentB, entityB, data); }
    public void OnNavMeshCanAvoid(NavAgent* agentA, Entity* entityA, NavAgent* agentB, Entity* entityB, ref bool canAvoid) { foreach (var s in _OnNavMeshCanAvoid) if (frame.IsEnabled(s)) s.OnNavMeshCanAvoid(frame, agentA, entityA, agentB, entityB, ref canAvoid); }
    public void OnNavMeshBeforeComputeAvoidance(NavAgent* agentA, Entity* entityA, NavAgent* agentB, Entity* entityB, ref bool ignoreAvoidanceA, ref bool ignoreAvoidanceB) { foreach (var s in _OnNavMeshBeforeComputeAvoidance) if (frame.IsEnabled(s)) s.OnNavMeshBeforeComputeAvoidance(frame, agentA, entityA, agentB, entityB, ref ignoreAvoidanceA, ref ignoreAvoidanceB); }
    public void OnNavMeshPostProcessAvoidanceCandidates(NavAgent* agent, Entity* entity, ref Fix2[] vos, ref int voCount) { foreach (var s in _OnNavMeshPostProcessAvoidanceCandidates) if (frame.IsEnabled(s)) s.OnNavMeshPostProcessAvoidanceCandidates(frame, agent, entity, ref vos, ref voCount); }
}

[StructLayout(LayoutKind.Sequential, Pack = 1), Record(37)]
public readonly record struct EntityRefGrass(int Index, int Version)
{
    public static EntityRefGrass None => default;
    public static implicit operator EntityRef(EntityRefGrass r) => new(r.Index, r.Version, 1);
    public static implicit operator EntityRefGrass(EntityRef r) => r.Type switch
    {
        0 => default,
        1 => new(r.Index, r.Version),
        _ => throw new InvalidCastException($"entity_ref can't be converted to EntityRefGrass, it has type {(EntityTypes)r.Type}"),
    };
    public override int GetHashCode() => unchecked((37 * 31 + Index) * 31 + Version);
}

[StructLayout(LayoutKind.Sequential, Pack = 1), Record(41)]
public readonly record struct EntityRefInteractableObstacle(int Index, int Version)
{
    public static EntityRefInteractableObstacle None => default;
    public static implicit operator EntityRef(EntityRefInteractableObstacle r) => new(r.Index, r.Version, 2);
    public static implicit operator EntityRefInteractableObstacle(EntityRef r) => r.Type switch
    {
        0 => default,
        2 => new(r.Index, r.Version),
        _ => throw new InvalidCastException($"entity_ref can't be converted to EntityRefInteractableObstacle, it has type {(EntityTypes)r.Type}"),
    };
    public override int GetHashCode() => unchecked((41 * 31 + Index) * 31 + Version);
}

[StructLayout(LayoutKind.Sequential, Pack = 1), Record(43)]
public readonly record struct EntityRefJumpTrigger(int Index, int Version)
{
    public static EntityRefJumpTrigger None => default;
    public static implicit operator EntityRef(EntityRefJumpTrigger r) => new(r.Index, r.Version, 3);
    public static implicit operator EntityRefJumpTrigger(EntityRef r) => r.Type switch
    {
        0 => default,
        3 => new(r.Index, r.Version),
        _ => throw new InvalidCastException($"entity_ref can't be converted to EntityRefJumpTrigger, it has type {(EntityTypes)r.Type}"),
    };
    public override int GetHashCode() => unchecked((43 * 31 + Index) * 31 + Version);
}

[StructLayout(LayoutKind.Sequential, Pack = 1), Record(47)]
public readonly record struct EntityRefJumpTarget(int Index, int Version)
{
    public static EntityRefJumpTarget None => default;
    public static implicit operator EntityRef(EntityRefJumpTarget r) => new(r.Index, r.Version, 4);
    public static implicit operator EntityRefJumpTarget(EntityRef r) => r.Type switch
    {
        0 => default,
        4 => new(r.Index, r.Version),
        _ => throw new InvalidCastException($"entity_ref can't be converted to EntityRefJumpTarget, it has type {(EntityTypes)r.Type}"),
    };
    public override int GetHashCode() => unchecked((47 * 31 + Index) * 31 + Version);
}

[StructLayout(LayoutKind.Sequential, Pack = 1), Record(53)]
public readonly record struct EntityRefPickup(int Index, int Version)
{
    public static EntityRefPickup None => default;
    public static implicit operator EntityRef(EntityRefPickup r) => new(r.Index, r.Version, 5);
    public static implicit operator EntityRefPickup(EntityRef r) => r.Type switch
    {
        0 => default,
        5 => new(r.Index, r.Version),
        _ => throw new InvalidCastException($"entity_ref can't be converted to EntityRefPickup, it has type {(EntityTypes)r.Type}"),
    };
    public override int GetHashCode() => unchecked((53 * 31 + Index) * 31 + Version);
}

[StructLayout(LayoutKind.Sequential, Pack = 1), Record(59)]
public readonly record struct EntityRefPlayerCharacter(int Index, int Version)
{
    public static EntityRefPlayerCharacter None => default;
    public static implicit operator EntityRef(EntityRefPlayerCharacter r) => new(r.Index, r.Version, 6);
    public static implicit operator EntityRefPlayerCharacter(EntityRef r) => r.Type switch
    {
        0 => default,
        6 => new(r.Index, r.Version),
        _ => throw new InvalidCastException($"entity_ref can't be converted to EntityRefPlayerCharacter, it has type {(EntityTypes)r.Type}"),
    };
    public override int GetHashCode() => unchecked((59 * 31 + Index) * 31 + Version);
}

[StructLayout(LayoutKind.Sequential, Pack = 1), Record(61)]
public readonly record struct EntityRefTailCollider(int Index, int Version)
{
    public static EntityRefTailCollider None => default;
    public static implicit operator EntityRef(EntityRefTailCollider r) => new(r.Index, r.Version, 7);
    public static implicit operator EntityRefTailCollider(EntityRef r) => r.Type switch
    {
        0 => default,
        7 => new(r.Index, r.Version),
        _ => throw new InvalidCastException($"entity_ref can't be converted to EntityRefTailCollider, it has type {(EntityTypes)r.Type}"),
    };
    public override int GetHashCode() => unchecked((61 * 31 + Index) * 31 + Version);
}

[StructLayout(LayoutKind.Sequential, Pack = 1), Record(67)]
public readonly record struct EntityRefHeadCollider(int Index, int Version)
{
    public static EntityRefHeadCollider None => default;
    public static implicit operator EntityRef(EntityRefHeadCollider r) => new(r.Index, r.Version, 8);
    public static implicit operator EntityRefHeadCollider(EntityRef r) => r.Type switch
    {
        0 => default,
        8 => new(r.Index, r.Version),
        _ => throw new InvalidCastException($"entity_ref can't be converted to EntityRefHeadCollider, it has type {(EntityTypes)r.Type}"),
    };
    public override int GetHashCode() => unchecked((67 * 31 + Index) * 31 + Version);
}

public sealed unsafe partial class Frame
{
    public Grass* CreateGrass() => Create<Grass>();
    public Grass* GetGrass(EntityRefGrass r) => Get<Grass>(r);
    public void DestroyGrass(Grass* e) => Destroy(e);
    public void DestroyGrass(EntityRefGrass r) => Destroy(GetGrass(r));
    public Live<Grass> GetAllGrass(bool excludeCulled = false) => All<Grass>(excludeCulled);
    public InteractableObstacle* CreateInteractableObstacle() => Create<InteractableObstacle>();
    public InteractableObstacle* GetInteractableObstacle(EntityRefInteractableObstacle r) => Get<InteractableObstacle>(r);
    public void DestroyInteractableObstacle(InteractableObstacle* e) => Destroy(e);
    public void DestroyInteractableObstacle(EntityRefInteractableObstacle r) => Destroy(GetInteractableObstacle(r));
    public Live<InteractableObstacle> GetAllInteractableObstacles(bool excludeCulled = false) => All<InteractableObstacle>(excludeCulled);
    public JumpTrigger* CreateJumpTrigger() => Create<JumpTrigger>();
    public JumpTrigger* GetJumpTrigger(EntityRefJumpTrigger r) => Get<JumpTrigger>(r);
    public void DestroyJumpTrigger(JumpTrigger* e) => Destroy(e);
    public void DestroyJumpTrigger(EntityRefJumpTrigger r) => Destroy(GetJumpTrigger(r));
    public Live<JumpTrigger> GetAllJumpTriggers(bool excludeCulled = false) => All<JumpTrigger>(excludeCulled);
    public JumpTarget* CreateJumpTarget() => Create<JumpTarget>();
    public JumpTarget* GetJumpTarget(EntityRefJumpTarget r) => Get<JumpTarget>(r);
    public void DestroyJumpTarget(JumpTarget* e) => Destroy(e);
    public void DestroyJumpTarget(EntityRefJumpTarget r) => Destroy(GetJumpTarget(r));
    public Live<JumpTarget> GetAllJumpTargets(bool excludeCulled = false) => All<JumpTarget>(excludeCulled);
    public Pickup* CreatePickup() => Create<Pickup>();
    public Pickup* GetPickup(EntityRefPickup r) => Get<Pickup>(r);
    public void DestroyPickup(Pickup* e) => Destroy(e);
    public void DestroyPickup(EntityRefPickup r) => Destroy(GetPickup(r));
    public Live<Pickup> GetAllPickups(bool excludeCulled = false) => All<Pickup>(excludeCulled);
    public PlayerCharacter* CreatePlayerCharacter() => Create<PlayerCharacter>();
    public PlayerCharacter* GetPlayerCharacter(EntityRefPlayerCharacter r) => Get<PlayerCharacter>(r);
    public void DestroyPlayerCharacter(PlayerCharacter* e) => Destroy(e);
    public void DestroyPlayerCharacter(EntityRefPlayerCharacter r) => Destroy(GetPlayerCharacter(r));
    public Live<PlayerCharacter> GetAllPlayerCharacters(bool excludeCulled = false) => All<PlayerCharacter>(excludeCulled);
    public TailCollider* CreateTailCollider() => Create<TailCollider>();
    public TailCollider* GetTailCollider(EntityRefTailCollider r) => Get<TailCollider>(r);
    public void DestroyTailCollider(TailCollider* e) => Destroy(e);
    public void DestroyTailCollider(EntityRefTailCollider r) => Destroy(GetTailCollider(r));
    public Live<TailCollider> GetAllTailColliders(bool excludeCulled = false) => All<TailCollider>(excludeCulled);
    public HeadCollider* CreateHeadCollider() => Create<HeadCollider>();
    public HeadCollider* GetHeadCollider(EntityRefHeadCollider r) => Get<HeadCollider>(r);
    public void DestroyHeadCollider(HeadCollider* e) => Destroy(e);
    public void DestroyHeadCollider(EntityRefHeadCollider r) => Destroy(GetHeadCollider(r));
    public Live<HeadCollider> GetAllHeadColliders(bool excludeCulled = false) => All<HeadCollider>(excludeCulled);
}
