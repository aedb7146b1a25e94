using System.Net;
using System.Net.NetworkInformation;
using System.Net.Sockets;
using Microsoft.Extensions.Logging.Abstractions;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Net;
using Zorvanta.Protocol;
using Zorvanta.Server;

namespace Zorvanta.Game.Tests.Net;

public sealed class TcpConnectionFactoryTest : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory("factory").FullName;
    readonly KnownServers knownServers;

    public TcpConnectionFactoryTest() => knownServers = new(new GameSettings { DataFolder = folder });

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Fact]
    public async Task RemoteConnectionsAreEncryptedAndTheServerIsRecognised()
    {
        string address = OwnAddress(), copy = Directory.CreateDirectory(Path.Combine(folder, "copy")).FullName;
        int port;
        using (var server = new GameServer(Path.Combine(folder, "a"), new StoppedClock(), NullLogger.Instance))
        {
            port = server.Listen(IPAddress.Any, 0);
            await Visit(server, To("127.0.0.1", port));
            await Visit(server, To(address, port));
            server.Operator.Run($"backup {Path.Combine(copy, "server.db")}");
            while (!File.Exists(Path.Combine(copy, "server.db"))) await Task.Yield();
        }
        foreach (string place in (string[])["a", "copy"])
        {
            using var sameAgain = new GameServer(Path.Combine(folder, place), new StoppedClock(), NullLogger.Instance);
            sameAgain.Listen(IPAddress.Any, port);
            await Visit(sameAgain, To(address, port));
        }
        using (var impostor = new GameServer(Path.Combine(folder, "b"), new StoppedClock(), NullLogger.Instance))
        {
            impostor.Listen(IPAddress.Any, port);
            await Assert.ThrowsAnyAsync<Exception>(() => To(address, port).Open());
            Assert.True(knownServers.HasMetStranger);
        }
        using var dumb = new TcpListener(IPAddress.Any, port);
        dumb.Start();
        var call = To(address, port).Open();
        (await dumb.AcceptTcpClientAsync(TestContext.Current.CancellationToken)).Dispose();
        await Assert.ThrowsAnyAsync<Exception>(() => call);
        Assert.False(knownServers.HasMetStranger);
    }

    [Fact]
    public async Task AServerWithoutEncryptionIsNotPrivate()
    {
        using var listener = new TcpListener(IPAddress.Any, 0);
        listener.Start();
        var stop = TestContext.Current.CancellationToken;
        _ = Task.Run(async () =>
        {
            while (true)
            {
                using var caller = await listener.AcceptTcpClientAsync(stop);
                await caller.GetStream().WriteAsync("what?"u8.ToArray(), stop);
            }
        }, stop);
        var factory = To(OwnAddress(), ((IPEndPoint)listener.LocalEndpoint).Port);

        using var connection = await factory.Open();

        Assert.False(connection.IsPrivate);
    }

    TcpConnectionFactory To(string host, int port)
    {
        var settings = new GameSettings { ServerName = host, ServerPort = port, DataFolder = folder };
        return new(new SFSConfig(settings), knownServers) { Patience = TimeSpan.FromMinutes(10) };
    }

    static async Task Visit(GameServer server, TcpConnectionFactory factory)
    {
        using var connection = await factory.Open();
        Assert.True(connection.IsPrivate);
        connection.Send(Packet.Write(Message.System(SystemAction.Handshake)));
        Message? answer;
        while (!connection.TryReceive(out answer))
        {
            Assert.True(connection.IsOpen, "The server hung up.");
            server.Advance();
            await Task.Yield();
        }
        Assert.Equal(SystemAction.Handshake, answer.SystemAction);
    }

    /// <summary>An address of this machine that counts as a remote one.</summary>
    static string OwnAddress() => NetworkInterface.GetAllNetworkInterfaces()
        .Where(network => network.OperationalStatus == OperationalStatus.Up)
        .SelectMany(network => network.GetIPProperties().UnicastAddresses)
        .Select(known => known.Address)
        .FirstOrDefault(address => address.AddressFamily == AddressFamily.InterNetwork && !IPAddress.IsLoopback(address))
        ?.ToString() ?? SkipWithoutNetwork();

    static string SkipWithoutNetwork()
    {
        Assert.Skip("This machine has no address in a network.");
        return "";
    }

    /// <summary>With this clock no client is ever too slow, however busy the machine is.</summary>
    sealed class StoppedClock : TimeProvider
    {
        public override long GetTimestamp() => 0;

        public override ITimer CreateTimer(TimerCallback callback, object? state, TimeSpan dueTime, TimeSpan period) =>
            base.CreateTimer(callback, state, Timeout.InfiniteTimeSpan, Timeout.InfiniteTimeSpan);
    }
}
