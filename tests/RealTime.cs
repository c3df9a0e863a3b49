using System.Diagnostics;

namespace Velmora.Tests;

/// <summary>Tests with real sockets, threads or processes. They run alone: between busy neighbours they would miss the service's time limits.</summary>
[CollectionDefinition(Name, DisableParallelization = true)]
public sealed class RealTime
{
    public const string Name = "Real time";

    /// <summary>Works until something holds; gives up only when it can no longer be the machine's load.</summary>
    public static void Until(Func<bool> holds, Action work)
    {
        for (var watch = Stopwatch.StartNew(); !holds(); Thread.Sleep(2))
        {
            Assert.True(watch.Elapsed < TimeSpan.FromMinutes(1), "waited for a minute in vain");
            work();
        }
    }
}
