using System.Runtime.InteropServices;

namespace Zorvanta.Server.Serving;

/// <summary>
/// Measures how long the calling thread has worked. Time that it waits for a processor on a busy machine isn't counted, where the
/// system supports this.
/// </summary>
sealed class WorkClock(TimeProvider time)
{
    const int ThreadTimeOnLinux = 3, ThreadTimeOnMac = 16;

    // A given clock, as in tests, decides how much time has passed.
    readonly int? threadTime = time != TimeProvider.System ? null
        : OperatingSystem.IsLinux() ? ThreadTimeOnLinux : OperatingSystem.IsMacOS() ? ThreadTimeOnMac : null;

    public TimeSpan Now => threadTime is { } clock && clock_gettime(clock, out var used) == 0
        ? TimeSpan.FromSeconds(used.Seconds) + TimeSpan.FromMicroseconds(used.Nanoseconds / 1000.0)
        : time.GetElapsedTime(0);

    [DllImport("libc")]
    static extern int clock_gettime(int clock, out Time time);

    readonly record struct Time(nint Seconds, nint Nanoseconds);
}
