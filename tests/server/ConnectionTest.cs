/*
 * Tests a client and the server together through a Table, which holds the server and a clock that
 * the tests move by hand. A test connects guests, makes something happen on the server or the
 * clock, lets the table work with Turn or Until, and then compares what a guest heard. Heard keeps
 * growing during a test, so the expected lists fix the order and the number of messages as well as
 * their text.
 */
using System.Net;
using Zorvanta.Protocol;

namespace Zorvanta.Server.Tests;

public sealed class ConnectionTest : IDisposable
{
    readonly Table table = new();

    public void Dispose() => table.Dispose();

    public static TheoryData<string> Lines => ["memory", "tcp", "websocket"];

    [Theory]
    [MemberData(nameof(Lines))]
    public void EveryLineCarriesTheSame(string line)
    {
        var stop = TestContext.Current.CancellationToken;
        // Port 0 makes the system choose a free port, so test runs don't collide.
        var port = table.Server.Listen(IPAddress.Loopback, 0);
        var guest = table.Connect(line switch
        {
            "tcp" => StreamConnection.OpenTcp("127.0.0.1", port, stop),
            "websocket" => StreamConnection.OpenWebSocket(new($"ws://127.0.0.1:{port}/BlueBox/websocket"), stop),
            _ => null,
        });
        table.Login(guest);

        // More than one read takes, and compressed on the way.
        var text = string.Concat(Enumerable.Range(0, 50_000));
        var session = table.Server.Sessions.Single();
        session.Respond("long", new SfsObject { ["t"] = text });
        guest.Client.Request("Dtr", []);
        table.Until(() => guest.Heard.Count == 2);
        // The message pushed by the server must come before the answer to the later request.
        Assert.Equal([$"long {{\"t\":\"{text}\"}}", "Dtx {\"A\":\"\\\"2026-01-01T00:00:00Z\\\"\"}"], guest.Heard);

        session.Disconnect("game_error");
        table.Until(() => guest.Heard.Count == 4);
        Assert.Equal(["sdx {\"a\":\"game_error\"}", "lost: Kick"], guest.Heard[2..]);
        Assert.Empty(table.Server.Sessions);
    }

    [Fact]
    public void LagIsTheMeanOfTheLastTwo()
    {
        var guest = table.Login();
        guest.Client.StartLagMonitor();
        // The lags 100, 200 and 300 give 100, then (100 + 200) / 2 = 150, then (200 + 300) / 2 =
        // 250. A mean of all three would end at 200.
        foreach (var lag in new[] { 100, 200, 300 })
        {
            table.Time.Pass(TimeSpan.FromSeconds(4));
            guest.Client.ProcessNext();
            table.Time.Pass(TimeSpan.FromMilliseconds(lag));
            table.Turn();
        }

        Assert.Equal(["lag 100", "lag 150", "lag 250"], guest.Heard);
    }

    [Fact]
    public void SilentClientsAreLetGo()
    {
        var guest = table.Connect();
        using var stranger = table.Server.Connect();
        Assert.Equal(2, table.Server.Sessions.Count);

        table.Time.Pass(TimeSpan.FromMinutes(2));
        table.Turn();
        Assert.Single(table.Server.Sessions);
        // The guest has heard of no loss, so the session that ended is the stranger's, who sent
        // nothing.
        Assert.Empty(guest.Heard);

        table.Time.Pass(TimeSpan.FromMinutes(10));
        table.Turn();
        table.Turn();
        Assert.Equal(["lost: Idle"], guest.Heard);
    }

    [Fact]
    public void MaintenanceIsAnnouncedToThoseWithoutAMatch()
    {
        var (idle, playing) = (table.Login(), table.Login());
        table.Server.Rooms.Join(table.Server.Sessions[1], table.Server.Rooms.Create("m1", 2));

        table.Server.AnnounceMaintenance();
        table.Turn();

        Assert.Equal(["Sumanx {}"], idle.Heard);
        Assert.Equal(["joined m1"], playing.Heard);
    }
}
