/*
 * Builds a year of play in a temporary folder and prints how long the server is busy with
 * requests, log-ins, a new month and matches. Run measures the requests first, then the turns. A
 * Visit holds a server and a client in the same process, and one thread advances both: UntilOf
 * alternates server turns with client messages until a handler has set isAnswered. The time of a
 * request is its longest single turn, kept in spent, and not the sum of its turns, because other
 * players wait for one turn at a time.
 */
using System.Diagnostics;
using System.Runtime.InteropServices;
using Microsoft.Extensions.Logging.Abstractions;
using Microsoft.Win32.SafeHandles;
using Zorvanta.Contract;
using Zorvanta.Contract.Account;
using Zorvanta.Contract.Lobby;
using Zorvanta.Contract.Players;
using Zorvanta.Contract.Slots;
using Zorvanta.Protocol;
using Zorvanta.Server;

namespace Zorvanta.Benchmarks;

/// <summary>
/// Measures a server after a year with 5,000 players a day: how long one request, or the server's own work, keeps everybody
/// waiting. "Cold" is the first such request after a start, with nothing of the file in memory.
/// </summary>
static class DatabaseBenchmark
{
    /// <summary>The longest acceptable time, in milliseconds.</summary>
    const double Longest = 5;

    /// <summary>
    /// The number of warm samples for each log-in, registration and request.
    /// </summary>
    const int Warm = 50;

    static readonly SfsSerializer Serializer = new();

    public static void Run(bool isQuick)
    {
        // Each run gets a folder of its own, which the finally block deletes even if a measurement
        // throws.
        string folder = Directory.CreateTempSubdirectory("database").FullName;
        try
        {
            long started = Stopwatch.GetTimestamp();
            var year = new YearOfPlay(folder, players: isQuick ? 20_000 : 200_000);
            Console.WriteLine($"{year.Players:N0} accounts and {year.Matches:N0} matches, {Size(folder):N0} MB, "
                + $"written in {Stopwatch.GetElapsedTime(started).TotalSeconds:F0} s");
            MeasureRequests(folder, year, coldRounds: isQuick ? 1 : 5);
            // Comes last because it adds thousands of matches, which would change the data that
            // the requests are measured on.
            MeasureTurns(folder, year);
        }
        finally
        {
            Directory.Delete(folder, recursive: true);
        }
    }

