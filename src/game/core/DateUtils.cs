namespace Velmora.Game.Core;

/// <summary>Points in time.</summary>
public static class DateUtils
{
    /// <summary>Milliseconds since the beginning of 1970, with fractions.</summary>
    public static double GetUnixTimeNow() => (DateTime.UtcNow - DateTime.UnixEpoch).TotalMilliseconds;
}
