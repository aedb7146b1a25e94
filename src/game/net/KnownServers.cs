using Zorvanta.Contract;
using Zorvanta.Game.Kernel;

namespace Zorvanta.Game.Net;

/// <summary>
/// The servers that this device has visited, with the fingerprint of the certificate that each showed at the first visit.
/// Game servers have no authority that vouches for them, so a familiar face is what a player can go by.
/// </summary>
public sealed class KnownServers(GameSettings settings)
{
    readonly Lock access = new();
    readonly string file = Path.Combine(settings.DataFolder, "known-servers");

    public string FileName => file;

    /// <summary>The server that was called last showed another certificate than at the first visit.</summary>
    public bool HasMetStranger { get; set; }

    public bool IsFamiliar(string address, string fingerprint)
    {
        string? known = Find(address);
        if (known == null) Add(address, fingerprint);
        HasMetStranger = known != null && known != fingerprint;
        return !HasMetStranger;
    }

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

    void Add(string address, string fingerprint)
    {
        lock (access)
        {
            using var end = OwnFiles.WhenFree(() => File.AppendText(file));
            end.Write($"{address} {fingerprint}\n");
        }
    }
}