    static void MeasureRequests(string folder, YearOfPlay year, int coldRounds)
    {
        // The fixed seed repeats the same draws in each run, as long as the order of the calls
        // below stays the same.
        var random = new Random(1);
        string Player() => $"{year.Draw(random)}";
        List<string> Players(int count) => [.. Enumerable.Range(0, count).Select(_ => Player())];
        // The upper bound is exclusive, so the ids run from 1 to one less than the number of
        // matches.
        List<string> Matches(int count) => [.. Enumerable.Range(0, count).Select(_ => $"{random.Next(1, year.Matches)}")];
        // Starts within the first twentieth of the players: with 200,000 of them, FromIndex is 0
        // to 9,999. The bodies below are functions, so each measured request draws new players.
        HighscoreRequest Ranking(string filter, string listBy, string time = HighscoreRequest.TEMPORALITY_TOTAL) => new()
        {
            Temporality = time,
            Filter = filter,
            ListBy = listBy,
            FromIndex = random.Next(year.Players / 20),
            UserId = Player(),
            CountryCode = YearOfPlay.Country,
        };
        const string all = HighscoreRequest.FILTER_ALL, country = HighscoreRequest.FILTER_COUNTRY;
        const string page = HighscoreRequest.LIST_BY_INDEX, around = HighscoreRequest.LIST_BY_USER_ID;
        (string Name, string Code, Func<object?> Body)[] requests =
        [
            ("own page", ExtensionRequestTypes.SYNC_SESSION_PLAYER_REQUEST, () => null),
            ("a player", ExtensionRequestTypes.PLAYERS_INFO_REQUEST, () => new ObjectInfoRequest { Ids = Players(1) }),
            ("20 players", ExtensionRequestTypes.PLAYERS_INFO_REQUEST, () => new ObjectInfoRequest { Ids = Players(20) }),
            ("a player by name", ExtensionRequestTypes.PLAYERS_INFO_BY_USERNAME_REQUEST,
                () => new ObjectInfoRequest { Ids = [YearOfPlay.NameOf(long.Parse(Player()))] }),
            ("a part of a name", ExtensionRequestTypes.PLAYERS_IDS_NAME_MATCH_REQUEST,
                () => new IdsUsernameMatchRequest { UsernameMatch = YearOfPlay.NameOf(long.Parse(Player()))[2..6] }),
            ("two letters", ExtensionRequestTypes.PLAYERS_IDS_NAME_MATCH_REQUEST,
                () => new IdsUsernameMatchRequest { UsernameMatch = YearOfPlay.NameOf(long.Parse(Player()))[..2] }),
            ("a player's ranks", ExtensionRequestTypes.USER_RANKING_REQUEST,
                () => new RankingRequest { UserId = Player(), CountryCode = YearOfPlay.Country }),
            ("a player's friends", ExtensionRequestTypes.USER_FRIEND_REQUEST,
                () => new PlayerFriendsRequest { UserId = Player() }),
            ("a player's matches", ExtensionRequestTypes.MATCHES_LIST_REQUEST,
                () => MatchListRequest.CreateUsersRequest(Players(1), lastId: "")),
            ("10 matches", ExtensionRequestTypes.MATCHES_INFO_REQUEST, () => new ObjectInfoRequest { Ids = Matches(10) }),
            ("running matches", ExtensionRequestTypes.MATCHES_LIST_REQUEST, MatchListRequest.CreateRunningMatchesRequest),
            ("players online", ExtensionRequestTypes.ONLINE_PLAYER_LIST_REQUEST, () => null),
            ("a page of the ranking", ExtensionRequestTypes.HIGHSCORE_REQUEST, () => Ranking(all, page)),
            ("the ranking around one", ExtensionRequestTypes.HIGHSCORE_REQUEST, () => Ranking(all, around)),
            ("this month's", ExtensionRequestTypes.HIGHSCORE_REQUEST,
                () => Ranking(all, around, HighscoreRequest.TEMPORALITY_LAST_MONTH)),
            ("a country's", ExtensionRequestTypes.HIGHSCORE_REQUEST, () => Ranking(country, around)),
            ("a page of a country's", ExtensionRequestTypes.HIGHSCORE_REQUEST, () => Ranking(country, page)),
            ("that of friends", ExtensionRequestTypes.HIGHSCORE_REQUEST, () => Ranking(HighscoreRequest.FILTER_FRIENDS, around)),
            ("a spin", ExtensionRequestTypes.BET_ON_SUPERSLOTS_REQUEST,
                () => new SlotSpinRequest { BetPerLine = SlotsBets.PerLine[0], Lines = 1, Venue = SlotsVenue.All[0].Name }),
            ("settings", ExtensionRequestTypes.SAVE_SETTINGS_REQUEST,
                () => new SettingsSaveRequest { SerializedSettings = "{}" }),
            ("a new friend", ExtensionRequestTypes.ADD_FRIEND_REQUEST, () => new ModifyFriendsRequest { FriendIds = Players(1) }),
            ("a report", ExtensionRequestTypes.REPORT_PLAYER_REQUEST,
                () => new ReportPlayerRequest { ReportedId = Player(), Reason = "He never plays." }),
        ];
        // The column widths must match those in Report.
        Console.WriteLine($"{"milliseconds",-26}{"cold",7}{"warm",7}{"longest",9}");
        // Runs everything once before measuring, because code is compiled when it first runs.
        using (var server = new Visit(folder, year.Draw(random)))
            foreach (var (_, code, body) in requests) server.Time(code, body());

        // Each round empties the cache, starts a new server and takes the time of the log-in that
        // the constructor of Visit performs. The visit is disposed before the next round, so only
        // one server at a time uses the folder.
        double[] coldLogins = [.. Enumerable.Range(0, coldRounds).Select(_ =>
        {
            DropFromMemory(folder);
            using var visit = new Visit(folder, year.Draw(random));
            return visit.LogIn;
        })];
        // FinishChores returns the visit itself, so the using still disposes it.
        using (var warm = new Visit(folder, year.Draw(random)).FinishChores())
        {
            // Return changes the player but keeps the server, so whatever the server holds in
            // memory stays there between the samples.
            Report("a log-in", coldLogins, [.. Enumerable.Range(0, Warm).Select(_ => warm.Return(year.Draw(random)))]);
            // There is no cold figure for this; the empty array leaves the column blank.
            Report("a new guest", [], [.. Enumerable.Range(0, Warm).Select(_ => warm.Register())]);
        }
        foreach (var (name, code, body) in requests)
        {
            // A request is cold only once per server, so each sample needs a fresh one. The start
            // and the log-in come after the cache is emptied, but are not part of the time.
            double[] cold = [.. Enumerable.Range(0, coldRounds).Select(_ =>
            {
                DropFromMemory(folder);
                using var visit = new Visit(folder, year.Draw(random));
                return visit.Time(code, body());
            })];
            // All warm samples of a request share this server. Its daily work is finished first,
            // as it would otherwise be counted in their turns.
            using var visit = new Visit(folder, year.Draw(random)).FinishChores();
            Report(name, cold, [.. Enumerable.Range(0, Warm).Select(_ => visit.Time(code, body()))]);
        }
    }

