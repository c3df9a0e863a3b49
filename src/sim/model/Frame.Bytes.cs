using System.Text;

namespace Velmora.Sim;

public sealed partial class Frame
{
    const int PlayersBlockSize = 10240;

    /// <summary>Byte form for snapshots and saved games: the players' data, the globals and the entities.</summary>
    public override void Write(Stream target)
    {
        WriteBlock(target, stream =>
        {
            stream.Count(players.Count(p => p != null), leastBitsPerItem: 0);
            for (int player = 0; player < players.Length; player++)
                if (players[player] is { } data) WritePlayer(stream, player, data);
        });
        base.Write(target);
    }

    /// <summary>Takes a frame over as a whole or, when its bytes are damaged, not at all.</summary>
    public override void Read(ReadOnlySpan<byte> bytes)
    {
        var stream = BitStream.Reader(Block(ref bytes));
        var found = new RuntimePlayerData?[Seats];
        for (int left = stream.Count(0, leastBitsPerItem: 81); left > 0; left--)
        {
            int player = 0, actor = 0;
            byte[]? data = null;
            stream.Serialize(ref player);
            stream.Serialize(ref actor);
            stream.Serialize(ref data);
            if ((uint)player >= Seats || data == null) throw new InvalidDataException("frame: impossible player data");
            found[player] = new(actor, data, new RuntimePlayer());
            found[player]!.Player.SerializeUserData(stream);
        }
        CheckEnd(stream);
        base.Read(bytes);
        players = found;
    }

    static void WritePlayer(BitStream stream, int player, RuntimePlayerData data)
    {
        (int actor, byte[]? bytes) = (data.ActorId, data.Data);
        stream.Serialize(ref player);
        stream.Serialize(ref actor);
        stream.Serialize(ref bytes);
        data.Player.SerializeUserData(stream);
    }

    /// <summary>The whole frame as text, for diagnosis.</summary>
    public string DumpFrame()
    {
        var text = new StringBuilder("RuntimeConfig\n").Append(RuntimeConfig.Dump());
        for (int player = 0; player < players.Length; player++)
            if (players[player] is { } data) text.Append($"RuntimePlayer {player}\n{data.Player.Dump()}\n");
        Describe(text);
        return text.ToString();
    }
}
