namespace Velmora.Sim;

/// <summary>The orders that players may attach to a tick. Their numbers on the wire follow from this list.</summary>
public static class CommandSetup
{
    public static CommandSet CreateCommands() => new(
        () => new SendEmoteCommand(), () => new LoadedSceneCommand(), () => new BotTakeOverCommand(),
        () => new StartBotCommand(), () => new PauseBotCommand(), () => new ResumeGameCommand());
}

public sealed class SendEmoteCommand : Command
{
    public int playerId, emoteId, animalType;
    public override void Serialize(BitStream s) { s.Serialize(ref playerId); s.Serialize(ref emoteId); s.Serialize(ref animalType); }
}

/// <summary>The sender has loaded the map.</summary>
public sealed class LoadedSceneCommand(byte playerId) : Command
{
    public byte PlayerId = playerId;
    public LoadedSceneCommand() : this(0) { }
    public override void Serialize(BitStream s) => s.Serialize(ref PlayerId);
}

/// <summary>Tells that a player has left for good. No rule reads it: the server's word counts.</summary>
public sealed class BotTakeOverCommand(int playerWhoSentCommandId, int playerWhoLeft) : Command
{
    public int PlayerWhoSentCommandId = playerWhoSentCommandId, PlayerWhoLeft = playerWhoLeft;
    public BotTakeOverCommand() : this(0, 0) { }
    public override void Serialize(BitStream s) { s.Serialize(ref PlayerWhoSentCommandId); s.Serialize(ref PlayerWhoLeft); }
}

/// <summary>An order that lets a player's character play on.</summary>
public interface IReleasesPlayer { int Player { get; } }

public sealed class StartBotCommand(byte playerId) : Command, IReleasesPlayer
{
    int IReleasesPlayer.Player => PlayerId;
    public byte PlayerId = playerId;
    public StartBotCommand() : this(0) { }
    public override void Serialize(BitStream s) => s.Serialize(ref PlayerId);
}

/// <summary>No rule reads it.</summary>
public sealed class PauseBotCommand(int actualPlayerId) : Command
{
    public int ActualPlayerId = actualPlayerId;
    public PauseBotCommand() : this(0) { }
    public override void Serialize(BitStream s) => s.Serialize(ref ActualPlayerId);
}

/// <summary>A lost player is back: the match goes on.</summary>
public sealed class ResumeGameCommand(int playerId) : Command, IReleasesPlayer
{
    int IReleasesPlayer.Player => PlayerId;
    public int PlayerId = playerId;
    public ResumeGameCommand() : this(0) { }
    public override void Serialize(BitStream s) => s.Serialize(ref PlayerId);
}
