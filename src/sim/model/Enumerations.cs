namespace Velmora.Sim;

public enum GameMode { SoloClassic, TeamClassic, ZombieTag, TimedBattle, CustomGame, StatsDemo }

/// <summary>The match's phase.</summary>
public enum GameState
{
    LoadingBuffer, WaitingForPlayers, Countdown, WaitForRoundStart, Running, WaitForRoundEnd,
    RoundEnd, EndOfGame, WaitForBotStart, WaitForReconnect, Resuming,
}

public enum CharacterType { Prey, Predator }

public enum Team { Team0, Team1 }

/// <summary>The order mixes prey and predators: a character's role is its <see cref="CharacterType"/>, never its number here.</summary>
public enum AnimalType
{
    Gazelle, Zebra, Warthog, Lion, Cheetah, Hyena, Wildebeest,
    Crocodile, Giraffe, Hippo, Tiger, Wolf, Elephant, Bear,
}

public enum MovementType { Idle, Sneak, Walk, Sprint, Eating, None }

public enum GrassType { Weak, Normal, Flowery, FallRed, Winter }

public enum GrassSize { Normal, Large }

public enum PickupType { Gold, Gem, Stamina, Speed }

public enum ObstacleType
{
    Tree1, Tree2, PineTree1, PineTree2, TreeBaobabSet, TreeNoLeaves, TreeStumpBig, Torch,
    Cactus1, Cactus2, Cactus3, Rock1, Rock2, GiftSquare, GiftRound, CandyCane,
    Snowman, SnowPenguin, Bridge, Pumpkin, PumpkinTall, LogTunnel, Bonfire,
}

public enum Emote { Cry, Laugh, Taunt }

/// <summary>Who drives a seat; everything but None is a bot.</summary>
public enum BotType { None, HFSM, GOAP }

public enum BotState
{
    Choosing, Chasing, RunningAway, Searching, GoingToGrass, Eating,
    Resting, HeadingToPoint, Rescuing, Caught, Reacting, PickingUp,
}

public enum BotDifficulty { Normal, Easy, Hard }

public enum AutoMoveType { AutoEat }

/// <summary>What an animation clip announced last: a step or a sound that starts or ends.</summary>
public enum AnimationEventType { None, Start, End }

/// <summary>What Zombie Tag gives points for.</summary>
public enum ScoreType { Basic, CaughtPrey, Assist, Survived, SurvivorBonus, ZombieBonus }

/// <summary>What is wrong with a map. Players read these names in the error dialog.</summary>
public enum MapError
{
    DataIsNull, PredatorSpawnPointZero, PreySpawnPointZero, GrassSpawnPointZero,
    TypeMismatch, MapInstanceIsNull, GrassColliderDataError, GrassColliderIndexOutOfBounds,
}

/// <summary>The kinds of entity; 0 stands for none.</summary>
public enum EntityTypes { Grass = 1, InteractableObstacle, JumpTrigger, JumpTarget, Pickup, PlayerCharacter, TailCollider, HeadCollider }

[Flags]
public enum RecordingFlags { None = 0, Input = 1, Checksums = 2, Default = Input | Checksums, All = 255 }
