using System.Buffers;
using System.IO.Pipelines;
using System.Net;
using System.Net.Security;
using System.Net.Sockets;
using System.Net.WebSockets;

namespace Zorvanta.Protocol;

/// <summary>A connection over the network. Background tasks copy the data between the stream and the pipes.</summary>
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

    /// <summary>Completes when the socket is closed, some time after the connection was disposed.</summary>
    public Task Ended { get; }

    /// <summary>
    /// Opens an unencrypted stream to a server, which can be encrypted before it becomes a <see cref="StreamConnection"/>.
    /// </summary>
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

    /// <summary>Creates a connection that sends each packet as one binary message.</summary>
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
                // The flush may have to wait until the owner has read some data.
                var flushing = received.FlushAsync();
                Ring();
                if ((await flushing).IsCompleted) break;
            }
        }
        catch (Exception error) when (IsLoss(error))
        {
            // A broken connection is treated like a closed one.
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
            // The receiving side reports the lost connection.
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
