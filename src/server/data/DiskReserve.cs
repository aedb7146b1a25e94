using System.Security.Cryptography;
using Microsoft.Extensions.Logging;
using Zorvanta.Contract;

namespace Zorvanta.Server.Data;

/// <summary>
/// A file that takes up space while the server runs, and is deleted when it stops. So the running matches and the last results can
/// be stored even if the disk is full.
/// </summary>
sealed class DiskReserve : IDisposable
{
    const int Size = 4_000_000;

    readonly string folder;

    public DiskReserve(string folder, ILogger log)
    {
        this.folder = folder;
        try
        {
            // Some file systems would compress zeros.
            File.WriteAllBytes(FileIn(folder), RandomNumberGenerator.GetBytes(Size));
            OwnFiles.Protect(FileIn(folder));
        }
        catch (IOException error)
        {
            log.LogWarning("The disk is nearly full: {Reason}", error.Message);
            Dispose();
        }
    }

    /// <summary>
    /// Deletes the file. A killed server leaves it, and on a full disk the next one needs its space to open the data.
    /// </summary>
    public static void Release(string folder) => File.Delete(FileIn(folder));

    public void Dispose() => Release(folder);

    static string FileIn(string folder) => Path.Combine(folder, "server.reserve");
}
