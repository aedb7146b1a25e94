using System.Net;
using System.Net.Sockets;

namespace Zorvanta.Server.Connections;

/// <summary>The origins of all sessions and, for a while, of those that were closed.</summary>
sealed class Origins(TimeProvider time)
{
    /// <summary>How long an origin without sessions is remembered.</summary>
    static readonly TimeSpan Memory = TimeSpan.FromMinutes(15);

    /// <summary>When there are more origins, those without sessions are forgotten at once.</summary>
    const int MostKnown = 50_000;

    /// <summary>
    /// How many leading bits the addresses of one customer have in common. With IPv6, households have 56 or 64 such bits, other
    /// customers 48. With IPv4, a customer may have 256 addresses that begin with the same 24 bits.
    /// </summary>
    const int Household = 56, Customer = 48, OldCustomer = 24;

    readonly Dictionary<IPAddress, Origin> known = [];
    long lastSweep = time.GetTimestamp();

    /// <summary>The origins that have open sessions.</summary>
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

    /// <summary>
    /// Returns the address or, with IPv6, the network of the household, so that all its addresses count as one.
    /// </summary>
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
