/*
 * Checks how points turn into rankings, monthly medals, and friend and block lists, by running a
 * server inside a Table and moving its clock. Points are added straight to the server's Scores,
 * while the results are mostly asked for over a Guest's connection, as a player would. Enter must
 * log a player in before Id can find them, and the Ask methods wait for the server's answer. Tests
 * about medals move the clock and then call FinishChores, because medals are only expected once
 * the daily work has run.
 */
using Zorvanta.Contract;
using Zorvanta.Contract.Players;
using Zorvanta.Protocol;
using Zorvanta.Server.Data;

namespace Zorvanta.Server.Tests.Players;

public sealed class RankingTest : IDisposable
{
    static readonly SfsSerializer Serializer = new();

    /// <summary>
    /// xUnit makes a new instance for each test case, so no case sees the points, accounts or clock
    /// of another.
    /// </summary>
    readonly Table table = new();
    /// <summary>
    /// Login token by player name, which lets Enter log the same player in a second time.
    /// </summary>
    readonly Dictionary<string, string> tokens = [];

    public void Dispose() => table.Dispose();

    /// <summary>There are so many players that the ranking needs several marks.</summary>
    [Fact]
    public void EveryPageShowsPlayersInTheOrderOfTheirPoints()
    {
        // The fixed seed gives the same points in each run, so a failure can be repeated.
        var random = new Random(5);
        var (server, points) = (table.Server, new Dictionary<long, long>());
        // Anna never gets points here, so she must not show up in the expected pages.
        var asking = Enter("Anna");
        string[] countries = ["ES", "FR"];
        for (int i = 0; i < 9000; i++)
        {
            long account = server.Accounts.Create($"P{i}")!.Id;
            Add(account);
        }
        // One win gives at most 39 * 25 = 975 points in steps of 25, so the 9000 accounts start
        // with many ties. The further wins fall on 200 of them, which spreads their totals far
        // above the rest.
        for (int i = 0; i < 6000; i++) Add(points.Keys.ElementAt(random.Next(200)));

        // Equal points are ordered by the higher account id: if 7 and 9 both have 500, 9 comes
        // first.
        long[] best = [.. points.OrderByDescending(player => player.Value).ThenByDescending(player => player.Key)
            .Select(player => player.Key)];
        // Covers both ends and the middle. From 8990 only ten players are left for a page of 20,
        // and from 9000 the page must be empty.
        foreach (int from in (int[])[0, 1, 1999, 2000, 4321, 8990, 9000])
        {
            var page = Ask(asking, new() { Temporality = "t", Filter = "a", ListBy = "i", FromIndex = from });
            Assert.Equal(best.Skip(from).Take(20).Select(account => $"{account}:{points[account]}"), page.Highscores);
            // best ends at index 8999, so there is no player to look up at 9000.
            if (from == 9000) continue;
            // This page is chosen by player instead of by index. Its FromIndex plus the player's
            // position in it must give the same place as the full order; all points are won
            // without moving the clock, so that order holds here too.
            var around = Ask(asking, new() { Temporality = "m", Filter = "a", ListBy = "u", UserId = $"{best[from]}" });
            Assert.Equal(from, around.FromIndex + around.GetPlayerIds().IndexOf($"{best[from]}"));
        }

        void Add(long account)
        {
            // A win of 0 is possible, and is passed to the server as well, since such a player
            // must still be listed.
            int won = random.Next(40) * 25;
            server.Scores.Add(account, "car", won);
            points[account] = points.GetValueOrDefault(account) + won;
        }
    }

