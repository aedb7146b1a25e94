namespace Zorvanta.Server.Tests;

/// <summary>A clock that moves only when the test says so.</summary>
sealed class ManualClock : TimeProvider
{
    DateTimeOffset now = new(2026, 1, 1, 0, 0, 0, TimeSpan.Zero);

    /// <summary>Where the server stands.</summary>
    public TimeZoneInfo Zone { get; set; } = TimeZoneInfo.Utc;

    public override TimeZoneInfo LocalTimeZone => Zone;

    public override long TimestampFrequency => TimeSpan.TicksPerSecond;

    /// <summary>How far somebody has set the clock since it began; what is measured goes on undisturbed.</summary>
    public TimeSpan Correction { get; set; }

    public override DateTimeOffset GetUtcNow() => now + Correction;

    public override long GetTimestamp() => now.Ticks;

    public void Advance(TimeSpan span) => now += span;
}
