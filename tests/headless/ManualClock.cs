namespace Zorvanta.Headless;

/// <summary>A clock that moves only when it is told to.</summary>
/// <param name="hour">At which the first day of 2026 begins for it.</param>
public sealed class ManualClock(int hour = 12) : TimeProvider
{
    DateTimeOffset now = new(2026, 1, 1, hour, 0, 0, TimeSpan.Zero);

    public TimeZoneInfo Zone { get; set; } = TimeZoneInfo.Utc;

    /// <summary>How far somebody has set the clock since it began; what is measured goes on undisturbed.</summary>
    public TimeSpan Correction { get; set; }

    /// <summary>How much later it is each time that somebody looks: whatever happens takes its time then, as with a slow disk.</summary>
    public TimeSpan Pace { get; set; }

    public override TimeZoneInfo LocalTimeZone => Zone;

    public override long TimestampFrequency => TimeSpan.TicksPerSecond;

    public void Advance(double seconds) => Advance(TimeSpan.FromSeconds(seconds));

    public void Advance(TimeSpan span) => now += span;

    public override DateTimeOffset GetUtcNow() => now + Correction;

    public override long GetTimestamp() => (now += Pace).Ticks;
}
