namespace Velmora.Sim;

/// <summary>What a bot's state graph hears from the rules.</summary>
public static class BotEvents
{
    public const byte RoundOver = 1;
}