    [Fact]
    public void FriendsAndPlayersOfACountryAreRankedAmongThemselves()
    {
        var (anna, ben, carl) = (Enter("Anna"), Enter("Ben"), Enter("Carl"));
        string[] ids = [.. new[] { "Anna", "Ben", "Carl" }.Select(Id)];
        // Ben scores before the country and friend requests, the others after them, so the
        // rankings have to be right in both cases.
        table.Server.Scores.Add(long.Parse(ids[1]), "car", 50);
        // The country is sent in small letters and asked for below as "ES".
        foreach (var player in (Guest[])[anna, ben])
            player.Client.Request(ExtensionRequestTypes.CHANGE_PLAYER_COUNTRY_REQUEST, new() { ["A"] = "es" });
        // Besides Ben, the list holds Anna's own id, an unknown number and a text that is no
        // number. None of them may add a row to the friends ranking.
        anna.Client.Request(ExtensionRequestTypes.ADD_FRIEND_REQUEST, new() { ["f"] = (string[])[ids[1], ids[0], "999", "x"] });
        // The requests above don't wait for an answer, so the server gets a turn to handle them
        // before more points come in.
        table.Turn();
        table.Server.Scores.Add(long.Parse(ids[0]), "car", 70);
        table.Server.Scores.Add(long.Parse(ids[2]), "car", 90);

        Assert.Equal(
            [$"{ids[0]}:71", $"{ids[1]}:51"], Ask(anna, new() { Filter = "f", ListBy = "i", UserId = ids[0] }).Highscores);
        Assert.Equal(
            [$"{ids[0]}:71", $"{ids[1]}:51"], Ask(anna, new() { Filter = "c", ListBy = "i", CountryCode = "ES" }).Highscores);
        var newcomer = Enter("Dora");
        // Dora has never scored, but a list around her still shows her, last and with 0 points.
        Assert.Equal([$"{ids[2]}:90", $"{ids[0]}:70", $"{ids[1]}:50", $"{Id("Dora")}:0"],
            Ask(newcomer, new() { Filter = "a", ListBy = "u", UserId = Id("Dora") }).Highscores);

        // Ben's 50 points are behind Carl's 90 and Anna's 70, and in his country only behind
        // Anna's. He is first among friends because Anna added him, but he added nobody.
        Assert.Equal("T3 M3 friends1 country2", Places(ben, ids[1], "ES"));
        // Without any points Dora still has a total place after the three others, but -1 for the
        // month, and -1 for the empty country.
        Assert.Equal("T4 M-1 friends1 country-1", Places(newcomer, Id("Dora"), ""));
    }

    [Fact]
    public void TheBestOfAMonthGetMedals()
    {
        var server = table.Server;
        long[] ids = [.. new[] { "Anna", "Ben" }.Select(name => server.Accounts.Create(name)!.Id)];
        server.Scores.Add(ids[0], "car", 10);
        server.Scores.Add(ids[1], "car", 20);
        // Noted before the clock moves, as the medal must name the month in which the points were
        // won.
        var month = table.Clock.GetUtcNow();
        table.Turn();
        Assert.Empty(server.Players.Find(ids[1]).rankingMedals);

        // No month is longer than 31 days, so this reaches a later month from any day.
        table.Clock.Advance(TimeSpan.FromDays(31));
        FinishChores(table);

        var medal = Assert.Single(server.Players.Find(ids[1]).rankingMedals);
        Assert.Equal(
            ("car", month.Year, $"{month:MMMM}".ToLowerInvariant(), "first"), (medal.game, medal.year, medal.month, medal.medal));
        Assert.Equal("second", Assert.Single(server.Players.Find(ids[0]).rankingMedals).medal);

        // The clock is set back into that month, in which Anna then wins, and forward again.
        table.Clock.Correction = TimeSpan.FromDays(-31);
        table.Turn();
        server.Scores.Add(ids[0], "car", 100);
        table.Clock.Correction = default;
        FinishChores(table);
        // This point is won in the following month, where Anna is alone and so wins again. In the
        // earlier month she now has 10 + 100 against Ben's 20, so her "second" must be replaced by
        // "first", which leaves two medals and not three.
        server.Scores.Add(ids[0], "car", 1);
        table.Clock.Advance(TimeSpan.FromDays(31));
        FinishChores(table);
        Assert.Equal(["first", "first"], server.Players.Find(ids[0]).rankingMedals.Select(won => won.medal));
    }

    /// <summary>Some machines start with a wrong time and correct it later.</summary>
    [Theory]
    [InlineData(31)]
    [InlineData(90)]
    public void AMonthEndedTooEarlyByAWrongClockGoesOn(int daysAhead)
    {
        var server = table.Server;
        long[] ids = [.. new[] { "Anna", "Ben" }.Select(name => server.Accounts.Create(name)!.Id)];
        server.Scores.Add(ids[0], "car", 10);
        server.Scores.Add(ids[1], "car", 20);
        // The clock first runs ahead, so that the month seems over and the daily work ends it, and
        // is then put right.
        foreach (int days in (int[])[daysAhead, 0])
        {
            table.Clock.Correction = TimeSpan.FromDays(days);
            FinishChores(table);
        }
        // Whatever was given while the clock was wrong must be gone again.
        Assert.Empty(server.Players.Find(ids[1]).rankingMedals);
        // Anna now has 10 + 20 = 30 against Ben's 20. Had the early end cost the first points, Ben
        // would have none and get no medal.
        server.Scores.Add(ids[0], "car", 20);
        string month = $"{table.Clock.GetLocalNow():MMMM}".ToLowerInvariant();
        table.Clock.Advance(TimeSpan.FromDays(31));
        FinishChores(table);
        Assert.Equal(
            [(month, "first"), (month, "second")],
            ids.SelectMany(id => server.Players.Find(id).rankingMedals).Select(medal => (medal.month, medal.medal)));
    }

