using System.Diagnostics;

namespace Zorvanta.Contract;

/// <summary>Files and folders that nobody but their owner may open, and what becomes of damaged ones.</summary>
public static class OwnFiles
{
    /// <summary>Where a player's own files stand, and the server's if it is told no other folder.</summary>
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
    /// Virus scanners and backups hold a file for a moment, above all one that has just changed: what they keep from it is tried
    /// again for a few seconds.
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
                // Once more.
            }
        }
    }

    /// <summary>The file is as good as before, but another program has it open.</summary>
    public static bool IsInUse(Exception error) => error is IOException && (OperatingSystem.IsWindows()
        ? (error.HResult & 0xFFFF) is SharingViolation or LockViolation
        : error.HResult is WouldBlock or WouldBlockOnMac);

    public static byte[] Read(string path) => WhenFree(() => File.ReadAllBytes(path));

    /// <summary>Takes the place of a file that is there already, and only when all is written.</summary>
    public static void Write(string path, Action<Stream> write) => WhenFree(() =>
    {
        Replace(path, write);
        return true;
    });

    /// <summary>
    /// The same for a file that other programs change, too: one after the other, so that each can keep what the one before has
    /// written.
    /// </summary>
    /// <param name="waits">Without it, it is false at once if another program has the file open.</param>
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

    /// <summary>Gives a damaged file, and those that belong to it, a name that none has yet; returns it.</summary>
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
            // What Windows says when another program has the old file open.
            throw new IOException(error.Message, SharingViolation);
        }
    }

    static void Protect(string path, UnixFileMode mode)
    {
        if (OperatingSystem.IsWindows()) return;
        var present = File.GetUnixFileMode(path);
        // A folder for everybody, such as the one for temporary files, stays one.
        if ((present & ~mode) == 0 || present.HasFlag(UnixFileMode.StickyBit)) return;
        try
        {
            File.SetUnixFileMode(path, mode);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            // Another's folder, or a drive that knows no owners: there is nothing to protect it with.
        }
    }
}
