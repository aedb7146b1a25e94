namespace Zorvanta.Contract;

/// <summary>Files and folders that nobody but their owner may open, and what becomes of damaged ones.</summary>
public static class OwnFiles
{
    const UnixFileMode FileMode = UnixFileMode.UserRead | UnixFileMode.UserWrite;
    const UnixFileMode FolderMode = FileMode | UnixFileMode.UserExecute;

    public static void CreateFolder(string path)
    {
        Directory.CreateDirectory(path);
        Protect(path, FolderMode);
    }

    /// <summary>Takes the place of a file that is there already, and only when all is written.</summary>
    public static void Write(string path, Action<Stream> write)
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
        File.Move(next, path, overwrite: true);
    }

    public static void Protect(string file) => Protect(file, FileMode);

    /// <summary>Gives a damaged file, and those that belong to it, a name that none has yet; returns it.</summary>
    public static string KeepAside(string file, params ReadOnlySpan<string> endings)
    {
        string aside = file + ".damaged";
        for (int number = 2; File.Exists(aside); number++) aside = $"{file}.damaged-{number}";
        File.Move(file, aside);
        foreach (string ending in endings)
            if (File.Exists(file + ending)) File.Move(file + ending, aside + ending);
        return aside;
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
