namespace Zorvanta.Game.Net;

/// <summary>
/// The servers that this device has visited, with the fingerprint of the certificate that each showed at the first visit.
/// Game servers have no authority that vouches for them, so a familiar face is what a player can go by.
/// </summary>
public sealed class KnownServers(string file)
{
    readonly Lock access = new();

    /// <summary>Remembers a new server; false for a known one that has changed its face.</summary>
    public bool Recognise(string address, string fingerprint)
    {
        lock (access)
        {
            string start = address + " ";
            string? known = File.Exists(file) ? File.ReadLines(file).FirstOrDefault(line => line.StartsWith(start, StringComparison.Ordinal)) : null;
            if (known != null) return known == start + fingerprint;
            File.AppendAllText(file, start + fingerprint + "\n");
            return true;
        }
    }
}
