namespace Zorvanta.Server.Tests;

/// <summary>
/// A clock that measures work by the memory it allocates, so that it takes equally long on every machine, busy or not. The work
/// of other threads takes no time.
/// </summary>
sealed class LaborClock : TimeProvider
{
    const double BytesPerSecond = 1e9;

    readonly int thread = Environment.CurrentManagedThreadId;
    double seconds;
    long? counted;

    public override long TimestampFrequency => TimeSpan.TicksPerSecond;

    public TimeSpan Now => TimeSpan.FromSeconds(seconds);

    public void Advance(TimeSpan span) => seconds += span.TotalSeconds;

    public void Work(Action work)
    {
        counted = GC.GetAllocatedBytesForCurrentThread();
        work();
        GetTimestamp();
        counted = null;
    }

    public override long GetTimestamp()
    {
        if (counted is { } before && thread == Environment.CurrentManagedThreadId)
        {
            counted = GC.GetAllocatedBytesForCurrentThread();
            seconds += (counted.Value - before) / BytesPerSecond;
        }
        return Now.Ticks;
    }

    public override DateTimeOffset GetUtcNow() => new DateTimeOffset(2026, 1, 1, 0, 0, 0, TimeSpan.Zero) + Now;
}
