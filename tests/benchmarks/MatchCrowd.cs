using System.Collections.Concurrent;
using System.Diagnostics;
using System.Globalization;
using System.Net;
using Zorvanta.Contract;
using Zorvanta.Contract.Account;
using Zorvanta.Contract.Lobby;
using Zorvanta.Contract.Match;
using Zorvanta.Protocol;
using Zorvanta.Rules;

namespace Zorvanta.Benchmarks;

/// <summary>
/// Players who log in one after the other, find opponents and play carambole, with a shot every few seconds and a turning cue in
/// between. All play the same two matches, which are worked out beforehand: one for each seat that may begin.
/// </summary>
sealed class MatchCrowd
{
    /// <summary>
    /// The argument that makes this program the crowd. The server's port and the seconds to measure follow it. The program reads
    /// one log-in token from each line of its input, writes "ready" when all play, and its measurements at the end.
    /// </summary>
    public const string Command = "match-players";

    /// <summary>Real players take longer.</summary>
    public static readonly TimeSpan TimeBetweenShots = TimeSpan.FromSeconds(7);

    const int Threads = 2;

    static readonly TimeSpan TimeBetweenAims = TimeSpan.FromMilliseconds(500), TimeBetweenArrivals = TimeSpan.FromMilliseconds(4);
    static readonly TimeSpan LongestSeating = TimeSpan.FromSeconds(60);

    static readonly string[] Seats = ["first", "second"];
    static readonly SfsSerializer Serializer = new();
    static readonly (int Seat, SfsObject Shot)[][] Scripts = [Write(0), Write(1)];

    /// <summary>When the last shot of each match was sent, by the number of the room.</summary>
    static readonly long[] Departures = new long[20_000];

    static volatile bool isMeasuring, isOver;

    readonly SfsClient client = new(TimeProvider.System);
    readonly List<double> times = [];
    readonly Random random;
    readonly Schedule schedule;
    SfsRoom? room;
    (int Seat, SfsObject Shot)[] script = [];
    int seat, next;
    long due;

    MatchCrowd(string token, int number, Schedule schedule)
    {
        (random, this.schedule) = (new(number), schedule);
        client.Connected += () => client.Login("", "", new() { ["sessiontoken"] = new Encripter().Encode(token) });
        client.LoggedIn += _ => client.Request(ExtensionRequestTypes.LIMBO, Serializer.Serialize(
            new LimboRequest { Venue = PassportVenue.NAME, GameModesA = [PoolRules.FrenchMode] }));
        client.RoomJoined += SitDown;
        client.ExtensionResponse += Receive;
    }

    bool IsPlaying => script.Length > 0;

    public static void Run(int port, int seconds)
    {
        var tokens = new List<string>();
        while (Console.ReadLine() is { Length: > 0 } token) tokens.Add(token);
        new Thread(EndWithTheServer) { IsBackground = true }.Start();
        var newcomer = new Newcomer(port, tokens[0]);
        // Runs everything once before measuring, because code is slow when it first runs.
        newcomer.Visit(20);
        double alone = newcomer.Visit(50);

        var schedules = Enumerable.Range(0, Threads).Select(_ => new Schedule()).ToArray();
        var players = tokens.Skip(1).Select((token, number) => new MatchCrowd(token, number, schedules[number % Threads])).ToArray();
        foreach (var (number, player) in players.Index())
            player.schedule.Add(TimeBetweenArrivals * number, () => player.Come(port, LocalConnection.AddressOf(number)));
        var threads = schedules.Select(schedule => new Thread(schedule.Run)).ToArray();
        foreach (var thread in threads) thread.Start();
        long started = Stopwatch.GetTimestamp();
        while (!players.All(player => player.IsPlaying)
            && Stopwatch.GetElapsedTime(started) < TimeBetweenArrivals * players.Length + LongestSeating)
        {
            Thread.Sleep(10);
        }
        // After this time, all code has run once.
        Thread.Sleep(TimeBetweenShots);
        isMeasuring = true;
        Console.WriteLine("ready");
        started = Stopwatch.GetTimestamp();
        var among = new List<double>();
        while (Stopwatch.GetElapsedTime(started).TotalSeconds < seconds) among.Add(newcomer.Visit(1));
        isOver = true;
        foreach (var thread in threads) thread.Join();

        double[] times = [.. players.SelectMany(player => player.times).Order()];
        if (times.Length == 0) Environment.Exit(1);
        among.Sort();
        Console.WriteLine(string.Create(CultureInfo.InvariantCulture,
            $"{times[times.Length * 99 / 100]} {times.Length} {times[times.Length / 2]} {times[^1]} {alone} {among[among.Count / 2]}"));
        Environment.Exit(0);
    }

    static void EndWithTheServer()
    {
        Console.ReadLine();
        Environment.Exit(1);
    }

    /// <summary>Works out a whole match of random shots, which score now and then.</summary>
    public static (int Seat, SfsObject Shot)[] Write(int starter)
    {
        var random = new Random(1);
        var match = new PoolMatch(GameZone.Carambole, PoolRules.FrenchMode, Seats[0], Seats[1]);
        match.Play(PoolRules.Rack(GameZone.Carambole, Seats[starter], random));
        var script = new List<(int, SfsObject)>();
        while (!match.IsOver)
        {
            double angle = random.NextDouble() * 2 * Math.PI;
            var cueBall = match.Board.GetCueBall().Ball.pos;
            var shot = Serializer.Serialize(((ISfsSerializer)Serializer).Normalize(new ShotAction
            {
                Id = match.ActionCount,
                x = Math.Cos(angle),
                y = Math.Sin(angle),
                force = 0.3 + 0.7 * random.NextDouble(),
                cueBallX = cueBall.x,
                cueBallY = cueBall.y,
            }));
            script.Add((Array.IndexOf(Seats, match.TurnPlayer.Username), shot));
            match.Play(match.Read(shot));
        }
        return [.. script];
    }

