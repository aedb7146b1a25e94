using System.Net;
using System.Net.Sockets;

namespace Zorvanta.Server.Connections;

/// <summary>Knows where everybody comes from, and lets in only so many from one place.</summary>
sealed class Origins(TimeProvider time)
{
    /// <summary>Enough for a school or a whole village behind one address.</summary>
    const int MostConnections = 200;

    /// <summary>Whoever comes back sooner is still known.</summary>
    static readonly TimeSpan Memory = TimeSpan.FromMinutes(15);

    readonly Lock access = new();
    readonly Dictionary<IPAddress, Origin> known = [];
    long lastSweep = time.GetTimestamp();

    /// <summary>Null when as many are here already as may come from there.</summary>
    public Origin? Enter(IPAddress address)
    {
        lock (access)
        {
            Sweep();
            var place = PlaceOf(address);
            if (!known.TryGetValue(place, out var origin)) known.Add(place, origin = new(place.ToString(), time));
            if (origin.Connections == MostConnections) return null;
            origin.Connections++;
            return origin;
        }
    }

    public void Leave(Origin origin)
    {
        lock (access)
        {
            origin.Connections--;
            origin.LastLeft = time.GetTimestamp();
        }
    }

    /// <summary>A customer with IPv6 has billions of addresses; the first half is common to them all.</summary>
    static IPAddress PlaceOf(IPAddress address)
    {
        if (address.IsIPv4MappedToIPv6) return address.MapToIPv4();
        if (address.AddressFamily != AddressFamily.InterNetworkV6) return address;
        byte[] bytes = address.GetAddressBytes();
        bytes.AsSpan(bytes.Length / 2).Clear();
        return new(bytes);
    }

    void Sweep()
    {
        if (time.GetElapsedTime(lastSweep) < Memory) return;
        lastSweep = time.GetTimestamp();
        foreach (var (place, origin) in known)
            if (origin.Connections == 0 && time.GetElapsedTime(origin.LastLeft) > Memory) known.Remove(place);
    }
}
