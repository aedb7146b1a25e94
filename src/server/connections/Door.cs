/*
 * Listens on one port and turns each accepted socket into a PipeConnection that the owner collects
 * with TryTake. AcceptAll registers every socket in callers and starts a Welcome task for it,
 * which looks at the first byte, completes the TLS or WebSocket handshake if there is one, and
 * puts the result into arrivals. Slow or failing clients therefore hold up neither the accepting
 * loop nor the thread that calls TryTake. Dispose ends the loop and pending handshakes through the
 * shared token, then closes what nobody has taken.
 */
using System.Collections.Concurrent;
using System.Net;
using System.Net.Security;
using System.Net.Sockets;
using System.Security.Cryptography.X509Certificates;
using Microsoft.Extensions.Logging;
using Zorvanta.Protocol;

namespace Zorvanta.Server.Connections;

/// <summary>Accepts clients from the network: by TCP, plain or encrypted, and by WebSocket, all on the same port.</summary>
sealed class Door : IDisposable
{
    /// <summary>How long a client may take to show which protocol it speaks.</summary>
    public static readonly TimeSpan Patience = TimeSpan.FromSeconds(10);

    /// <summary>
    /// The sizes of the system's buffers for received and sent bytes. Clients need little, and attackers could fill the memory
    /// with larger ones.
    /// </summary>
    const int HeardAhead = 32_768, SaidAhead = 65_536;

    const byte FirstOfHttp = (byte)'G';
    /// <summary>
    /// TLS clients begin with a handshake record, whose type is this byte. A plain client mustn't
    /// begin with it or with a G, as it would get the wrong handshake.
    /// </summary>
    const byte FirstOfTls = 0x16;

    readonly X509Certificate2 certificate;
    /// <summary>
    /// With 200 callers waiting from one place, the next one from there pushes out that place's
    /// oldest.
    /// </summary>
    readonly Callers callers = new(most: 2000, mostFromOnePlace: 200);
    readonly TcpListener listener;
    readonly TimeProvider time;
    readonly ILogger log;
    readonly CancellationTokenSource closing = new();
    readonly ConcurrentQueue<(PipeConnection Connection, IPAddress Address)> arrivals = [];

    public Door(IPEndPoint address, X509Certificate2 certificate, TimeProvider time, ILogger log)
    {
        (this.certificate, this.time, this.log) = (certificate, time, log);
        listener = new(address);
        LimitBuffers(listener.Server);
        listener.Start(backlog: 1024);
        _ = Task.Run(AcceptAll);
    }

    /// <summary>Sets the buffer sizes. All connections that the listener accepts inherit them.</summary>
    public static void LimitBuffers(Socket listener) =>
        (listener.ReceiveBufferSize, listener.SendBufferSize) = (HeardAhead, SaidAhead);

    /// <summary>
    /// Asks the listener, so that an address with port 0 gives the port that the system has chosen.
    /// </summary>
    public int Port => ((IPEndPoint)listener.LocalEndpoint).Port;

    public bool TryTake(out (PipeConnection Connection, IPAddress Address) arrived) => arrivals.TryDequeue(out arrived);

    public void Dispose()
    {
        // Cancelled before the listener is disposed, so that the loop finds its token set and
        // ends.
        closing.Cancel();
        listener.Dispose();
        while (arrivals.TryDequeue(out var arrived)) arrived.Connection.Dispose();
    }

    async Task AcceptAll()
    {
        while (!closing.IsCancellationRequested)
        {
            try
            {
                var socket = await listener.AcceptSocketAsync(closing.Token);
                if (socket.RemoteEndPoint is not IPEndPoint { Address: var address })
                {
                    socket.Dispose();
                    continue;
                }
                // One span covers the first byte and the handshake together. Callers may cancel it
                // earlier to make room; Welcome disposes it.
                var patience = new CancellationTokenSource(Patience, time);
                // Added here and not in the task, so that the callers stand in the order of their arrival.
                callers.Add(Origins.PlaceOf(address), patience);
                _ = Task.Run(() => Welcome(socket, address, patience));
            }
            catch (SocketException error)
            {
                log.LogWarning("A connection could not be accepted: {Reason}", error.Message);
                // Without the pause, an error that persists, such as too few file handles, would
                // keep the loop spinning and fill the log.
                await Task.Delay(100);
            }
            catch (Exception error) when (error is OperationCanceledException or ObjectDisposedException)
            {
                return;
            }
        }
    }

    async Task Welcome(Socket socket, IPAddress address, CancellationTokenSource patience)
    {
        using var ending = CancellationTokenSource.CreateLinkedTokenSource(closing.Token, patience.Token);
        try
        {
            socket.NoDelay = true;
            byte[] first = new byte[1];
            // Peeking leaves the byte in the socket, so that the chosen protocol still reads its
            // message from the start. Zero bytes mean that the client has closed its side.
            if (await socket.ReceiveAsync(first, SocketFlags.Peek, ending.Token) == 0)
                throw new IOException("Closed before the first byte.");
            var stream = new NetworkStream(socket, ownsSocket: true);
            var connection = first[0] switch
            {
                FirstOfHttp => StreamConnection.FromWebSocket(await WebSocketUpgrade.Accept(stream, ending.Token)),
                FirstOfTls => new StreamConnection(await Encrypt(stream, ending.Token)),
                _ => new StreamConnection(stream),
            };
            // From here on the time limit no longer applies, and whoever dequeues the connection
            // has to dispose it.
            arrivals.Enqueue((connection, address));
        }
        catch (Exception error)
        {
            log.LogDebug("A connection was refused: {Reason}", error.Message);
            socket.Dispose();
        }
        finally
        {
            // Removed before it is disposed, as Callers could otherwise cancel a disposed source.
            callers.Remove(patience);
            patience.Dispose();
        }
    }

    async Task<Stream> Encrypt(Stream stream, CancellationToken cancellation)
    {
        // Disposing this stream also closes the inner one, and with it the socket.
        var encrypted = new SslStream(stream);
        await encrypted.AuthenticateAsServerAsync(
            new SslServerAuthenticationOptions { ServerCertificate = certificate }, cancellation);
        return encrypted;
    }
}
