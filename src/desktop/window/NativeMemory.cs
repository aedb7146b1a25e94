using System.Runtime.InteropServices;
using SkiaSharp;

namespace Zorvanta.Desktop.Window;

/// <summary>
/// Pictures come and go by the megabyte. Linux would keep the room of those that are gone for others to come, which in an hour
/// makes hundreds of megabytes that nothing uses.
/// </summary>
static partial class NativeMemory
{
    const int TrimThreshold = -1, MmapThreshold = -3, MostArenas = -8;

    public static void KeepLittle()
    {
        if (!OperatingSystem.IsLinux()) return;
        try
        {
            Set(MmapThreshold, 128 * 1024);
            Set(TrimThreshold, 256 * 1024);
            Set(MostArenas, 4);
        }
        catch (EntryPointNotFoundException)
        {
            // The small C libraries give it back by themselves.
        }
    }

    /// <summary>Gives back what lies free between things that are in use, and what Skia keeps for shadows to come.</summary>
    public static void GiveBackWhatIsFree()
    {
        SKGraphics.PurgeResourceCache();
        if (!OperatingSystem.IsLinux()) return;
        try
        {
            Trim(0);
        }
        catch (EntryPointNotFoundException)
        {
            // As above.
        }
    }

    [LibraryImport("libc", EntryPoint = "malloc_trim")]
    private static partial int Trim(nint left);

    [LibraryImport("libc", EntryPoint = "mallopt")]
    private static partial int Set(int parameter, int value);
}
