/*
 * Plays guests against a real server object and checks what it tells them about who is online,
 * about other players' data and about matches. Enter creates an account and logs it in, Id reads
 * the account's id from its session, and Ask sends one request and waits for the next line in the
 * guest's Heard list. Such a line is a code, a space and a JSON body. Time passes only as a test
 * drives the table, so it decides what the server has handled before the next step.
 */
using Zorvanta.Contract;
using Zorvanta.Contract.Match;
using Zorvanta.Protocol;

namespace Zorvanta.Server.Tests.Players;

public sealed class DirectoryTest : IDisposable
{
    /// <summary>
    /// xUnit builds a new instance for each test case, so accounts, sessions and clock settings
    /// never leak from one to the next.
    /// </summary>
    readonly Table table = new();

    public void Dispose() => table.Dispose();

    [Fact]
    public void PlayersAreListedAndFoundByNameAndId()
    {
        var (anna, ben) = (Enter("Anna"), Enter("Ben"));
        string annaId = Id("Anna"), benId = Id("Ben");
        table.Server.Scores.Add(long.Parse(benId), "car", 350);
        ben.Client.Request(ExtensionRequestTypes.UPDATE_PLAYER_STATUS_REQUEST, new() { ["A"] = "om" });
        // Ben's status must be handled before Anna asks, because the list below already shows him
        // as "om".
        table.Turn();

        // The capital "N" finds the small letters inside "Anna" and "Ben", so the search ignores
        // case and position.
        Assert.Equal($"{{\"a\":\"N\",\"b\":[\"{annaId}\",\"{benId}\"]}}",
            Ask(anna, ExtensionRequestTypes.PLAYERS_IDS_NAME_MATCH_REQUEST, new() { ["a"] = "N" }));

        // People come before house players, who are always online.
        var house = table.Server.House.FindAll();
        string online = Ask(anna, ExtensionRequestTypes.ONLINE_PLAYER_LIST_REQUEST);
        Assert.StartsWith($"{{\"p\":[\"{benId}|350|om\",\"{annaId}|0|id\",", online);
        // The pattern requires a score of at least two digits without a leading zero, so 10 or
        // more.
        Assert.All(house, player => Assert.Matches($"\"{player}\\|[1-9]\\d+\\|id\"", online));
        Assert.Equal($"{{\"C\":{2 + house.Count}}}", Ask(anna, ExtensionRequestTypes.ONLINE_PLAYER_COUNT_REQUEST));
        Assert.Equal($"{{\"Z\":\"ba9\",\"C\":{house.Count}}}",
            Ask(anna, ExtensionRequestTypes.PLAYERS_IN_GAME_REQUEST, new() { ["Z"] = "ba9" }));

        // Unknown ids are answered, too, because the client waits for all players that it asked about.
        string players = Ask(anna, ExtensionRequestTypes.PLAYERS_INFO_REQUEST, new()
        {
            ["i"] = (string[])[benId, "987", annaId],
        });
        Assert.Matches("Ben.*987.*Anna", players);
        Assert.Matches("Nobody.*Ben",
            Ask(anna, ExtensionRequestTypes.PLAYERS_INFO_BY_USERNAME_REQUEST, new() { ["i"] = (string[])["Nobody", "Ben"] }));

        // Unlike "om", this status costs Ben his connection, and the count drops from 2 to 1 plus
        // the house players.
        ben.Client.Request(ExtensionRequestTypes.UPDATE_PLAYER_STATUS_REQUEST, new() { ["A"] = "winning" });
        table.Until(() => !ben.Client.IsConnected);
        Assert.Equal($"{{\"C\":{1 + house.Count}}}", Ask(anna, ExtensionRequestTypes.ONLINE_PLAYER_COUNT_REQUEST));
    }

