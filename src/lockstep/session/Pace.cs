namespace Velmora.Lockstep;

/// <summary>Time in ticks.</summary>
readonly record struct Pace(int TicksPerSecond)
{
    public int Whole(TimeSpan time) => (int)(time.Ticks * TicksPerSecond / TimeSpan.TicksPerSecond);
    /// <summary>How much of the tick that has begun is over, from 0 to below 1.</summary>
    public Fix Rest(TimeSpan time) => Fix.Ratio(time.Ticks * TicksPerSecond % TimeSpan.TicksPerSecond, TimeSpan.TicksPerSecond);
    public TimeSpan TimeOf(int tick) => new(tick * TimeSpan.TicksPerSecond / TicksPerSecond);
}