    /// <summary>Measures the server's turns after a start and when a new month begins, and the matches of a day.</summary>
    static void MeasureTurns(string folder, YearOfPlay year)
    {
        const int matches = 20_000;
        long before = Size(folder);
        var clock = new ShiftedClock();
        var random = new Random(2);
        using (var visit = new Visit(folder, year.Draw(random), clock))
        {
            Report("a turn after a start", [], visit.TimeTurns(5000));
            // No month has more than 31 days, so the shift leads out of the current month on any
            // day. The server keeps running and sees the jump through its clock.
            clock.Shift = TimeSpan.FromDays(31);
            Report("a turn of a new month", [], visit.TimeTurns(20_000));
            Report("a match", [], [.. Enumerable.Range(0, matches).Select(
                _ => visit.PlayMatch(year.DrawRegular(random), year.DrawRegular(random)))]);
        }
        // Read after the visit is disposed. Both sizes are rounded down to whole megabytes, so the
        // difference can be off by almost one.
        Console.WriteLine($"{matches:N0} more matches of those who play much add {Size(folder) - before:N0} MB");
    }

    /// <summary>
    /// The verdict depends on the two medians. The longest warm time is printed but does not count,
    /// so one slow turn does not make a request "too slow".
    /// </summary>
    static void Report(string name, double[] cold, double[] warm)
    {
        double coldMedian = Median(cold), warmMedian = Median(warm);
        string verdict = coldMedian > Longest || warmMedian > Longest ? "too slow" : "";
        string first = cold.Length == 0 ? "" : $"{coldMedian:F1}";
        Console.WriteLine($"{name,-26}{first,7}{warmMedian,7:F1}{warm.Max(),9:F1}  {verdict}");
    }

    /// <summary>
    /// With an even count this is the upper of the two middle values: of 50 times, the 26th. An
    /// empty array gives 0, which never exceeds the limit in Report.
    /// </summary>
    static double Median(double[] times) => times.Order().ElementAtOrDefault(times.Length / 2);

    /// <summary>
    /// Adds up the files directly in the folder, in units of a million bytes.
    /// </summary>
    static long Size(string folder) => Directory.GetFiles(folder).Sum(file => new FileInfo(file).Length) / 1_000_000;

    /// <summary>
    /// Removes the file from the system's cache. This works only on Linux; elsewhere, "cold" requests may find it in memory.
    /// </summary>
    static void DropFromMemory(string folder)
    {
        if (!OperatingSystem.IsLinux()) return;
        const int notNeeded = 4;
        using var file = File.OpenHandle(Path.Combine(folder, "server.db"), access: FileAccess.ReadWrite);
        // Linux does not drop pages that are still to be written, so they must reach the disk
        // first.
        RandomAccess.FlushToDisk(file);
        // Offset 0 and length 0 stand for the whole file. The call is only advice and its result
        // is ignored: if it fails, the measurement goes on with the file still in memory.
        _ = posix_fadvise(file, 0, 0, notNeeded);
    }

    [DllImport("libc")]
    static extern int posix_fadvise(SafeFileHandle file, long offset, long length, int advice);

    /// <summary>
    /// Moves only the time of day. Timestamps and timers still come from the base class and do not
    /// jump.
    /// </summary>
    sealed class ShiftedClock : TimeProvider
    {
        public TimeSpan Shift { get; set; }

        public override DateTimeOffset GetUtcNow() => base.GetUtcNow() + Shift;
    }

    /// <summary>A server and one player, who act in turns.</summary>
    sealed class Visit : IDisposable
    {
        readonly GameServer server;
        /// <summary>
        /// Set by Return, which the constructor calls; until then it is null, hence the ?. there.
        /// </summary>
        SfsClient client = null!;
        /// <summary>
        /// Set by the handlers of whichever client is waiting, and cleared before each wait.
        /// </summary>
        bool isAnswered;
        /// <summary>
        /// The longest turn in milliseconds since the last reset.
        /// </summary>
        double spent;

        public Visit(string folder, long player, TimeProvider? time = null)
        {
            // The server must exist before Return, which connects a client to it.
            server = new(folder, time ?? TimeProvider.System, NullLogger.Instance);
            LogIn = Return(player);
        }

