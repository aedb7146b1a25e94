using System.Diagnostics;
using System.Net;
using Microsoft.Extensions.Logging.Abstractions;
using Zorvanta.Protocol;
using Zorvanta.Server;
using Zorvanta.Server.Accounts;

namespace Zorvanta.Benchmarks;

/// <summary>
/// A thousand clients over TCP, in pairs: each speaks to its partner and asks the server something ten times a second. Then
/// one of them among 500 who do the server all the harm they can. The pairs run in this process and share its memory.
/// </summary>
static class ServerBenchmark
{
    const int Clients = 1000;
    const int ClientThreads = 2;
    static readonly TimeSpan Pause = TimeSpan.FromMilliseconds(100);

    public static void Run(bool isQuick)
    {
        RunPairs(isQuick ? 10 : 60);
        RunAmongTroublemakers(isQuick ? 10 : 60);
    }

    static void RunPairs(int seconds)
    {
        using var stopping = new CancellationTokenSource();
        using var server = new GameServer(null, TimeProvider.System, NullLogger.Instance);
        int port = server.Listen(IPAddress.Loopback, 0);
        long before = GC.GetTotalMemory(forceFullCollection: true);
        var players = Enumerable.Range(0, Clients).Select(number => new Player(port, Line.Street(number))).ToArray();
        var threads = players.Chunk(Clients / ClientThreads).Select(share => new Thread(() => Play(share, stopping.Token)))
            .ToArray();
        foreach (var thread in threads) thread.Start();

        while (server.Sessions.Count(session => session.User != null) < Clients) Turn(server);
        foreach (var pair in server.Sessions.Chunk(2))
        {
            var room = server.Rooms.Create($"room {pair[0].User!.Id}", capacity: 2);
            foreach (var session in pair) server.Rooms.Join(session, room);
        }
        long started = Stopwatch.GetTimestamp();
        while (Stopwatch.GetElapsedTime(started).TotalSeconds < seconds) Turn(server);
        long memory = GC.GetTotalMemory(forceFullCollection: true) - before;
        int connected = server.Sessions.Count;
        stopping.Cancel();
        foreach (var thread in threads) thread.Join();

        double[] answers = players.SelectMany(player => player.AnswerTimes).Order().ToArray();
        int heard = players.Sum(player => player.Heard);
        Console.WriteLine($"clients connected to the end   {connected}");
        Console.WriteLine(
            $"messages a second              {(2 * answers.Length + 2 * heard) / seconds:N0}  (in and out of the server)");
        Console.WriteLine($"answer time, median            {answers[answers.Length / 2]:F1} ms");
        Console.WriteLine($"answer time, 99th percentile   {answers[answers.Length * 99 / 100]:F1} ms");
        Console.WriteLine($"memory per client, both ends   {memory / Clients / 1024.0:F1} KB");
    }

    static void RunAmongTroublemakers(int seconds)
    {
        using var stopping = new CancellationTokenSource();
        using var server = new GameServer(null, TimeProvider.System, NullLogger.Instance);
        server.Accounts.Create("Anna", password: PasswordHash.Of("secret"));
        int port = server.Listen(IPAddress.Loopback, 0);
        var player = new Player(port, IPAddress.Loopback);
        while (server.Sessions.All(session => session.User == null))
        {
            player.Turn();
            Turn(server);
        }
        server.Rooms.Join(server.Sessions[0], server.Rooms.Create("alone", capacity: 2));

        var playing = new Thread(() => Play([player], stopping.Token));
        playing.Start();
        // He is known already, and all code has run once, when the trouble begins.
        while (player.AnswerTimes.Count < 10) Turn(server);
        player.AnswerTimes.Clear();

        using var trouble = Process.Start(Environment.ProcessPath!, [Troublemaker.Command, $"{port}"]);
        long started = Stopwatch.GetTimestamp();
        while (Stopwatch.GetElapsedTime(started).TotalSeconds < seconds) Turn(server);
        trouble.Kill();
        stopping.Cancel();
        playing.Join();
        double[] answers = player.AnswerTimes.Order().ToArray();
        Console.WriteLine($"answer time among {Troublemaker.Crowd} troublemakers, median  {answers[answers.Length / 2]:F1} ms");
        Console.WriteLine($"answer time among {Troublemaker.Crowd} troublemakers, longest {answers[^1]:F1} ms");
    }

    static void Turn(GameServer server)
    {
        server.Advance();
        Thread.Sleep(2);
    }

    static void Play(Player[] players, CancellationToken stopping)
    {
        while (!stopping.IsCancellationRequested)
        {
            foreach (var player in players) player.Turn();
            Thread.Sleep(1);
        }
        foreach (var player in players) player.Leave();
    }

    sealed class Player
    {
        readonly SfsClient client = new(TimeProvider.System);
        long lastAsked;
        bool isWaiting;

        public Player(int port, IPAddress from)
        {
            client.Connected += () => client.Login("", "", []);
            client.ExtensionResponse += (_, _) =>
            {
                isWaiting = false;
                AnswerTimes.Add(Stopwatch.GetElapsedTime(lastAsked).TotalMilliseconds);
            };
            client.ObjectReceived += (_, _) => Heard++;
            client.Connect(Line.Open(port, from), "car");
        }

        public List<double> AnswerTimes { get; } = [];

        public int Heard { get; private set; }

        public void Turn()
        {
            while (client.ProcessNext()) { }
            if (isWaiting || client.JoinedRooms.Count == 0 || Stopwatch.GetElapsedTime(lastAsked) < Pause) return;
            (lastAsked, isWaiting) = (Stopwatch.GetTimestamp(), true);
            client.SendObject(new() { ["T"] = "a", ["x"] = 63.5123456789012, ["y"] = 31.25 });
            client.Request("Dtr", []);
        }

        public void Leave() => client.Dispose();
    }
}
