using System.Runtime.InteropServices;

namespace Zorvanta.Server.Serving;

/// <summary>
/// How long the calling thread has worked. What it waits for the processor, on a busy machine, is nobody's fault and not
/// counted where the system tells the difference.
/// </summary>
sealed class WorkClock(TimeProvider time)
{
    const int ThreadTimeOnLinux = 3, ThreadTimeOnMac = 16;

    // Whoever brings a clock of his own decides what takes time.
    readonly int? threadTime = time != TimeProvider.System ? null
        : OperatingSystem.IsLinux() ? ThreadTimeOnLinux : OperatingSystem.IsMacOS() ? ThreadTimeOnMac : null;

    public TimeSpan Now => threadTime is { } clock && clock_gettime(clock, out var used) == 0
        ? TimeSpan.FromSeconds(used.Seconds) + TimeSpan.FromMicroseconds(used.Nanoseconds / 1000.0)
        : time.GetElapsedTime(0);

    [DllImport("libc")]
    static extern int clock_gettime(int clock, out Time time);

    readonly record struct Time(nint Seconds, nint Nanoseconds);
}
