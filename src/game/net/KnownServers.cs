using Zorvanta.Contract;

namespace Zorvanta.Game.Net;

/// <summary>
/// The servers that this device has visited, with the fingerprint of the certificate that each showed at the first visit.
/// Game servers have no authority that vouches for them, so a familiar face is what a player can go by.
/// </summary>
public sealed class KnownServers(string file)
{
    readonly Lock access = new();

    public string FileName => file;

    /// <summary>The server's fingerprint; none before the first visit.</summary>
    public string? Find(string address)
    {
        lock (access)
        {
            if (!File.Exists(file)) return null;
            string start = address + " ";
            string[] servers = OwnFiles.WhenFree(() => File.ReadAllLines(file));
            return servers.FirstOrDefault(line => line.StartsWith(start, StringComparison.Ordinal))?[start.Length..];
        }
    }

    public void Add(string address, string fingerprint)
    {
        lock (access)
        {
            using var end = OwnFiles.WhenFree(() => File.AppendText(file));
            end.Write($"{address} {fingerprint}\n");
        }
    }
}
