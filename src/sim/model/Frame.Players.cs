using System.Buffers.Binary;
using System.Runtime.CompilerServices;

namespace Velmora.Sim;

/// <summary>What a player sent about itself, as it came and as it was read.</summary>
public sealed record RuntimePlayerData(int ActorId, byte[] Data, RuntimePlayer Player);

public sealed unsafe partial class Frame
{
    /// <summary>Bytes that all players' data may take in a saved frame.</summary>
    private const int PlayersBlockSize = 10240;

    private readonly BitStream inputReader = BitStream.Reader(new byte[Input.Size]);
    private RuntimePlayerData?[] players = new RuntimePlayerData?[GameData.IsPlayerBotSize];   // shared with copies: replaced, never changed

    public void SetPlayerInput(int player, Input input) => *GetPlayerInput(player) = input;
    public Input* GetPlayerInput(int player) => (uint)player < GameData.IsPlayerBotSize
        ? (Input*)Unsafe.AsPointer(ref Global->Inputs[player])
        : throw new ArgumentOutOfRangeException(nameof(player));

    public RuntimePlayer? GetPlayerData(int player) => players[player]?.Player;
    public int? PlayerToActorId(int player) => players[player]?.ActorId;

    protected override void StoreInputs(TickInputs inputs)
    {
        for (int player = 0; player < inputs.Slots; player++) Input.Serialize(GetPlayerInput(player), inputReader.Reuse(inputs.Input(player)));
    }

    /// <summary>Reads the player data of this tick: a <see cref="RuntimePlayer"/> and the sender's actor number behind it.</summary>
    protected override void TakePlayerData(TickInputs inputs)
    {
        int arrived = 0;
        for (int player = 0; player < inputs.Slots; player++)
        {
            if (inputs.Payloads[player] is not { } bytes || (inputs.Flags[player] & SlotFlags.Command) != 0) continue;
            try
            {
                var entry = new RuntimePlayerData(BinaryPrimitives.ReadInt32LittleEndian(bytes.AsSpan(bytes.Length - 4)), bytes, RuntimePlayer.FromByteArray(bytes));
                players = [.. players];
                players[player] = entry;
                arrived |= 1 << player;
            }
            catch (Exception x) when (x is ArgumentException or InvalidDataException or IndexOutOfRangeException)
            {
                Simulation.Log($"player {player} sent data that cannot be read: {x.Message}");
            }
        }
        for (int player = 0; player < inputs.Slots; player++)
            if ((arrived >> player & 1) != 0) Signals.OnPlayerDataSet(player);
    }

    public override void CopyFrom(FrameBase other)
    {
        base.CopyFrom(other);
        players = ((Frame)other).players;
    }
}
