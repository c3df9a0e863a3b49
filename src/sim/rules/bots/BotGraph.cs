namespace Velmora.Sim;

/// <summary>A role's way of thinking. Each bot's place in it lives in its <see cref="PlayerCharacter.Machine"/>.</summary>
public sealed class BotGraph : Asset
{
    /// <summary>The event that sends every bot to rest.</summary>
    public const byte RoundOver = 1;

    public required StateGraph States { get; init; }

    public static unsafe void Tell(Frame f, PlayerCharacter* bot, byte named) =>
        f.Assets.Find<BotGraph>(bot->Machine.Graph)?.States.Send(f, &bot->Entity, ref bot->Machine, named);
}
