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
/// Players who find each other and play carambole, a shot every few seconds, with the cue turning in between. All play the same
/// two matches, worked out beforehand: one for each seat that may begin.
/// </summary>
sealed class MatchCrowd
{
    /// <summary>
    /// Makes this program the crowd; the server's port and the seconds to measure follow, the log-ins come by the line.
    /// </summary>
    public const string Command = "match-players";

    const int Threads = 2;

    /// <summary>People take longer.</summary>
    static readonly TimeSpan TimeBetweenShots = TimeSpan.FromSeconds(5), TimeBetweenAims = TimeSpan.FromMilliseconds(500);

    public static readonly TimeSpan LongestSeating = TimeSpan.FromSeconds(40);

    static readonly string[] Seats = ["first", "second"];
    static readonly SfsSerializer Serializer = new();
    static readonly (int Seat, SfsObject Shot)[][] Scripts = [Write(0), Write(1)];

    /// <summary>When each match's last shot left, by room.</summary>
    static readonly long[] Departures = new long[10_000];

    static volatile bool isMeasuring;

    readonly SfsClient client = new(TimeProvider.System);
    readonly List<double> times = [];
    readonly Random random;
    SfsRoom? room;
    (int Seat, SfsObject Shot)[] script = [];
    int seat, next;
    long due, lastAim;

    MatchCrowd(int port, IPAddress from, string token, int number)
    {
        random = new(number);
        client.Connected += () => client.Login("", "", new() { ["sessiontoken"] = new Encripter().Encode(token) });
        client.LoggedIn += _ => client.Request(ExtensionRequestTypes.LIMBO, Serializer.Serialize(
            new LimboRequest { Venue = PassportVenue.NAME, GameModesA = [PoolRules.FrenchMode] }));
        client.RoomJoined += SitDown;
        client.ExtensionResponse += Hear;
        client.Connect(Line.Open(port, from), GameZone.Carambole);
    }

    public static void Run(int port, int seconds)
    {
        var players = new List<MatchCrowd>();
        while (Console.ReadLine() is { Length: > 0 } token)
            players.Add(new(port, Line.Street(players.Count), token, players.Count));
        new Thread(LeaveWithTheServer) { IsBackground = true }.Start();
        bool isOver = false;
        var threads = players.Chunk(players.Count / Threads).Select(share => new Thread(() =>
        {
            while (!Volatile.Read(ref isOver))
            {
                foreach (var player in share) player.Turn();
                Thread.Sleep(1);
            }
        })).ToArray();
        foreach (var thread in threads) thread.Start();
        long started = Stopwatch.GetTimestamp();
        while (players.Any(player => player.script.Length == 0) && Stopwatch.GetElapsedTime(started) < LongestSeating)
            Thread.Sleep(10);
        // All code has run once then.
        Thread.Sleep(TimeBetweenShots);
        isMeasuring = true;
        Thread.Sleep(TimeSpan.FromSeconds(seconds));
        Volatile.Write(ref isOver, true);
        foreach (var thread in threads) thread.Join();

        double[] times = [.. players.SelectMany(player => player.times).Order()];
        if (times.Length == 0) Environment.Exit(1);
        Console.WriteLine(string.Create(CultureInfo.InvariantCulture,
            $"{times[times.Length * 99 / 100]:F1} {times.Length} {times[times.Length / 2]:F1} {times[^1]:F1}"));
        Environment.Exit(0);
    }

    static void LeaveWithTheServer()
    {
        Console.ReadLine();
        Environment.Exit(1);
    }

    /// <summary>A whole match of shots that score now and then.</summary>
    static (int, SfsObject)[] Write(int starter)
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

    void SitDown(SfsRoom joined)
    {
        room = joined;
        seat = NameOf(0) == client.MySelf!.Name ? 0 : 1;
        client.Request(ExtensionRequestTypes.GAME_INITIAL_ACTION_REQUEST, [], room);
    }

    string NameOf(int place) =>
        room!.Variables.Get<SfsObject>($"{RoomVariables.PLAYER_AS_SFSOBJECT_PREFIX}{place}").Get<string>("username");

    void Hear(string command, SfsObject body)
    {
        if (command != ExtensionRequestTypes.GAME_ACTION) return;
        if (body.Get<string>("T") == StatusBoardAction.Code)
        {
            script = Scripts[body.Get<string>("n") == NameOf(0) ? 0 : 1];
            due = Stopwatch.GetTimestamp() + (long)(random.NextDouble() * TimeBetweenShots.TotalSeconds * Stopwatch.Frequency);
            return;
        }
        if (isMeasuring) times.Add(Stopwatch.GetElapsedTime(Volatile.Read(ref Departures[room!.Id])).TotalMilliseconds);
        GoOn();
    }

    void GoOn()
    {
        next++;
        due = Stopwatch.GetTimestamp() + (long)(TimeBetweenShots.TotalSeconds * Stopwatch.Frequency);
    }

    void Turn()
    {
        while (client.ProcessNext()) { }
        if (next >= script.Length || script[next].Seat != seat) return;
        if (Stopwatch.GetTimestamp() >= due)
        {
            Volatile.Write(ref Departures[room!.Id], Stopwatch.GetTimestamp());
            client.Request(
                ExtensionRequestTypes.GAME_ACTION, new() { ["AC"] = script[next].Shot, ["MS"] = new SfsObject() }, room);
            GoOn();
        }
        else if (Stopwatch.GetElapsedTime(lastAim) > TimeBetweenAims)
        {
            lastAim = Stopwatch.GetTimestamp();
            client.SendObject(new() { ["T"] = "a", ["x"] = 63.5123456789012 });
        }
    }
}