    /// <summary>At each start the clock shows a month that ended long ago, and a player wins points in it.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void AClockThatIsBehindCostsNoMedal(bool hasForgottenPoints)
    {
        // The folder outlives each Table, so the servers started below continue with the same
        // data.
        string folder = Directory.CreateTempSubdirectory("zorvanta").FullName;
        long anna;
        using (var first = new Table(folder))
        {
            anna = first.Server.Accounts.Create("Anna")!.Id;
            first.Server.Scores.Add(anna, "car", 100);
            first.Clock.Advance(TimeSpan.FromDays(100));
            FinishChores(first);
        }
        if (hasForgottenPoints)
        {
            // Older servers deleted these points.
            using var database = new Database(Path.Combine(folder, "server.db"), Schema.Steps);
            // With these rows gone, Ben's and Carl's 50 points are the best on record for that
            // month, yet Anna's medal must stay.
            database.Execute("DELETE FROM scores WHERE month > 0");
        }
        foreach (string name in (string[])["Ben", "Carl"])
        {
            using var behind = new Table(folder);
            FinishChores(behind);
            behind.Server.Scores.Add(behind.Server.Accounts.Create(name)!.Id, "car", 50);
        }
        using (var last = new Table(folder))
        {
            last.Clock.Advance(TimeSpan.FromDays(100));
            FinishChores(last);
            Assert.Equal("first", Assert.Single(last.Server.Players.Find(anna).rankingMedals).medal);
        }
        Directory.Delete(folder, recursive: true);
    }

    /// <summary>Even if the next start is months later, and without giving any medal twice.</summary>
    [Fact]
    public void MedalsInterruptedByAKillAreGivenAfterTheNextStart()
    {
        const int players = 120;
        string folder = Directory.CreateTempSubdirectory("zorvanta").FullName;
        using (var killed = new Table(folder))
        {
            long[] ids = [.. Enumerable.Range(0, players).Select(i => killed.Server.Accounts.Create($"P{i}")!.Id)];
            // The points fall from 1000 to 881 without ties, so the order of ids is also the order
            // of places.
            foreach (var (place, id) in ids.Index()) killed.Server.Scores.Add(id, "car", 1000 - place);
            killed.Clock.Advance(TimeSpan.FromDays(31));
            killed.Clock.Pace = TimeSpan.FromMilliseconds(1);
            // Stops in the middle of the work, when 30 of the 100 medals are given.
            killed.Until(() => Medals(killed).Length == 30);

            // The second server starts on the folder that Kill returns, while the first Table is
            // still open.
            using var next = new Table(Table.Kill(folder));
            next.Clock.Advance(TimeSpan.FromDays(70));
            FinishChores(next);

            // Three named medals and 97 others make 100, so the last 20 players get none. A medal
            // given twice would make the list longer.
            Assert.Equal(["first", "second", "third", .. Enumerable.Repeat("top100", 97)], Medals(next));

            string[] Medals(Table table) =>
                [.. table.Server.Players.Find(ids).SelectMany(player => player.rankingMedals).Select(won => won.medal)];
        }
        Directory.Delete(folder, recursive: true);
    }

    /// <summary>Whatever the time zone of the server is.</summary>
    [Theory]
    [InlineData(-8)]
    [InlineData(0)]
    [InlineData(9)]
    public void WinnersAreNotifiedOfMedalsWhenTheNextMonthBegins(int hours)
    {
        table.Clock.Zone = TimeZoneInfo.CreateCustomTimeZone("here", TimeSpan.FromHours(hours), "here", "here");
        var anna = Enter("Anna");
        table.Server.Scores.Add(long.Parse(Id("Anna")), "car", 10);
        // The month is compared in local time, which at +9 hours changes nine hours before UTC
        // does.
        int month = table.Clock.GetLocalNow().Month;
        while (table.Clock.GetLocalNow().Month == month)
        {
            // Cleared before each hour, so after the loop only messages from the hour in which the
            // month changed are left.
            anna.Heard.Clear();
            table.Clock.Advance(TimeSpan.FromHours(1));
            for (int turn = 0; turn < 3; turn++) table.Turn();
        }
        Assert.Contains(anna.Heard, line =>
            line.StartsWith(ExtensionRequestTypes.SYNC_SESSION_PLAYER_RESPONSE) && line.Contains("first"));
    }