    /// <summary>The disk is so slow that the server reads one player in each turn.</summary>
    [Fact]
    public void ALongRequestDelaysNobodyElseAndGetsTheLatestData()
    {
        var (anna, ben, carl) = (Enter("Anna"), Enter("Ben"), Enter("Carl"));
        long[] players = [.. Enumerable.Range(0, 20).Select(number => table.Server.Accounts.Create($"P{number}")!.Id)];
        // Set only after the logins and the twenty new accounts, so that the slowness applies to
        // the requests below.
        table.Clock.Pace = TimeSpan.FromMilliseconds(1);
        foreach (var one in (Guest[])[anna, carl])
        {
            one.Client.Request(ExtensionRequestTypes.PLAYERS_INFO_REQUEST, new() { ["i"] = players.Select(id => $"{id}").ToArray() });
            one.Client.Request(ExtensionRequestTypes.ONLINE_PLAYER_COUNT_REQUEST, []);
        }
        // Waits until both long requests have begun. The empty Heard list further down proves that
        // Anna's is still unfinished when Ben gets his answer, Carl leaves and the grants change a
        // player.
        table.Until(() => table.Server.Sessions.Count(session => session.Acquaintances.Contains(players[0])) == 2);
        Ask(ben, ExtensionRequestTypes.ONLINE_PLAYER_COUNT_REQUEST);
        carl.Client.Disconnect();
        foreach (bool isVip in (bool[])[true, false, true]) table.Server.Players.Grant(players[0], isVip, isPremium: false);
        Assert.Empty(anna.Heard);

        // Anna's count request was sent behind her long one, so its answer marks the point where
        // both are done.
        table.Until(() => anna.Heard.Exists(line => line.StartsWith(ExtensionRequestTypes.ONLINE_PLAYER_COUNT_RESPONSE)));
        // Anna asked twice but hears three lines: the three grants together add one line, not
        // three.
        Assert.Equal(3, anna.Heard.Count);
        // The first line must hold all twenty ids in the order asked. The player data are JSON
        // inside a JSON string, hence the backslash before the closing quote.
        Assert.Matches(string.Join(".*", players.Select(id => $"\"{id}\\\\\"")), anna.Heard[0]);
        Assert.Equal(2, table.Server.Sessions.Count);
        string news = anna.Heard.FindLast(line => line.StartsWith(ExtensionRequestTypes.PLAYERS_INFO_RESPONSE))!;
        // The grants were true, false, true, so the news must carry the last value.
        Assert.Matches("P0.*vipEnable\\\\\":true", news);
    }

    [Fact]
    public void PlayersWhoChangeAllTheTimeDontDelayOtherAnswers()
    {
        var anna = Enter("Anna");
        string[] players = [.. Enumerable.Range(0, 5).Select(number => $"{table.Server.Accounts.Create($"P{number}")!.Id}")];
        // This first request, at normal speed, makes the five players known to Anna's session, so
        // later announcements about them concern her.
        Ask(anna, ExtensionRequestTypes.PLAYERS_INFO_REQUEST, new() { ["i"] = players });
        table.Clock.Pace = TimeSpan.FromMilliseconds(1);
        anna.Client.Request(ExtensionRequestTypes.PLAYERS_INFO_REQUEST, new() { ["i"] = players });
        anna.Client.Request(ExtensionRequestTypes.ONLINE_PLAYER_COUNT_REQUEST, []);

        // Five players change in each turn while about one can be read, so the backlog never
        // empties. The count must still arrive within these 50 turns.
        for (int turn = 0; turn < 50; turn++)
        {
            foreach (string player in players) table.Server.Directory.Announce(long.Parse(player));
            table.Turn();
        }
        Assert.Contains(anna.Heard, line => line.StartsWith(ExtensionRequestTypes.ONLINE_PLAYER_COUNT_RESPONSE));
    }

