using System.Net;
using System.Net.Sockets;
using System.Net.WebSockets;
using Zorvanta.Protocol;

namespace Zorvanta.Server.Tests;

public sealed class ConnectionTest : IDisposable
{
    readonly Table table = new();

    public static TheoryData<string> Kinds => ["memory", "tcp", "websocket"];

    public void Dispose() => table.Dispose();

    [Theory]
    [MemberData(nameof(Kinds))]
    public void EveryKindOfConnectionCarriesTheSame(string kind)
    {
        var stop = TestContext.Current.CancellationToken;
        int port = table.Server.Listen(IPAddress.Loopback, 0);
        var guest = table.Connect(kind switch
        {
            "tcp" => OpenTcp(port, stop),
            "websocket" => OpenWebSocket(port, stop),
            _ => null,
        });
        table.Login(guest);

        // Too long for a single read, and sent compressed.
        string text = string.Concat(Enumerable.Range(0, 50_000));
        var session = table.Server.Sessions.Single();
        session.Respond("long", new SfsObject { ["t"] = text });
        guest.Client.Request("Dtr", []);
        table.Until(() => guest.Heard.Count == 2);
        Assert.Equal([$"long {{\"t\":\"{text}\"}}", "Dtx {\"A\":\"\\\"2026-01-01T00:00:00Z\\\"\"}"], guest.Heard);

        session.Disconnect("game_error");
        table.Until(() => guest.Heard.Count == 4);
        Assert.Equal(["sdx {\"a\":\"game_error\"}", "lost: Kick"], guest.Heard[2..]);
        Assert.Empty(table.Server.Sessions);
    }

    static async Task<IConnection> OpenTcp(int port, CancellationToken stop) =>
        new StreamConnection(await StreamConnection.Dial("127.0.0.1", port, stop));

    static async Task<IConnection> OpenWebSocket(int port, CancellationToken stop)
    {
        var socket = new ClientWebSocket();
        await socket.ConnectAsync(new($"ws://127.0.0.1:{port}/BlueBox/websocket"), stop);
        return StreamConnection.FromWebSocket(socket);
    }

    [Fact]
    public void LagIsTheMeanOfTheLastTwoMeasurements()
    {
        var guest = table.Login();
        guest.Client.StartLagMonitor();
        foreach (int lag in new[] { 100, 200, 300 })
        {
            table.Clock.Advance(TimeSpan.FromSeconds(4));
            guest.Client.ProcessNext();
            table.Clock.Advance(TimeSpan.FromMilliseconds(lag));
            table.Turn();
        }

        Assert.Equal(["lag 100", "lag 150", "lag 250"], guest.Heard);
    }

    [Fact]
    public void SilentClientsAreDisconnected()
    {
        var (player, talker, late) = (table.Login(), table.Login(), table.Login());
        foreach (var guest in new[] { talker, late }) guest.Client.Logout();
        table.Until(() => late.Heard.Remove("logged out"));
        talker.Client.StartLagMonitor();
        Pass(minutes: 3);
        player.Client.Request("Z", []);
        table.Turn();
        Pass(minutes: 3);
        Assert.Empty(player.Heard);
        Pass(minutes: 2);
        Assert.Equal(["lost: Idle"], player.Heard);

        Pass(minutes: 1);
        table.Login(late);
        Pass(minutes: 3);
        Assert.Empty(late.Heard);
        Assert.Equal("lost: Idle", talker.Heard[^1]);

        void Pass(int minutes)
        {
            for (int turn = 0; turn < 6 * minutes; turn++)
            {
                table.Clock.Advance(TimeSpan.FromSeconds(10));
                table.Turn();
            }
        }
    }

    [Fact]
    public void PlayersStayConnectedWhenTheServersMachineHasSlept()
    {
        var player = table.Login();
        table.Clock.Advance(TimeSpan.FromHours(8));
        table.Turn();
        Assert.Empty(player.Heard);
        Assert.True(player.Client.IsConnected);
    }

    [Theory]
    [InlineData(false, 900, false, true)]
    [InlineData(false, 900, true, false)]
    [InlineData(false, 2_000, false, false)]
    [InlineData(true, 2_000, true, true)]
    [InlineData(true, 100_000, false, false)]
    [InlineData(true, 100_000, true, false)]
    public void MessagesHaveALimitWhichIsLowerBeforeTheLogin(bool isUser, int length, bool isPacked, bool isTaken)
    {
        var connection = table.Server.Connect();
        connection.Send(Packet.Write(Message.System(SystemAction.Handshake)));
        if (isUser) connection.Send(Packet.Write(Message.System(SystemAction.Login, new() { ["zn"] = "car", ["un"] = "" })));
        table.Turn();

        var request = Message.Request("Dtr", new() { ["x"] = new byte[length] });
        connection.Send(Packet.Write(request, isPacked ? 0 : int.MaxValue));
        table.Turn();
        table.Turn();

        Assert.Equal(isTaken ? 1 : 0, table.Server.Sessions.Count);
    }

    [Fact]
    public void ClientsThatDontLogInSoonAreDisconnected()
    {
        using var silent = table.Server.Connect();
        var (stranger, friend) = (table.Connect(), table.Login());
        table.Clock.Advance(TimeSpan.FromSeconds(11));
        table.Turn();
        Assert.Single(table.Server.Sessions);
        Assert.Equal((false, true), (stranger.Client.IsConnected, friend.Client.IsConnected));
    }

