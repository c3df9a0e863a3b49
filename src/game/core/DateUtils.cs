using System.Globalization;

namespace Velmora.Game.Core;

/// <summary>Points in time, and lengths in milliseconds.</summary>
public static class DateUtils
{
    /// <summary>Milliseconds since the beginning of 1970, with fractions.</summary>
    public static double GetUnixTimeNow() => (DateTime.UtcNow - DateTime.UnixEpoch).TotalMilliseconds;
    public static DateTime GetTimeNowAfterMillis(double milliseconds) => DateTime.Now.AddMilliseconds(milliseconds);
    public static double GetMillisFromTime(int hours, int minutes, int seconds) => GetLongMillisFromTime(hours, minutes, seconds);
    public static long GetLongMillisFromTime(int hours, int minutes, int seconds) => ((hours * 60L + minutes) * 60 + seconds) * 1000;
    public static string ToFullString(DateTime time, string format) => time.ToString(format, CultureInfo.InvariantCulture);
}
