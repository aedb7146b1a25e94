using System.Diagnostics;
using System.Net;
using System.Net.Sockets;
using System.Text;
using Zorvanta.Contract;
using Zorvanta.Contract.Account;
using Zorvanta.Protocol;

namespace Zorvanta.Benchmarks;

/// <summary>
/// A client that does what costs the server most, as fast as it can, and reconnects when it is disconnected. It sends packets
/// made beforehand, so that nearly all of the work is the server's.
/// </summary>
sealed class Troublemaker(int port, IPAddress from, Troublemaker.Habit habit)
{
    /// <summary>
    /// The argument that makes this program a crowd of troublemakers. The server's port and the habit follow it. The program
    /// reads one log-in token from each line of its input.
    /// </summary>
    public const string Command = "troublemakers";

    public const int Crowd = 500;

    /// <summary>The player whose password they guess.</summary>
    public const string Victim = "Anna";

    const int CrowdPerAddress = 10;

    /// <summary>The program ends by itself after this time, if the benchmark hasn't ended it.</summary>
    static readonly TimeSpan LongestRun = TimeSpan.FromMinutes(2);

    static readonly byte[] Handshake = Packet.Write(Message.System(SystemAction.Handshake, new()
    {
        ["api"] = "1",
        ["cl"] = "x",
    }));

    /// <summary>What the troublemakers can do. Each habit is created from a troublemaker's number and log-in token.</summary>
    static readonly Dictionary<string, Func<int, string, Habit>> All = new()
    {
        ["do nothing"] = (_, token) => new([Handshake, WriteLogin(token: token)], []),
        ["ask for 30,000 players at once"] = (_, token) => new([Handshake, WriteLogin(token: token)], AskFor(30_000, _ => "")),
        ["ask for 50 players at once"] = (_, token) => new([Handshake, WriteLogin(token: token)], AskFor(50, id => $"{id + 1}")),
        ["send line feeds"] = (_, _) => new([], Encoding.ASCII.GetBytes("G" + new string('\n', 8000))),
        ["only shake hands, 5,000 times"] = (_, _) => new([Handshake], [], Connections: 10),
        ["guess a password"] = (number, _) => new([Handshake], WriteLogin(Victim, $"guess {number}")),
        ["send what is long when unpacked"] = (number, _) =>
            new(number % 2 == 0 ? [Handshake] : [Handshake, WriteLogin()], Packet.Write(
                Message.Request("Dtr", new() { ["x"] = (SfsArray)([.. new SfsValue[2000]]) }), compressAbove: 0)),
        ["change their looks"] = (_, _) => new([Handshake, WriteLogin()], Packet.Write(
            Message.System(SystemAction.UserVariables, new()
            {
                ["vl"] = SfsVariables.OfUser(new() { ["D"] = new string('x', 99) }),
            }))),
        ["begin and never end"] = (_, _) => new([], Handshake[..5]),
    };

    readonly byte[] answers = new byte[65_536];
    Task? opening;
    Socket? connection;

    public static IEnumerable<string> Habits => All.Keys;

    public static void Run(int port, string habit)
    {
        var tokens = new List<string>();
        while (Console.ReadLine() is { Length: > 0 } token) tokens.Add(token);
        var crowd = tokens.SelectMany((token, number) =>
        {
            var one = All[habit](number, token);
            var from = new IPAddress([127, 0, 1, (byte)(1 + number / CrowdPerAddress)]);
            return Enumerable.Range(0, one.Connections).Select(_ => new Troublemaker(port, from, one));
        }).ToArray();
        long started = Stopwatch.GetTimestamp();
        while (Stopwatch.GetElapsedTime(started) < LongestRun)
        {
            foreach (var one in crowd) one.Turn();
            Thread.Sleep(1);
        }
        Environment.Exit(0);
    }

    void Turn()
    {
        if (connection == null)
        {
            Return();
            return;
        }
        try
        {
            if (connection.Poll(0, SelectMode.SelectRead) && connection.Receive(answers) == 0) Leave();
            else if (habit.Harm.Length > 0 && connection.Poll(0, SelectMode.SelectWrite)) connection.Send(habit.Harm);
        }
        catch (SocketException)
        {
            Leave();
        }
    }

    void Leave()
    {
        connection!.Dispose();
        connection = null;
    }

    void Return()
    {
        opening ??= Open();
        if (opening.IsCompleted) opening = null;
    }

    async Task Open()
    {
        var socket = new Socket(SocketType.Stream, ProtocolType.Tcp) { NoDelay = true };
        try
        {
            socket.Bind(new IPEndPoint(from, 0));
            await socket.ConnectAsync(IPAddress.Loopback, port);
            foreach (byte[] packet in habit.Hello) socket.Send(packet);
            // Without this limit, a server that stops reading would hold up the other troublemakers.
            socket.SendTimeout = 1;
            connection = socket;
        }
        catch (SocketException)
        {
            socket.Dispose();
        }
    }

    static byte[] AskFor(int count, Func<int, string> name) => Packet.Write(Message.Request(
        ExtensionRequestTypes.PLAYERS_INFO_REQUEST, new() { ["i"] = Enumerable.Range(0, count).Select(name).ToArray() }),
        compressAbove: 0);

    static byte[] WriteLogin(string name = "", string password = "", string token = "")
    {
        var encripter = new Encripter();
        return Packet.Write(Message.System(SystemAction.Login, new()
        {
            ["zn"] = "car",
            ["un"] = name,
            ["pw"] = "",
            ["p"] = new SfsObject { ["password"] = encripter.Encode(password), ["sessiontoken"] = encripter.Encode(token) },
        }));
    }

    /// <param name="Hello">What is sent once after connecting.</param>
    /// <param name="Harm">What is sent again and again.</param>
    /// <param name="Connections">The number of connections of one troublemaker.</param>
    public sealed record Habit(byte[][] Hello, byte[] Harm, int Connections = 1);
}
