/*
 * Puts a server in this process under load and prints message rates, answer times and memory. The
 * calling thread turns the server, which answers nothing while that thread does other work; the
 * clients are turned on threads of their own by Play. RunPairs measures well-behaved pairs, and
 * RunAmongTroublemakers measures one Player and one Newcomer while a second process makes trouble,
 * once for each habit. Cancelling the token ends the client threads, and their lists of times are
 * read only after that.
 */
using System.Diagnostics;
using System.Net;
using Microsoft.Extensions.Logging.Abstractions;
using Zorvanta.Contract.Account;
using Zorvanta.Protocol;
using Zorvanta.Server;
using Zorvanta.Server.Accounts;

namespace Zorvanta.Benchmarks;

/// <summary>
/// Connects a thousand clients over TCP, in pairs: each sends a message to its partner and a request to the server ten times a
/// second. Then runs one client and repeated new log-ins among 500 clients that do the server all the harm they can, in several
/// ways. The pairs run in this process and share its memory.
/// </summary>
static class ServerBenchmark
{
    const int Clients = 1000;
    const int ClientThreads = 2;
    /// <summary>
    /// The shortest time between two requests of a player, and the rest a newcomer takes between
    /// log-ins.
    /// </summary>
    static readonly TimeSpan Pause = TimeSpan.FromMilliseconds(100);

    public static void Run(bool isQuick)
    {
        RunPairs(isQuick ? 10 : 60);
        foreach (string habit in Troublemaker.Habits) RunAmongTroublemakers(habit, isQuick ? 10 : 30);
    }

    static void RunPairs(int seconds)
    {
        using var stopping = new CancellationTokenSource();
        using var server = new GameServer(null, TimeProvider.System, NullLogger.Instance);
        // Port 0 lets the system choose a free port, which Listen returns.
        int port = server.Listen(IPAddress.Loopback, 0);
        long before = GC.GetTotalMemory(forceFullCollection: true);
        // The array matters: a lazy sequence would dial new connections each time it is walked
        // through.
        var players = Enumerable.Range(0, Clients).Select(number => new Player(port, LocalConnection.AddressOf(number)))
            .ToArray();
        var threads = players.Chunk(Clients / ClientThreads).Select(share => new Thread(() => Play(share, stopping.Token)))
            .ToArray();
        foreach (var thread in threads) thread.Start();

        while (server.Sessions.Count(session => session.User != null) < Clients) Turn(server);
        // All are logged in by now, so User can't be null here. Joining a room is also what starts
        // the traffic, because Player.Turn sends nothing before it is in one.
        foreach (var pair in server.Sessions.Chunk(2))
        {
            var room = server.Rooms.Create($"room {pair[0].User!.Id}", capacity: 2);
            foreach (var session in pair) server.Rooms.Join(session, room);
        }
        long started = Stopwatch.GetTimestamp();
        while (Stopwatch.GetElapsedTime(started).TotalSeconds < seconds) Turn(server);
        // Memory and sessions are read before the cancellation, since the players dispose their
        // connections when they stop.
        long memory = GC.GetTotalMemory(forceFullCollection: true) - before;
        int connected = server.Sessions.Count;
        stopping.Cancel();
        foreach (var thread in threads) thread.Join();

        double[] answers = players.SelectMany(player => player.AnswerTimes).Order().ToArray();
        int heard = players.Sum(player => player.Heard);
        Console.WriteLine($"clients connected to the end   {connected}");
        // Each answer stands for a request in and an answer out, and each object heard for one in
        // and one out. At the full rate, 1,000 clients give 10,000 answers and 10,000 objects a
        // second, hence 40,000 messages.
        Console.WriteLine(
            $"messages a second              {(2 * answers.Length + 2 * heard) / seconds:N0}  (in and out of the server)");
        Console.WriteLine($"answer time, median            {answers[answers.Length / 2]:F1} ms");
        // Of 10,000 sorted times this takes the one at index 9,900.
        Console.WriteLine($"answer time, 99th percentile   {answers[answers.Length * 99 / 100]:F1} ms");
        Console.WriteLine($"memory per client, both ends   {memory / Clients / 1024.0:F1} KB");
    }

