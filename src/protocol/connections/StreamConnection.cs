using System.Buffers;
using System.IO.Pipelines;
using System.Net;
using System.Net.Security;
using System.Net.Sockets;
using System.Net.WebSockets;

namespace Zorvanta.Protocol;

/// <summary>A connection over the network. Reading and writing go on beside the game, between the stream and the pipes.</summary>
public sealed class StreamConnection : PipeConnection
{
    /// <summary>How long a closed connection may take to deliver what was sent before.</summary>
    static readonly TimeSpan Farewell = TimeSpan.FromSeconds(5);

    readonly Stream stream;
    readonly CancellationTokenSource ending = new();

    public StreamConnection(Stream stream)
        : this(stream, new Pipe(new(useSynchronizationContext: false)), CreateOutgoing()) { }

    StreamConnection(Stream stream, Pipe incoming, Pipe outgoing)
        : base(incoming.Reader, outgoing.Writer, IsEncryptedOrLocal(stream))
    {
        this.stream = stream;
        Ended = Task.WhenAll(Task.Run(() => Receive(incoming.Writer)), Task.Run(() => Send(outgoing.Reader)));
    }

    /// <summary>Done when the line is given back to the system, some time after the connection was closed.</summary>
    public Task Ended { get; }

    /// <summary>The bare line to a server, to be encrypted before it becomes a connection.</summary>
    public static async Task<NetworkStream> Dial(string host, int port, CancellationToken cancellation = default)
    {
        var socket = new Socket(SocketType.Stream, ProtocolType.Tcp) { NoDelay = true };
        try
        {
            await socket.ConnectAsync(host, port, cancellation);
            return new(socket, ownsSocket: true);
        }
        catch
        {
            socket.Dispose();
            throw;
        }
    }

    /// <summary>Every write of a packet becomes one binary message.</summary>
    public static StreamConnection FromWebSocket(WebSocket socket) =>
        new(WebSocketStream.Create(socket, WebSocketMessageType.Binary, Farewell));

    public static bool IsEncryptedOrLocal(Stream stream) => stream is SslStream ||
        stream is NetworkStream { Socket.RemoteEndPoint: IPEndPoint end } && IPAddress.IsLoopback(end.Address);

    public override void Dispose()
    {
        base.Dispose();
        ending.CancelAfter(Farewell);
    }

    async Task Receive(PipeWriter received)
    {
        try
        {
            while (await stream.ReadAsync(received.GetMemory()) is > 0 and var count)
            {
                received.Advance(count);
                // It may have to wait until something has been read.
                var flushing = received.FlushAsync();
                Ring();
                if ((await flushing).IsCompleted) break;
            }
        }
        catch (Exception error) when (IsLoss(error))
        {
            // The line broke: for the owner that is the same as a line that was closed.
        }
        finally
        {
            await received.CompleteAsync();
            Ring();
        }
    }

    async Task Send(PipeReader waiting)
    {
        try
        {
            while (true)
            {
                var result = await waiting.ReadAsync();
                var buffer = result.Buffer;
                while (Packet.TryTake(ref buffer, out var packet))
                {
                    await stream.WriteAsync(packet.IsSingleSegment ? packet.First : packet.ToArray(), ending.Token);
                    NoteTaken(packet.Length);
                }
                waiting.AdvanceTo(buffer.Start, buffer.End);
                if (result.IsCompleted) break;
            }
        }
        catch (Exception error) when (IsLoss(error))
        {
            // As above; the receiving side reports it.
        }
        finally
        {
            await waiting.CompleteAsync();
            await stream.DisposeAsync();
        }
    }

    static bool IsLoss(Exception error) =>
        error is IOException or SocketException or WebSocketException or ObjectDisposedException or OperationCanceledException;
}
