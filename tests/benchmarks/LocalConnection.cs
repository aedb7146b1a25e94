using System.Net;
using System.Net.Sockets;
using Zorvanta.Protocol;

namespace Zorvanta.Benchmarks;

static class LocalConnection
{
    /// <summary>Returns the address of a client. Each hundred clients share one, as if they were in the same household.</summary>
    public static IPAddress AddressOf(int number) => new([127, 0, 1, (byte)(1 + number / 100)]);

    /// <summary>
    /// Opens a connection to a server on this machine, which seems to come from the given address, one of 127.x.x.x.
    /// </summary>
    public static async Task<StreamConnection> Open(int port, IPAddress from)
    {
        var socket = new Socket(SocketType.Stream, ProtocolType.Tcp) { NoDelay = true };
        socket.Bind(new IPEndPoint(from, 0));
        await socket.ConnectAsync(IPAddress.Loopback, port);
        return new StreamConnection(new NetworkStream(socket, ownsSocket: true));
    }

    /// <summary>The same for an <see cref="SfsClient"/>.</summary>
    public static async Task<IConnection> Dial(int port, IPAddress from) => await Open(port, from);
}