    static void RunAmongTroublemakers(string habit, int seconds)
    {
        using var stopping = new CancellationTokenSource();
        using var server = new GameServer(null, TimeProvider.System, NullLogger.Instance);
        server.Accounts.Create(Troublemaker.Victim, password: PasswordHash.Of(Newcomer.Password));
        // One token more than the crowd needs: the last belongs to the measured player, the others
        // go to the troublemakers. The first also serves for the warm-up.
        string[] tokens = Enumerable.Range(0, Troublemaker.Crowd + 1).Select(number =>
        {
            var account = server.Accounts.Create($"Player{number}")!;
            server.Players.Add(account.Id, "man", new());
            return server.Accounts.IssueToken(account);
        }).ToArray();
        int port = server.Listen(IPAddress.Loopback, 0);
        // Runs everything once before measuring, because code is slow when it first runs.
        Settle(tokens[0]).Leave();
        while (server.Sessions.Count > 0) Turn(server);
        // The warm-up player must be gone before this, because Settle only gives out a room when
        // there is exactly one session.
        var player = Settle(tokens[^1]);
        var newcomer = new Newcomer(port);
        var playing = new Thread(() => Play([player], stopping.Token));
        var coming = new Thread(() => newcomer.LogInAgainAndAgain(stopping.Token));

        // Lets a player log in and send requests before the trouble begins.
        Player Settle(string token)
        {
            var one = new Player(port, IPAddress.Loopback, token);
            while (one.AnswerTimes.Count < 10)
            {
                one.Turn();
                Turn(server);
                // Matches a lone session that is logged in but has no room yet. Without the room
                // the player would never ask, and the loop would wait forever for its ten answers.
                if (server.Sessions is [{ User: not null, Room: null } session])
                    server.Rooms.Join(session, server.Rooms.Create($"room of {session.User.Id}", capacity: 2));
            }
            // The times from settling in would otherwise count in the result.
            one.AnswerTimes.Clear();
            return one;
        }

        // Starts this same program again with the troublemaker command, so that the crowd has its
        // own process and memory. It gets its tokens over standard input, one a line, with an
        // empty line after the last.
        using var trouble = Process.Start(new ProcessStartInfo(Environment.ProcessPath!, [Troublemaker.Command, $"{port}", habit])
        {
            RedirectStandardInput = true,
        })!;
        foreach (string token in tokens[..^1]) trouble.StandardInput.WriteLine(token);
        trouble.StandardInput.WriteLine();
        playing.Start();
        coming.Start();
        long started = Stopwatch.GetTimestamp();
        while (Stopwatch.GetElapsedTime(started).TotalSeconds < seconds) Turn(server);
        trouble.Kill();
        stopping.Cancel();
        while (coming.IsAlive || playing.IsAlive) Turn(server);
        double[] answers = [.. player.AnswerTimes.Order()];
        // If no log-in was counted, the maximum is NaN rather than an exception.
        Console.WriteLine(
            $"among {Troublemaker.Crowd} who {habit + ":",-34} an answer takes {answers[answers.Length * 99 / 100],5:F0} ms "
                + $"(99th percentile), a log-in at most {newcomer.Times.DefaultIfEmpty(double.NaN).Max(),5:F0} ms");
    }

    static void Turn(GameServer server)
    {
        server.Advance();
        // Rests only when the server has caught up. On a quiet server this pause can add about 2
        // ms to an answer time.
        if (!server.IsBehind) Thread.Sleep(2);
    }

    static void Play(Player[] players, CancellationToken stopping)
    {
        while (!stopping.IsCancellationRequested)
        {
            foreach (var player in players) player.Turn();
            Thread.Sleep(1);
        }
        // Each client is disposed on the thread that turned it, so no turn can be under way.
        foreach (var player in players) player.Leave();
    }

    /// <summary>Logs in with a password again and again, each time over a new connection.</summary>
    sealed class Newcomer(int port)
    {
        public const string Password = "secret";

        /// <summary>
        /// A log-in that doesn't succeed is given up after this time and counted with it, as some
        /// 20,000 ms.
        /// </summary>
        static readonly TimeSpan Timeout = TimeSpan.FromSeconds(20);

        public List<double> Times { get; } = [];

        public void LogInAgainAndAgain(CancellationToken stopping)
        {
            while (!stopping.IsCancellationRequested)
            {
                long started = Stopwatch.GetTimestamp();
                bool isIn = false;
                using var client = new SfsClient(TimeProvider.System);
                // The handlers are set before Connect, so that none of the events is missed.
                client.Connected += () => client.Login(
                    Troublemaker.Victim, "", new() { ["password"] = new Encripter().Encode(Password) });
                // Being let in under another name doesn't count as success.
                client.LoggedIn += _ => isIn = client.MySelf!.Name == Troublemaker.Victim;
                client.Connect(LocalConnection.Dial(port, new([127, 0, 2, (byte)(1 + Times.Count)])), "car");
                while (!isIn && !stopping.IsCancellationRequested && Stopwatch.GetElapsedTime(started) < Timeout)
                {
                    while (client.ProcessNext()) { }
                    Thread.Sleep(1);
                }
                // When stopped halfway, an attempt counts only if it already took longer than all
                // before. After 300 and 500 ms, one cut off at 700 is kept and one cut off at 400
                // is dropped.
                double taken = Stopwatch.GetElapsedTime(started).TotalMilliseconds;
                // The last log-in may have been stopped halfway.
                if (isIn || taken > Times.DefaultIfEmpty().Max()) Times.Add(taken);
                Thread.Sleep(Pause);
            }
        }
    }

    sealed class Player
    {
        readonly SfsClient client = new(TimeProvider.System);
        /// <summary>
        /// Starts at 0, which for the Stopwatch lies far back, so the first request needn't wait
        /// for the pause.
        /// </summary>
        long lastAsked;
        bool isWaiting;

        public Player(int port, IPAddress from, string token = "")
        {
            client.Connected += () => client.Login("", "", new() { ["sessiontoken"] = new Encripter().Encode(token) });
            // No more than one request is open at a time, so a response needs no number to be
            // matched with it.
            client.ExtensionResponse += (_, _) =>
            {
                isWaiting = false;
                AnswerTimes.Add(Stopwatch.GetElapsedTime(lastAsked).TotalMilliseconds);
            };
            client.ObjectReceived += (_, _) => Heard++;
            client.Connect(LocalConnection.Dial(port, from), "car");
        }

        public List<double> AnswerTimes { get; } = [];

        public int Heard { get; private set; }

        public void Turn()
        {
            while (client.ProcessNext()) { }
            // A slow server gets fewer requests instead of a growing queue: if an answer takes 250
            // ms, the player asks about four times a second, not ten.
            if (isWaiting || client.JoinedRooms.Count == 0 || Stopwatch.GetElapsedTime(lastAsked) < Pause) return;
            (lastAsked, isWaiting) = (Stopwatch.GetTimestamp(), true);
            // Raises Heard at the partner in the room; the request after it is the one whose
            // answer is timed.
            client.SendObject(new() { ["T"] = "a", ["x"] = 63.5123456789012, ["y"] = 31.25 });
            client.Request("Dtr", []);
        }

        public void Leave() => client.Dispose();
    }
}
