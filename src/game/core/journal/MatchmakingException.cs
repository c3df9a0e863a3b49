namespace Velmora.Game.Core.Journal;

/// <summary>Something went wrong on the way to a match.</summary>
public sealed class MatchmakingException : Exception
{
    public MatchmakingException() { }
    public MatchmakingException(string message) : base($"MatchmakingException: {message}") { }
}