    async void Come(int port, IPAddress from)
    {
        var connection = await LocalConnection.Open(port, from);
        client.Connect(Task.FromResult<IConnection>(connection), GameZone.Carambole);
        connection.Rang = () => schedule.Add(Read);
        schedule.Add(Read);
    }

    void Read()
    {
        while (client.ProcessNext()) { }
    }

    void SitDown(SfsRoom joined)
    {
        room = joined;
        seat = NameOf(0) == client.MySelf!.Name ? 0 : 1;
        client.Request(ExtensionRequestTypes.GAME_INITIAL_ACTION_REQUEST, [], room);
    }

    string NameOf(int place) =>
        room!.Variables.Get<SfsObject>($"{RoomVariables.PLAYER_AS_SFSOBJECT_PREFIX}{place}").Get<string>("username");

    void Receive(string command, SfsObject body)
    {
        if (command == ExtensionRequestTypes.REQUEST_CONNECTION_STATUS)
            client.Request(ExtensionRequestTypes.RESPONSE_CONNECTION_STATUS, [], room);
        if (command != ExtensionRequestTypes.GAME_ACTION) return;
        if (body.Get<string>("T") == StatusBoardAction.Code)
        {
            script = Scripts[body.Get<string>("n") == NameOf(0) ? 0 : 1];
            TakeTurn(TimeBetweenShots * random.NextDouble());
            return;
        }
        if (isMeasuring) times.Add(Stopwatch.GetElapsedTime(Volatile.Read(ref Departures[room!.Id])).TotalMilliseconds);
        next++;
        TakeTurn(TimeBetweenShots);
    }

    void TakeTurn(TimeSpan time)
    {
        if (next >= script.Length || script[next].Seat != seat) return;
        due = Stopwatch.GetTimestamp() + (long)(time.TotalSeconds * Stopwatch.Frequency);
        schedule.Add(TimeSpan.Zero, Aim);
    }

    void Aim()
    {
        var left = TimeSpan.FromSeconds((due - Stopwatch.GetTimestamp()) / (double)Stopwatch.Frequency);
        if (left > TimeSpan.Zero)
        {
            client.SendObject(new() { ["T"] = "a", ["x"] = 63.5123456789012 });
            schedule.Add(left < TimeBetweenAims ? left : TimeBetweenAims, Aim);
            return;
        }
        Volatile.Write(ref Departures[room!.Id], Stopwatch.GetTimestamp());
        client.Request(ExtensionRequestTypes.GAME_ACTION, new() { ["AC"] = script[next].Shot, ["MS"] = new SfsObject() }, room);
        next++;
        TakeTurn(TimeBetweenShots);
    }

    /// <summary>The work of a thread, and when it is due.</summary>
    sealed class Schedule
    {
        readonly ConcurrentQueue<Action> now = [];
        readonly PriorityQueue<Action, long> later = new();

        /// <summary>Adds work to be done as soon as possible, from any thread.</summary>
        public void Add(Action work) => now.Enqueue(work);

        /// <summary>Adds work to be done later. Call this before <see cref="Run"/>, or from the scheduled work.</summary>
        public void Add(TimeSpan after, Action work) =>
            later.Enqueue(work, Stopwatch.GetTimestamp() + (long)(after.TotalSeconds * Stopwatch.Frequency));

        public void Run()
        {
            while (!isOver)
            {
                while (now.TryDequeue(out var work)) work();
                while (later.TryPeek(out var work, out long time) && time <= Stopwatch.GetTimestamp())
                {
                    later.Dequeue();
                    work();
                }
                Thread.Sleep(1);
            }
        }
    }

    /// <summary>Logs in and disconnects again and again.</summary>
    sealed class Newcomer(int port, string token)
    {
        static readonly TimeSpan Pause = TimeSpan.FromMilliseconds(50);

        static readonly string[] Questions =
            [ExtensionRequestTypes.ONLINE_PLAYER_COUNT_REQUEST, ExtensionRequestTypes.RUNNING_MATCHES_COUNT_REQUEST];

        /// <summary>Returns the median time, in milliseconds, to log in and to get the first answers.</summary>
        public double Visit(int times) => Enumerable.Range(0, times).Select(_ => Visit()).Order().ElementAt(times / 2);

        double Visit()
        {
            Thread.Sleep(Pause);
            long started = Stopwatch.GetTimestamp();
            int answers = 0;
            using var client = new SfsClient(TimeProvider.System);
            client.Connected += () => client.Login("", "", new() { ["sessiontoken"] = new Encripter().Encode(token) });
            client.LoggedIn += _ => Array.ForEach(Questions, question => client.Request(question, []));
            client.ExtensionResponse += (_, _) => answers++;
            client.Connect(LocalConnection.Dial(port, IPAddress.Loopback), GameZone.Carambole);
            while (answers < Questions.Length)
            {
                while (client.ProcessNext()) { }
                Thread.Sleep(0);
            }
            return Stopwatch.GetElapsedTime(started).TotalMilliseconds;
        }
    }
}
