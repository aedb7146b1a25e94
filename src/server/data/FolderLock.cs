using Zorvanta.Contract;

namespace Zorvanta.Server.Data;

/// <summary>Keeps a second server out of a folder: each would take the other's matches for its own unfinished ones.</summary>
sealed class FolderLock : IDisposable
{
    readonly FileStream file;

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
            throw new FolderInUseException($"Another server is at work with the data in {folder}.", error);
        }
        OwnFiles.Protect(path);
    }

    public void Dispose() => file.Dispose();
}
