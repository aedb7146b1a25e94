using System.Runtime.InteropServices;

namespace Zorvanta.Benchmarks;

/// <summary>The processor time of this thread alone, which doesn't depend on how busy the machine is. Linux only.</summary>
static partial class ThreadTime
{
    const int ThisThread = 3;

    public static double Milliseconds =>
        OperatingSystem.IsLinux() && GetTime(ThisThread, out var time) == 0 ? time.Seconds * 1e3 + time.Nanoseconds / 1e6 : 0;

    /// <summary>How long this thread has waited for a free processor.</summary>
    public static double MillisecondsWaited => OperatingSystem.IsLinux()
        && File.ReadAllText("/proc/thread-self/schedstat").Split(' ') is [_, var nanoseconds, ..]
            ? long.Parse(nanoseconds) / 1e6 : 0;

    [LibraryImport("libc", EntryPoint = "clock_gettime")]
    private static partial int GetTime(int clock, out Time time);

    [StructLayout(LayoutKind.Sequential)]
    readonly struct Time
    {
        public readonly nint Seconds, Nanoseconds;
    }
}
