using Velmora.Lockstep;

namespace Velmora.Sim.Tests;

/// <summary>Published byte forms and hashes: players and saved games of one version depend on them.</summary>
public class ByteFormTests
{
    [Fact]
    public void Inputs_take_49_bytes()
    {
        var stream = BitStream.Writer(1024);
        var input = new Input
        {
            Player = 4, RawMovement = new(Fix.Half, -1), Movement = new(0, -1), MovementType = MovementType.Sprint,
            LookAngle = -Fix.Pi, Eat = true, IsAutoMoving = true,
        };
        Input.Write(stream, input);
        Assert.Equal("00800000000000000000ffffffffffff00000000000000000000ffffffffffff03000000c1dbfcffffffffff2d00000000", Hex(stream.Written));
        Assert.Equal(input, Input.Read(BitStream.Reader(stream.Written)));
        Assert.Equal(49, Input.Size);
    }

    [Fact]
    public void A_start_configuration_is_the_same_everywhere()
    {
        var config = new RuntimeConfig
        {
            Seed = -7, Map = "Mara", RecordingFlags = RecordingFlags.Default, GameMode = GameMode.ZombieTag, RoundTimeLimit = 60, ScoreLimit = 2,
            TeamCount = 2, TimeNotPresentLimit = 20, TargetPlayers = 6, RealPlayersInRoom = 2, FoodTargetCount = 3,
            IsRankedMatch = true, CheckConnectivity = true, RandomizeRoleAfter2Rounds = true,
            BotPlayerInfo = [new()
            {
                PlayerIndex = 5, Team = Team.Team1, SelectedPrey = AnimalType.Elephant, SelectedPredator = AnimalType.Bear, Difficulty = BotDifficulty.Hard,
            }],
        };
        var bytes = RuntimeConfig.ToByteArray(config);
        Assert.Equal("f9ffffff08009ac2e4c20e00000008000000f000000008000000080000005000000018000000080000000c000000480d000000280000000800000060000000680000001000000000", Hex(bytes));
        Assert.Equivalent(config, RuntimeConfig.FromByteArray(bytes), strict: true);

        Assert.Equal(46, RuntimeConfig.ToByteArray(new()).Length);
        Assert.Equal(50, RuntimeConfig.ToByteArray(new() { Map = "", SimulationConfig = "" }).Length);
    }

    [Fact]
    public void Player_data_keeps_null_and_empty_texts_apart()
    {
        var player = new RuntimePlayer
        {
            PlayerName = "Ké", PlayerID = "", LocalPlayerIndex = 3, RankPoints = -1, AvatarIcon = 7, Team = Team.Team1,
            SelectedPrey = AnimalType.Giraffe, SelectedPredator = AnimalType.Bear, SelectedPreySkin = "s1",
            BotType = BotType.HFSM, Difficulty = BotDifficulty.Hard, PreyHFSMRoot = "P", PredatorBlackboardInitializer = "Q",
        };
        var bytes = RuntimePlayer.ToByteArray(player);
        Assert.Equal("06009686530100000000000c000000fcffffff1f0000000400000020000000340000001000988b19000000200000002000006a010051", Hex(bytes));
        Assert.Equivalent(player, RuntimePlayer.FromByteArray([.. bytes, 1, 2, 3, 4]), strict: true);
    }

    public static TheoryData<Command, string> Commands => new()
    {
        { new SendEmoteCommand { playerId = 4, emoteId = 2, animalType = 13 }, "010004000000020000000d000000" },
        { new LoadedSceneCommand(3), "020003" },
        { new BotTakeOverCommand(1, 2), "03000100000002000000" },
        { new StartBotCommand(9), "040009" },
        { new PauseBotCommand(6), "050006000000" },
        { new ResumeGameCommand(-1), "0600ffffffff" },
    };

    [Theory, MemberData(nameof(Commands), DisableDiscoveryEnumeration = true)]
    public void A_command_starts_with_its_number(Command command, string bytes)
    {
        var set = CommandSetup.CreateCommands();
        Assert.Equal(bytes, Hex(set.Encode(command)));
        Assert.Equivalent(command, set.Decode(Convert.FromHexString(bytes)), strict: true);
    }

    [Fact]
    public unsafe void Hashes_are_the_published_ones()
    {
        PickupManager none = default;
        Assert.Equal(
            [37, 4250, 4682, 3378, 519256, 506447, -1794546369],
            [
                new EventRoundStart().GetHashCode(),
                new EventChangeGameState { _NewGameState = GameState.WaitForRoundStart }.GetHashCode(),
                new EventBotHasTakenOver { _ShouldForceStart = true }.GetHashCode(),
                new EventPlayerReconnected { _RestartCount = -1 }.GetHashCode(),
                new EventCharacterRanIntoStatic { _PlayerEntityRef = new EntityRefPlayerCharacter(2, 4) }.GetHashCode(),
                default(EntityRef).GetHashCode(),
                RecordLayout.Of<PickupManager>().Hash((byte*)&none),
            ]);
    }

    [Theory]
    [InlineData("half a billion bots", 44, 0xFF, 46)]
    [InlineData("fewer bots than none", 45, 0x07, 46)]
    [InlineData("an early end", 0, 0, 45)]
    public void Damaged_configurations_are_refused(string _, int at, byte value, int length)
    {
        var bytes = RuntimeConfig.ToByteArray(new());
        bytes[at] = value;
        Assert.ThrowsAny<SystemException>(() => RuntimeConfig.FromByteArray(bytes[..length]));
    }

    static string Hex(ReadOnlySpan<byte> bytes) => Convert.ToHexStringLower(bytes);
}