    [Fact]
    public void MatchesAreListedWhileTheyRunAndAfterwards()
    {
        var anna = Enter("Anna");
        var matches = table.Server.MatchRecords;
        var first = new MatchDto { playerIds = ["1", "2"] };
        // Each pair of players shares exactly one of the three matches, so every filter below
        // gives a different result.
        MatchDto[] all = [first, new() { playerIds = ["1", "3"] }, new() { playerIds = ["2", "3"] }];
        string[] ids = [.. all.Select(match => $"{matches.Open("car", match)}")];
        // Has players 1 and 2 as well, but in "ba8", so it must stay out of all the answers to
        // Anna, who is in "car".
        matches.Open("ba8", new() { playerIds = ["1", "2"] });
        Assert.True(matches.Close(first));
        Assert.False(matches.Close(first));

        Assert.Equal("{\"C\":2}", Ask(anna, ExtensionRequestTypes.RUNNING_MATCHES_COUNT_REQUEST));
        // Newest first, and "rl" leaves out the closed match, while "sl" below includes it.
        Assert.EndsWith($"\"l\":[\"{ids[2]}\",\"{ids[1]}\"]}}", List("rl"));
        Assert.EndsWith($"\"l\":[\"{ids[1]}\",\"{ids[0]}\"]}}", List("sl", "1"));
        // Several players narrow the list to matches that have all of them: only the first has
        // both 1 and 2.
        Assert.EndsWith($"\"l\":[\"{ids[0]}\"]}}", List("sl", "2", "1"));
        Assert.Matches("OPEN.*CLOSED.*\\\\\"id\\\\\":\\\\\"99",
            Ask(anna, ExtensionRequestTypes.MATCHES_INFO_REQUEST, new() { ["i"] = (string[])[ids[1], ids[0], "99"] }));

        string List(string kind, params string[] players) =>
            Ask(anna, ExtensionRequestTypes.MATCHES_LIST_REQUEST, new() { ["A"] = kind, ["i"] = "", ["p"] = players });
    }

    [Fact]
    public void OnlyClientsThatAskedAreNotifiedOfOtherPlayers()
    {
        var (anna, ben, carl) = (Enter("Anna"), Enter("Ben"), Enter("Carl"));
        string benId = Id("Ben");
        // Carl sends no such request and serves as the counter-check: he must hear nothing.
        anna.Client.Request(
            ExtensionRequestTypes.PLAYERS_IN_SIGHT_REQUEST, new() { ["i"] = (string[])[benId, "987"], ["l"] = true });
        Pass();
        ben.Client.Request(ExtensionRequestTypes.UPDATE_PLAYER_STATUS_REQUEST, new() { ["A"] = "om" });
        Pass();
        Enter("Dora");
        Pass();
        ben.Client.Disconnect();
        Pass();
        // One message for each Pass: the state of both ids at once, with the unknown 987 as "of",
        // then Ben's new status, Dora's arrival and Ben's departure.
        Assert.Equal(
            [
                $"{{\"s\":[\"{benId}|id|car\",\"987|of|\"],\"c\":[]}}", $"{{\"s\":[\"{benId}|om|car\"],\"c\":[]}}",
                $"{{\"s\":[],\"c\":[\"{Id("Dora")}|0|id\"]}}", $"{{\"s\":[\"{benId}|of|\"],\"c\":[]}}",
            ], News(anna));
        Assert.Empty(News(carl));

        // An empty list with "l" false ends the news, so Emil's arrival leaves the number of
        // messages at 4.
        anna.Client.Request(ExtensionRequestTypes.PLAYERS_IN_SIGHT_REQUEST, new() { ["i"] = (string[])[], ["l"] = false });
        Pass();
        Enter("Emil");
        Pass();
        Assert.Equal(4, News(anna).Length);

        // Five turns move the clock by 2.5 in all, which gives each change time to go out in a
        // message of its own.
        void Pass()
        {
            for (int turn = 0; turn < 5; turn++)
            {
                table.Clock.Advance(0.5);
                table.Turn();
            }
        }

        static string[] News(Guest guest) => [.. guest.Heard.Where(line => line.StartsWith("Pvx ")).Select(line => line[4..])];
    }

    Guest Enter(string name) => table.Login(token: table.Server.Accounts.IssueToken(table.Server.Accounts.Create(name)!));

    /// <summary>
    /// Single throws unless exactly one session has this name, so the player must be connected, and
    /// only once.
    /// </summary>
    string Id(string name) => $"{table.Server.Sessions.Single(session => session.Account?.Name == name).Account!.Id}";

    /// <summary>
    /// Any new line ends the wait and the last one is returned, so call this only when no other
    /// message is due for the guest. The code before the first space is cut off.
    /// </summary>
    string Ask(Guest guest, string code, SfsObject? body = null)
    {
        int before = guest.Heard.Count;
        guest.Client.Request(code, body ?? []);
        table.Until(() => guest.Heard.Count > before);
        return guest.Heard[^1][(guest.Heard[^1].IndexOf(' ') + 1)..];
    }
}
