using Velmora.Game.Backend.Legacy;

namespace Velmora.Game.Backend.Answers;

/// <summary>Something that the account tells when it is asked. It knows how either service puts it.</summary>
public interface ITold<T> where T : class, ITold<T>
{
    /// <param name="text">The whole answer.</param>
    /// <param name="response">The older service's, if it is at hand.</param>
    /// <returns>Null when the answer does not tell it.</returns>
    static abstract T? Read(string text, LogEventResponse? response);
}
