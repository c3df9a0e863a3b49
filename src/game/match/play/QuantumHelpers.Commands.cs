using Velmora.Game.Net;
using Velmora.Game.Net.Schema;
using Velmora.Lockstep;
using Velmora.Sim;

namespace Velmora.Game.Match.Play;

// What this machine tells the match beside its input.
public static unsafe partial class QuantumHelpers
{
    /// <summary>Tells everybody who plays here.</summary>
    public static void SendLocalRuntimePlayerData(RunningMatch game)
    {
        var player = PhotonUtils.GetRuntimePlayerFromProperties(Online.Client.LocalPlayer.Properties, "");
        foreach (int slot in game.LocalSlots)
        {
            player.LocalPlayerIndex = slot;
            PhotonUtils.SetLocalPlayerIndex(slot);
            game.SendPlayerData(slot, RuntimePlayer.ToByteArray(player));
        }
    }

    /// <param name="playerWhoSentCommand">Actor numbers, both.</param>
    public static void SendBotTakeoverCommand(int playerWhoSentCommand, int playerWhoLeft) =>
        MatchRunner.Game!.SendCommand(new BotTakeOverCommand(playerWhoSentCommand, playerWhoLeft));

    /// <summary>Sends a bot command for each character that is played here, or for each that is not.</summary>
    public static void SendQuantumCommand<T>(bool isLocalPlayerCommand) where T : Command
    {
        if (MatchRunner.Game is not { } game) return;
        foreach (var character in ((Frame)game.Current).GetAllPlayerCharacters())
            if (game.IsLocal(character->Fields.PlayerId.Index) == isLocalPlayerCommand && CommandFor(typeof(T), character->EntityIndex) is { } command)
                game.SendCommand(command);
    }

    /// <summary>Null for commands that need more than one player.</summary>
    static Command? CommandFor(Type type, int player) =>
        type == typeof(StartBotCommand) ? new StartBotCommand((byte)player) :
        type == typeof(ResumeGameCommand) ? new ResumeGameCommand(player) :
        type == typeof(PauseBotCommand) ? new PauseBotCommand(player) : null;
}