    [Fact]
    public void SilentConnectionsDontKeepOthersOut()
    {
        int port = table.Server.Listen(IPAddress.Loopback, 0);
        var silent = Enumerable.Range(0, 300).Select(_ => new TcpClient("127.0.0.1", port)).ToArray();

        table.Login(table.Connect(OpenTcp(port, TestContext.Current.CancellationToken)));

        // The server has closed the first ones.
        Assert.Equal(0, silent[0].GetStream().ReadByte() + 1);
        Array.ForEach(silent, connection => connection.Dispose());
    }

    public static TheoryData<string, Func<int, string>> Troublemakers => new()
    {
        { "one address", _ => "10.0.0.1" },
        { "a customer with many addresses", number => $"10.0.0.{number}" },
        { "a customer with IPv6", number => $"2001:db8:1:{number:x}::1" },
    };

    /// <summary>All of them are logged in with accounts of their own.</summary>
    [Theory]
    [MemberData(nameof(Troublemakers))]
    public void OneTroublemakerCantTakeAllPlaces(string origin, Func<int, string> addressOf)
    {
        const int places = 200;
        table.Server.Crowd.Places = places;
        for (int number = 0; number < places; number++) Come(addressOf(number));
        var neighbour = Come(addressOf(0));
        table.Server.Rooms.Join(table.Server.FindSession(places + 1)!, table.Server.Rooms.Create("match", capacity: 2));
        var others = Enumerable.Range(1, 20).Select(number => Come($"10.1.{number}.1")).ToArray();

        for (int number = 0; number < 2 * places; number++) Come(addressOf(number % places));

        Assert.All([neighbour, .. others], honest => Assert.True(honest.Client.IsConnected, origin));
        Assert.InRange(table.Server.Sessions.Count, places * 9 / 10, places);

        Guest Come(string address)
        {
            var account = table.Server.Accounts.Create($"Player{Guid.NewGuid():N}"[..15])!;
            var guest = table.Connect(Task.FromResult(table.Server.Connect(IPAddress.Parse(address))));
            table.Login(guest, token: table.Server.Accounts.IssueToken(account));
            return guest;
        }
    }

    [Fact]
    public void FloodingAMatchDisconnectsTheSenderAndNotASlowReader()
    {
        var (flood, slow) = (table.Login(), table.Login());
        var room = table.Server.Rooms.Create("m1", capacity: 2);
        foreach (var session in table.Server.Sessions.ToArray()) table.Server.Rooms.Join(session, room);
        table.Turn();
        byte[] noise = new byte[10_000];
        new Random(1).NextBytes(noise);

        for (int sent = 0; sent < 200 && flood.Client.IsConnected; sent++)
        {
            flood.Client.SendObject(new() { ["x"] = noise });
            table.Server.Advance();
            while (flood.Client.ProcessNext()) { }
        }

        Assert.False(flood.Client.IsConnected);
        table.Turn();
        Assert.True(slow.Client.IsConnected);
    }

    [Fact]
    public void ClientsThatDontReadAreDisconnected()
    {
        using var deaf = table.Server.Connect();
        var (session, friend) = (table.Server.Sessions[0], table.Login());
        byte[] noise = new byte[100_000];
        new Random(1).NextBytes(noise);
        for (int sent = 0; sent < 20; sent++) session.Respond("noise", new SfsObject { ["x"] = noise });

        table.Turn();

        Assert.False(session.IsOpen);
        Assert.True(friend.Client.IsConnected);
        Assert.Single(table.Server.Sessions);
    }

    /// <summary>Meanwhile, the answers don't pile up in the server's memory.</summary>
    [Fact]
    public void AClientThatReadsLateGetsAllItsAnswers()
    {
        const int questions = 100;
        string[] players = [.. Enumerable.Range(0, 50).Select(number =>
        {
            long id = table.Server.Accounts.Create($"Player{number}")!.Id;
            table.Server.Players.Add(id, "man", new());
            return $"{id}";
        })];
        using var connection = table.Server.Connect();
        connection.Send(Packet.Write(Message.System(SystemAction.Handshake)));
        connection.Send(Packet.Write(Message.System(SystemAction.Login, new() { ["zn"] = "car", ["un"] = "" })));
        byte[] question = Packet.Write(Message.Request("Pir", new() { ["i"] = players }));
        for (int asked = 0; asked < questions; asked++) connection.Send(question);

        for (int turn = 0; turn < 2 * questions; turn++) table.Turn();
        Assert.InRange(table.Server.Sessions.Single().Untaken, 1, 50_000);

        int answers = 0;
        table.Until(() =>
        {
            while (connection.TryReceive(out var message))
                if (message.IsExtension) answers++;
            return answers == questions;
        });
    }

    [Fact]
    public void MaintenanceIsAnnouncedToAll()
    {
        var (idle, playing) = (table.Login(), table.Login());
        table.Server.Rooms.Join(table.Server.Sessions[1], table.Server.Rooms.Create("m1", 2));

        table.Server.AnnounceMaintenance();
        table.Turn();

        Assert.Equal(["Sumanx {}"], idle.Heard);
        Assert.Equal(["joined m1", "Sumanx {}"], playing.Heard);
    }
}