    /// <summary>Also for house players, who start with points in total but none of this month.</summary>
    [Fact]
    public void AMonthlyRankingCountsOnlyPointsWonInTheMonth()
    {
        var server = table.Server;
        long[] points = GameZone.All.SelectMany(zone => server.Scores.Find(server.House.FindAll(), zone).Values).ToArray();
        // No two house players may have equal points, not even in different games.
        Assert.Equal(points.Length, points.Distinct().Count());
        long winner = server.House.FindAll().First();
        server.Scores.Add(winner, "car", 100);
        var anna = Enter("Anna");

        Assert.Equal([$"{winner}:100"], FindMonth());
        table.Clock.Advance(TimeSpan.FromDays(31));
        FinishChores(table);
        Assert.Empty(FindMonth());

        List<string> FindMonth() => Ask(anna, new() { Temporality = "m", Filter = "a", ListBy = "i" }).Highscores;
    }

    [Fact]
    public void NobodyIsFriendAndBlockedAtTheSameTime()
    {
        var anna = Enter("Anna");
        string[] others = [.. Enumerable.Range(0, 30).Select(i => $"{table.Server.Accounts.Create($"P{i}")!.Id}")];
        Send(ExtensionRequestTypes.ADD_FRIEND_REQUEST, "f", others);
        // Only the first 25 of the 30 ids are taken as friends.
        Assert.Equal($"{Join(others[..25])};", Lists());
        // Blocking ends the friendship with player 1. Adding the blocked player 29 as a friend
        // below lifts the block, and removing or unblocking somebody who is not on that list
        // changes nothing.
        Send(ExtensionRequestTypes.BLOCK_PLAYERS_REQUEST, "b", others[1], others[29]);
        Send(ExtensionRequestTypes.REMOVE_FRIEND_REQUEST, "f", others[1], others[2]);
        Send(ExtensionRequestTypes.ADD_FRIEND_REQUEST, "f", others[29]);
        Send(ExtensionRequestTypes.UNBLOCK_PLAYERS_REQUEST, "b", others[0], others[29]);
        Assert.Equal($"{Join([others[0], .. others[3..25], others[29]])};{others[1]}", Lists());

        void Send(string code, string key, params string[] ids) => anna.Client.Request(code, new() { [key] = ids });

        static string Join(IEnumerable<string> ids) => string.Join(' ', ids);

        string Lists()
        {
            // The lists come with the answer to a login, so the requests sent so far are handled
            // first and then Anna logs in again. Later requests use the new connection.
            table.Turn();
            anna = Enter("Anna");
            return $"{Join(anna.Answer!.FriendIds)};{Join(anna.Answer.BlockedIds)}";
        }
    }

    /// <summary>Lets the server finish its daily work.</summary>
    static void FinishChores(Table table)
    {
        // The turn lets the server notice a moved clock before AreDone is asked, as a value from
        // before the move could end the wait at once.
        table.Turn();
        table.Until(() => table.Server.Chores.AreDone);
    }

    /// <summary>
    /// Create gives null for a name that is taken, and then the token from the first call is used.
    /// A name whose account was created elsewhere has no token here and makes the lookup throw.
    /// </summary>
    Guest Enter(string name)
    {
        var accounts = table.Server.Accounts;
        if (accounts.Create(name) is { } account) tokens[name] = accounts.IssueToken(account);
        return table.Login(token: tokens[name]);
    }

    /// <summary>
    /// Throws unless exactly one session belongs to the name, so the player must have entered
    /// before.
    /// </summary>
    string Id(string name) => $"{table.Server.Sessions.Single(session => session.Account?.Name == name).Account!.Id}";

    HighscoreResponse Ask(Guest guest, HighscoreRequest request) =>
        Serializer.Deserialize(
            new HighscoreResponse(), Ask(guest, ExtensionRequestTypes.HIGHSCORE_REQUEST, Serializer.Serialize(request)));

    string Places(Guest guest, string id, string country)
    {
        var places = Serializer.Deserialize(new RankingResponse(), Ask(
            guest, ExtensionRequestTypes.USER_RANKING_REQUEST, new() { ["U"] = id, ["C"] = country }));
        return $"T{places.TotalRanking} M{places.MonthRanking} friends{places.FriendsRanking} country{places.CountryRanking}";
    }

    /// <summary>
    /// Takes whatever message comes next as the answer, without looking at its command. It listens
    /// before it sends, so that no answer is missed.
    /// </summary>
    SfsObject Ask(Guest guest, string code, SfsObject body)
    {
        SfsObject? answer = null;
        // A named function rather than a lambda, so that the same handler can be removed again
        // below.
        void Take(string command, SfsObject message) => answer = message;
        guest.Client.ExtensionResponse += Take;
        guest.Client.Request(code, body);
        table.Until(() => answer != null);
        guest.Client.ExtensionResponse -= Take;
        return answer!;
    }
}
