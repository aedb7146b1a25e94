using System.Runtime.InteropServices;
using Microsoft.Win32.SafeHandles;
using Zorvanta.Contract;

namespace Zorvanta.Server.Data;

/// <summary>
/// Keeps a second server out of a folder. Each would take the other's running matches for its own interrupted ones.
/// </summary>
sealed class FolderLock : IDisposable
{
    const int Exclusive = 2, AtOnce = 4;

    /// <summary>The flag O_CLOEXEC: child processes don't inherit the handle.</summary>
    static readonly int NotForChildren = OperatingSystem.IsMacOS() ? 0x1000000 : 0x80000;

    readonly FileStream file;
    readonly SafeFileHandle? folder;

    /// <exception cref="FolderInUseException"/>
    public FolderLock(string folder)
    {
        string path = Path.Combine(folder, "server.lock");
        try
        {
            file = OwnFiles.WhenFree(() => new FileStream(path, FileMode.OpenOrCreate, FileAccess.Read, FileShare.None));
        }
        catch (IOException error) when (File.Exists(path))
        {
            throw InUse(error);
        }
        OwnFiles.Protect(path);
        if (OperatingSystem.IsWindows()) return;
        // On these systems an open file can be deleted, and the next server would create a new one. So lock the folder, too.
        this.folder = new(open(folder, NotForChildren), ownsHandle: true);
        try
        {
            // A child process that is just starting holds the lock for a moment.
            OwnFiles.WhenFree(() => flock(this.folder, Exclusive | AtOnce) == 0
                ? true : throw new IOException(Marshal.GetLastPInvokeErrorMessage(), Marshal.GetLastPInvokeError()));
        }
        catch (IOException refusal)
        {
            // Some file systems don't support such locks.
            if (!OwnFiles.IsInUse(refusal)) return;
            Dispose();
            throw InUse(refusal);
        }

        FolderInUseException InUse(Exception error) =>
            new($"Another server is at work with the data in {folder}.", error);
    }

    public void Dispose()
    {
        file.Dispose();
        folder?.Dispose();
    }

    [DllImport("libc")]
    static extern int open(string path, int flags);

    [DllImport("libc", SetLastError = true)]
    static extern int flock(SafeFileHandle file, int operation);
}
