using System.Runtime.InteropServices;

namespace Zorvanta.Desktop;

static partial class Terminal
{
    const int OfWhoeverStartedUs = -1;

    /// <summary>
    /// Connects the program to the console from which it was started. Otherwise Windows would show none of its output there.
    /// Without such a console, for example when started by its icon, nothing happens.
    /// </summary>
    public static void Join()
    {
        if (OperatingSystem.IsWindows()) AttachConsole(OfWhoeverStartedUs);
    }

    [LibraryImport("kernel32")]
    [return: MarshalAs(UnmanagedType.Bool)]
    private static partial bool AttachConsole(int process);
}
