using Zorvanta.Contract;
using Zorvanta.Game.Kernel;

namespace Zorvanta.Game.Net;

/// <summary>
/// Stores the certificate fingerprint that each server showed at the first connection. No authority signs the certificates of
/// game servers, so the game only checks that a server still shows the same one.
/// </summary>
public sealed class KnownServers(GameSettings settings)
{
    readonly Lock access = new();
    readonly string file = Path.Combine(settings.DataFolder, "known-servers");

    public string FileName => file;

    /// <summary>Whether the server of the last attempt showed another certificate than at the first connection.</summary>
    public bool HasMetStranger { get; set; }

    public bool IsFamiliar(string address, string fingerprint)
    {
        string? known = Find(address);
        if (known == null) Add(address, fingerprint);
        HasMetStranger = known != null && known != fingerprint;
        return !HasMetStranger;
    }

    /// <summary>Returns the server's fingerprint, or null before the first connection.</summary>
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
