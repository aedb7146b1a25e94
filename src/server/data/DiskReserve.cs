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

    readonly string file;

    public DiskReserve(string folder, ILogger log)
    {
        file = Path.Combine(folder, "server.reserve");
        try
        {
            // Some file systems would compress zeros.
            File.WriteAllBytes(file, RandomNumberGenerator.GetBytes(Size));
            OwnFiles.Protect(file);
        }
        catch (IOException error)
        {
            log.LogWarning("The disk is nearly full: {Reason}", error.Message);
            Dispose();
        }
    }

    public void Dispose() => File.Delete(file);
}
