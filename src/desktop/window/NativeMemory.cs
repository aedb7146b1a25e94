using System.Runtime.InteropServices;
using SkiaSharp;

namespace Zorvanta.Desktop.Window;

/// <summary>
/// Makes Linux return freed memory to the system. Pictures are created and freed by the megabyte, and without this, hundreds of
/// unused megabytes would stay allocated after an hour.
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
            // Smaller C libraries return memory by themselves.
        }
    }

    /// <summary>Returns the free memory between used blocks to the system, and clears Skia's cache of shadows.</summary>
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
            // Smaller C libraries return memory by themselves.
        }
    }

    [LibraryImport("libc", EntryPoint = "malloc_trim")]
    private static partial int Trim(nint left);

    [LibraryImport("libc", EntryPoint = "mallopt")]
    private static partial int Set(int parameter, int value);
}
