using System.Runtime.InteropServices;

namespace Zorvanta.Desktop;

static partial class Terminal
{
    const int OfWhoeverStartedUs = -1;

    /// <summary>
    /// A Windows program without a console of its own says nothing where it was started, unless it asks for that. Started by its
    /// icon, there is nobody to ask.
    /// </summary>
    public static void Join()
    {
        if (OperatingSystem.IsWindows()) AttachConsole(OfWhoeverStartedUs);
    }

    [LibraryImport("kernel32")]
    [return: MarshalAs(UnmanagedType.Bool)]
    private static partial bool AttachConsole(int process);
}
