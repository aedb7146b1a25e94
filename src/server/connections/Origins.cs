using System.Net;
using System.Net.Sockets;

namespace Zorvanta.Server.Connections;

/// <summary>Knows where everybody comes from, and for a while also where those came from who have left.</summary>
sealed class Origins(TimeProvider time)
{
    /// <summary>Whoever comes back sooner is still known.</summary>
    static readonly TimeSpan Memory = TimeSpan.FromMinutes(15);

    /// <summary>When more are known, those where nobody is any more are forgotten at once.</summary>
    const int MostKnown = 50_000;

    /// <summary>
    /// Bits that all addresses of one customer have in common. Households with IPv6 have 56 or 64 of them, others 48; with
    /// IPv4 a customer may have the 256 addresses that begin alike.
    /// </summary>
    const int Household = 56, Customer = 48, OldCustomer = 24;

    readonly Dictionary<IPAddress, Origin> known = [];
    long lastSweep = time.GetTimestamp();

    /// <summary>Where somebody is now.</summary>
    public IEnumerable<Origin> Present => known.Values.Where(origin => origin.Sessions.Count > 0);

    public Origin Find(IPAddress address)
    {
        if (known.Count >= MostKnown) Forget(TimeSpan.Zero);
        else if (time.GetElapsedTime(lastSweep) > Memory) Forget(Memory);
        var place = PlaceOf(address);
        if (!known.TryGetValue(place, out var origin))
        {
            bool isOld = place.AddressFamily == AddressFamily.InterNetwork;
            known.Add(place, origin = new(place.ToString(), Cut(place, isOld ? OldCustomer : Customer), time));
        }
        return origin;
    }

    /// <summary>The addresses of one household are one place.</summary>
    public static IPAddress PlaceOf(IPAddress address) =>
        address.IsIPv4MappedToIPv6 ? address.MapToIPv4()
        : address.AddressFamily == AddressFamily.InterNetworkV6 ? Cut(address, Household) : address;

    static IPAddress Cut(IPAddress address, int bits)
    {
        byte[] bytes = address.GetAddressBytes();
        bytes.AsSpan(bits / 8).Clear();
        return new(bytes);
    }

    void Forget(TimeSpan after)
    {
        lastSweep = time.GetTimestamp();
        foreach (var (place, origin) in known)
            if (origin.Sessions.Count == 0 && time.GetElapsedTime(origin.LastLeft) >= after) known.Remove(place);
    }
}
