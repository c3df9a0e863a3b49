namespace Velmora.Sim;

/// <summary>Who sits on a seat: the player's name, side, animals and looks, or the kind of bot.</summary>
public sealed partial class RuntimePlayer
{
    const int Capacity = 8192;

    public string? PlayerName;
    /// <summary>The account; null for a bot.</summary>
    public string? PlayerID;
    public int PlayerScore;
    /// <summary>The seat's player slot.</summary>
    public int LocalPlayerIndex;
    public int RankPoints;
    public int AvatarIcon;
    public Team Team;
    public AnimalType SelectedPrey;
    public AnimalType SelectedPredator;
    public string? SelectedPreySkin;
    public string? SelectedPredatorSkin;
    /// <summary>Kept on the client; not sent with the rest.</summary>
    public List<Emote>? PreyEmotes, PredatorEmotes;
    public BotType BotType;
    public BotDifficulty Difficulty;
    public string? PreyHFSMRoot;
    public string? PredatorHFSMRoot;
    public string? PreyBlackboardInitializer;
    public string? PredatorBlackboardInitializer;

    public static byte[] ToByteArray(RuntimePlayer player)
    {
        var stream = BitStream.Writer(Capacity);
        player.Serialize(stream);
        return stream.Written.ToArray();
    }

    /// <summary>Reads from the start; what follows the last field is not looked at.</summary>
    public static RuntimePlayer FromByteArray(byte[] bytes)
    {
        var player = new RuntimePlayer();
        player.Serialize(BitStream.Reader(bytes));
        return player;
    }

    public void Serialize(BitStream stream) => SerializeUserData(stream);

    public void SerializeUserData(BitStream stream)
    {
        stream.Serialize(ref PlayerName);
        stream.Serialize(ref PlayerID);
        stream.Serialize(ref PlayerScore);
        stream.Serialize(ref LocalPlayerIndex);
        stream.Serialize(ref RankPoints);
        stream.Serialize(ref AvatarIcon);
        stream.Serialize(ref Team);
        stream.Serialize(ref SelectedPrey);
        stream.Serialize(ref SelectedPredator);
        stream.Serialize(ref SelectedPreySkin);
        stream.Serialize(ref SelectedPredatorSkin);
        stream.Serialize(ref BotType);
        stream.Serialize(ref Difficulty);
        stream.Serialize(ref PreyHFSMRoot);
        stream.Serialize(ref PredatorHFSMRoot);
        stream.Serialize(ref PreyBlackboardInitializer);
        stream.Serialize(ref PredatorBlackboardInitializer);
    }

    /// <summary>The empty text: there is nothing to diagnose.</summary>
    public string Dump() => "";
    public void SetSkins(string? preySkin, string? predatorSkin) => (SelectedPreySkin, SelectedPredatorSkin) = (preySkin, predatorSkin);
    public string? GetPlayerIdOrBotId() => BotType == BotType.None ? PlayerID : $"BOT.{PlayerName}.{Difficulty}";
    public string GetAnimalsCombined() => $"{SelectedPrey}.{SelectedPredator}";
    public static bool IsNotNullAndNotDefault(RuntimePlayer? player) => player != null;
}
