namespace Zorvanta.Headless;

/// <summary>A clock that moves only when it is told to.</summary>
/// <param name="hour">The hour of 1 January 2026 at which the clock starts.</param>
public sealed class ManualClock(int hour = 12) : TimeProvider
{
    DateTimeOffset now = new(2026, 1, 1, hour, 0, 0, TimeSpan.Zero);

    public TimeZoneInfo Zone { get; set; } = TimeZoneInfo.Utc;

    /// <summary>How far the clock has been set forward or back. This doesn't affect measured times.</summary>
    public TimeSpan Correction { get; set; }

    /// <summary>How far the clock advances whenever it is read. Work then takes time, as with a slow disk.</summary>
    public TimeSpan Pace { get; set; }

    public override TimeZoneInfo LocalTimeZone => Zone;

    public override long TimestampFrequency => TimeSpan.TicksPerSecond;

    public void Advance(double seconds) => Advance(TimeSpan.FromSeconds(seconds));

    public void Advance(TimeSpan span) => now += span;

    public override DateTimeOffset GetUtcNow() => now + Correction;

    public override long GetTimestamp() => (now += Pace).Ticks;
}
