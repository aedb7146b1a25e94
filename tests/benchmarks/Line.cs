using System.Net;
using System.Net.Sockets;
using Zorvanta.Protocol;

namespace Zorvanta.Benchmarks;

static class Line
{
    /// <summary>One address for each hundred clients, as if they were as many households.</summary>
    public static IPAddress Street(int number) => new([127, 0, 1, (byte)(1 + number / 100)]);

    /// <summary>A line to a server on this machine that seems to come from the given address, one of 127.x.x.x.</summary>
    public static async Task<StreamConnection> Open(int port, IPAddress from)
    {
        var socket = new Socket(SocketType.Stream, ProtocolType.Tcp) { NoDelay = true };
        socket.Bind(new IPEndPoint(from, 0));
        await socket.ConnectAsync(IPAddress.Loopback, port);
        return new StreamConnection(new NetworkStream(socket, ownsSocket: true));
    }

    /// <summary>The same for a game's own client.</summary>
    public static async Task<IConnection> Dial(int port, IPAddress from) => await Open(port, from);
}