        public double LogIn { get; }

        /// <summary>Replaces the player by another one, and returns how long the log-in took.</summary>
        public double Return(long player)
        {
            client?.Dispose();
            client = new(TimeProvider.System);
            client.LoggedIn += _ => isAnswered = true;
            // Not all requests are answered, but all are done before the one for the time that follows them.
            client.ExtensionResponse += (command, _) =>
                isAnswered |= command == ExtensionRequestTypes.SERVER_DATETIME_RESPONSE;
            client.Connect(Task.FromResult(server.Connect()), GameZone.Carambole);
            // The turns spent on connecting do not count, because Answer resets spent after the
            // log-in is sent.
            Until(() => client.IsConnected);
            client.Login("", "", new() { ["sessiontoken"] = new Encripter().Encode(YearOfPlay.TokenOf(player)) });
            return Answer();
        }

        /// <summary>
        /// Registers a guest through a second client, while the visit's own player stays connected.
        /// There are two waits, first for the log-in and then for the registration; spent is reset
        /// between them, so only the registration is timed.
        /// </summary>
        public double Register()
        {
            using var newcomer = new SfsClient(TimeProvider.System);
            newcomer.LoggedIn += _ => isAnswered = true;
            newcomer.ExtensionResponse += (command, _) =>
                isAnswered |= command == ExtensionRequestTypes.REGISTER_GUEST_RESPONSE;
            newcomer.Connect(Task.FromResult(server.Connect()), GameZone.Carambole);
            UntilOf(newcomer, () => newcomer.IsConnected);
            newcomer.Login("", "", []);
            isAnswered = false;
            UntilOf(newcomer, () => isAnswered);
            newcomer.Request(ExtensionRequestTypes.REGISTER_GUEST, Serializer.Serialize(new RegisterGuestInfo()));
            (isAnswered, spent) = (false, 0);
            UntilOf(newcomer, () => isAnswered);
            return spent;
        }

        /// <summary>
        /// The request for the server's time serves as an end mark: its response shows that the
        /// request before it is done, even if that one has no answer. The turns for both are
        /// measured.
        /// </summary>
        public double Time(string code, object? body)
        {
            client.Request(code, Serializer.Serialize(body));
            client.Request(ExtensionRequestTypes.SERVER_DATETIME_REQUEST, []);
            return Answer();
        }

        /// <summary>Lets the server finish its daily work.</summary>
        public Visit FinishChores()
        {
            // Ends after ten turns in a row below 0.5 ms. A slower one starts the count again:
            // nine quiet turns and one of 0.7 ms lead back to 0.
            for (int quiet = 0; quiet < 10; quiet = Turn() < 0.5 ? quiet + 1 : 0) { }
            return this;
        }

        public double[] TimeTurns(int count) => [.. Enumerable.Range(0, count).Select(_ => Turn())];

        /// <summary>
        /// Opens and closes the match directly in the server's records, without clients, and times
        /// both calls together. The turn that follows lets the server go on, but is not part of the
        /// result.
        /// </summary>
        public double PlayMatch(long first, long second)
        {
            double started = Now;
            var match = YearOfPlay.CreateMatch($"{first}", $"{second}");
            server.MatchRecords.Open(GameZone.Carambole, match);
            server.MatchRecords.Close(match);
            double time = Now - started;
            Turn();
            return time;
        }

        public void Dispose()
        {
            // The client goes first, as it is connected to the server.
            client.Dispose();
            server.Dispose();
        }

        /// <summary>The current time, less the time in which this thread waited for a free processor.</summary>
        static double Now => Stopwatch.GetElapsedTime(0).TotalMilliseconds - ThreadTime.MillisecondsWaited;

        double Answer()
        {
            (isAnswered, spent) = (false, 0);
            Until(() => isAnswered);
            return spent;
        }

        void Until(Func<bool> condition) => UntilOf(client, condition);

        /// <summary>
        /// Runs one server turn, then handles all messages waiting for the client, and checks
        /// again. There is no time limit, so the condition must be one that a turn or a message
        /// will fulfil. If it holds already, no turn is run.
        /// </summary>
        void UntilOf(SfsClient one, Func<bool> condition)
        {
            while (!condition())
            {
                spent = Math.Max(spent, Turn());
                while (one.ProcessNext()) { }
            }
        }

        /// <summary>
        /// Lets the server advance once and returns the milliseconds, without the time that the
        /// thread waited for a processor.
        /// </summary>
        double Turn()
        {
            double started = Now;
            server.Advance();
            return Now - started;
        }
    }
}
