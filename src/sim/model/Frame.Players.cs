using System.Buffers.Binary;
using System.Runtime.CompilerServices;

namespace Velmora.Sim;

/// <summary>What a player sent about itself, as it came and as it was read.</summary>
public sealed record RuntimePlayerData(int ActorId, byte[] Data, RuntimePlayer Player);

public sealed unsafe partial class Frame
{
    readonly BitStream inputReader = BitStream.Reader(new byte[Input.Size]);
    RuntimePlayerData?[] players = new RuntimePlayerData?[Seats]; // shared with copies: replaced, never changed

    public void SetPlayerInput(int player, Input input) => *GetPlayerInput(player) = input;
    public Input* GetPlayerInput(int player) => (uint)player < Seats
        ? (Input*)Unsafe.AsPointer(ref Global->Inputs[player])
        : throw new ArgumentOutOfRangeException(nameof(player));

    public RuntimePlayer? GetPlayerData(int player) => players[player]?.Player;
    public int? PlayerToActorId(int player) => players[player]?.ActorId;

    /// <summary>Inputs are other machines' claims: impossible ones count as none, and a direction is at most 1 long,
    /// or its sender would outrun everybody.</summary>
    protected override void StoreInputs(TickInputs inputs)
    {
        for (int player = 0; player < PlayerCount; player++)
        {
            var input = Input.Read(inputReader.Reuse(inputs.Input(player)));
            if (!input.IsPossible)
            {
                Simulation.Log($"Received invalid input data from player {player}, could not deserialize.");
                input = default;
            }
            if (input.Movement.Length > Input.LongestMovement) input.Movement = input.Movement.Normalized();
            SetPlayerInput(player, input);
        }
    }

    /// <summary>Takes the player data of this tick: a <see cref="RuntimePlayer"/> and behind it the sender's actor number.</summary>
    protected override void TakePlayerData(TickInputs inputs)
    {
        int arrived = 0;
        for (int player = 0; player < PlayerCount; player++)
        {
            if (inputs.Payloads[player] is not { } bytes || (inputs.Flags[player] & SlotFlags.Command) != 0) continue;
            if (ReadPlayer(player, bytes) is not { } data) continue;
            players = [.. players];
            players[player] = data;
            arrived |= 1 << player;
        }
        for (int player = 0; player < PlayerCount; player++)
            if ((arrived >> player & 1) != 0) Signals.OnPlayerDataSet(player);
    }

    /// <summary>Null for bytes that are no player data, and for data too long to be saved beside everybody else's.</summary>
    RuntimePlayerData? ReadPlayer(int player, byte[] bytes)
    {
        try
        {
            int actor = BinaryPrimitives.ReadInt32LittleEndian(bytes.AsSpan(bytes.Length - sizeof(int)));
            var data = new RuntimePlayerData(actor, bytes, RuntimePlayer.FromByteArray(bytes));
            WritePlayer(BitStream.Writer((PlayersBlockSize - sizeof(int)) / PlayerCount), player, data);
            return data;
        }
        catch (Exception x) when (x is ArgumentException or InvalidDataException or IndexOutOfRangeException)
        {
            Simulation.Log($"player {player} sent player data that cannot be used: {x.Message}");
            return null;
        }
    }

    public override void CopyFrom(FrameBase other)
    {
        base.CopyFrom(other);
        players = ((Frame)other).players;
    }
}
