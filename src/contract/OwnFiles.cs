using System.Diagnostics;

namespace Zorvanta.Contract;

/// <summary>Reads and writes files and folders that only their owner may open, and sets damaged files aside.</summary>
public static class OwnFiles
{
    /// <summary>The default folder for the game's files. The server's default is a folder inside it.</summary>
    public static readonly string Home = Path.Combine(
        Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify),
        "Zorvanta");

    const int SharingViolation = 32, LockViolation = 33, WouldBlock = 11, WouldBlockOnMac = 35;
    const int SecondsOfPatience = 3;

    const UnixFileMode FileMode = UnixFileMode.UserRead | UnixFileMode.UserWrite;
    const UnixFileMode FolderMode = FileMode | UnixFileMode.UserExecute;

    public static void CreateFolder(string path)
    {
        Directory.CreateDirectory(path);
        Protect(path, FolderMode);
    }

    /// <summary>
    /// Retries for a few seconds while another program has the file open. Virus scanners and backups do so for a moment, above
    /// all with a file that has just changed.
    /// </summary>
    public static T WhenFree<T>(Func<T> use)
    {
        for (long start = Stopwatch.GetTimestamp(); ; Thread.Sleep(20))
        {
            try
            {
                return use();
            }
            catch (IOException error) when (IsInUse(error) && Stopwatch.GetElapsedTime(start).TotalSeconds < SecondsOfPatience)
            {
                // Try again.
            }
        }
    }

    /// <summary>Whether the error only means that another program has the file open; the file itself is intact.</summary>
    public static bool IsInUse(Exception error) => error is IOException && (OperatingSystem.IsWindows()
        ? (error.HResult & 0xFFFF) is SharingViolation or LockViolation
        : error.HResult is WouldBlock or WouldBlockOnMac);

    public static byte[] Read(string path) => WhenFree(() => File.ReadAllBytes(path));

    /// <summary>Writes a file, and replaces an existing one only once the new content is complete.</summary>
    public static void Write(string path, Action<Stream> write) => WhenFree(() =>
    {
        Replace(path, write);
        return true;
    });

    /// <summary>
    /// Like <see cref="Write"/>, for a file that several programs change. A lock file lets one change it after the other, so that
    /// each can keep what the others wrote.
    /// </summary>
    /// <param name="waits">Whether to wait while another program has the file open. If not, the result is false in that
    /// case.</param>
    public static bool TryChange(string path, Action<Stream> write, bool waits)
    {
        try
        {
            return waits ? WhenFree(Change) : Change();
        }
        catch (IOException error) when (!waits && IsInUse(error))
        {
            return false;
        }

        bool Change()
        {
            using var turn = new FileStream(path + ".lock", System.IO.FileMode.OpenOrCreate, FileAccess.Read, FileShare.None);
            Replace(path, write);
            return true;
        }
    }

    public static void Protect(string file) => Protect(file, FileMode);

    /// <summary>
    /// Renames a damaged file and the files that belong to it to names that are still free. Returns the new name.
    /// </summary>
    public static string KeepAside(string file, params ReadOnlySpan<string> endings)
    {
        string aside = file + ".damaged";
        string[] all = ["", .. endings];
        for (int number = 2; all.Any(ending => File.Exists(aside + ending)); number++) aside = $"{file}.damaged-{number}";
        File.Move(file, aside);
        foreach (string ending in endings)
            if (File.Exists(file + ending)) File.Move(file + ending, aside + ending);
        return aside;
    }

    static void Replace(string path, Action<Stream> write)
    {
        string next = path + ".new";
        File.Delete(next);
        var options = new FileStreamOptions { Mode = System.IO.FileMode.CreateNew, Access = FileAccess.Write };
        if (!OperatingSystem.IsWindows()) options.UnixCreateMode = FileMode;
        using (var stream = new FileStream(next, options))
        {
            write(stream);
            stream.Flush(flushToDisk: true);
        }
        try
        {
            File.Move(next, path, overwrite: true);
        }
        catch (UnauthorizedAccessException error) when (OperatingSystem.IsWindows())
        {
            // Windows reports this when another program has the old file open.
            throw new IOException(error.Message, SharingViolation);
        }
    }

    static void Protect(string path, UnixFileMode mode)
    {
        if (OperatingSystem.IsWindows()) return;
        var present = File.GetUnixFileMode(path);
        // A shared folder, such as the one for temporary files, stays shared.
        if ((present & ~mode) == 0 || present.HasFlag(UnixFileMode.StickyBit)) return;
        try
        {
            File.SetUnixFileMode(path, mode);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            // The folder belongs to another user, or the drive has no permissions: there is no way to protect it.
        }
    }
}
