using System.Diagnostics;
using Velmora.Realtime.Server;

namespace Velmora.Server;

/// <summary>The status line: who is there, and what it costs.</summary>
sealed class Usage
{
    readonly Process process = Process.GetCurrentProcess();
    readonly Stopwatch watch = Stopwatch.StartNew();
    TimeSpan busy;
    long bytesIn, bytesOut;

    /// <summary>Shares and rates are those since the last call.</summary>
    public string Describe(ServerStatus now)
    {
        process.Refresh();
        double seconds = watch.Elapsed.TotalSeconds;
        watch.Restart();
        double core = (process.TotalProcessorTime - busy) / TimeSpan.FromSeconds(seconds);
        double rateIn = (now.BytesIn - bytesIn) / seconds, rateOut = (now.BytesOut - bytesOut) / seconds;
        (busy, bytesIn, bytesOut) = (process.TotalProcessorTime, now.BytesIn, now.BytesOut);
        return $"{now.Players} players, {now.Rooms} rooms, {now.Matches} matches; {rateIn / 1000:F0} kB/s in, {rateOut / 1000:F0} out; " +
            $"{core:P0} of a core, {process.WorkingSet64 >> 20} MB";
    }
}
