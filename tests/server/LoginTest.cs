/*
 * Checks how players log in: as guests, by name, by email address or by token, and what happens
 * with wrong passwords, simultaneous logins, a full disk or a killed server. Most tests let a
 * Table, which holds the server, connect a Guest, and then read the guest's Answer and Heard.
 * Tests that need a database file make a temporary folder, open their own Table on it and delete
 * the folder after that table is closed. What the server does in the background is awaited with
 * Until, so the order of steps around those calls matters.
 */
using System.Net;
using Zorvanta.Contract;
using Zorvanta.Contract.Lobby;
using Zorvanta.Contract.Match;
using Zorvanta.Contract.Players;
using Zorvanta.Protocol;
using Zorvanta.Server.Accounts;

namespace Zorvanta.Server.Tests;

public sealed class LoginTest : IDisposable
{
    /// <summary>
    /// xUnit creates a new instance of the class for each test case, so accounts and waits don't
    /// carry over from one to the next.
    /// </summary>
    readonly Table table = new();

    public void Dispose() => table.Dispose();

    [Fact]
    public void PlayersWithoutANameLogInAsGuests()
    {
        var first = table.Login();
        var second = table.Login();

        Assert.True(first.Answer!.IsGuest);
        Assert.Empty(first.Answer.Errors);
        Assert.Contains("\"zoneAlias\":\"car\"", first.Answer.PlayerData);
        Assert.NotEqual(first.Name, second.Name);
    }

    [Fact]
    public void PasswordGivesATokenThatLogsInAgain()
    {
        table.Server.Accounts.Create("Anna", "anna@example.org", PasswordHash.Of("secret"));

        // The account is called "Anna": names are found regardless of case. The token from this
        // login is used below without a password, and that login returns the same token instead of
        // a new one.
        var byName = table.Login("anna", "secret");
        string token = byName.Answer!.SessionToken;
        var byMail = table.Login("anna@example.org", "secret");
        var byToken = table.Login("Anna", token: token);

        Assert.All([byName, byMail, byToken], guest => Assert.False(guest.Answer!.IsGuest));
        Assert.Equal("Anna", byToken.Name);
        Assert.Equal(token, byToken.Answer!.SessionToken);
    }

    /// <summary>
    /// The cases are a wrong password, an unknown name, no credentials besides the name, and an
    /// invalid token. They share one error, so the client can't tell an unknown name from a wrong
    /// password.
    /// </summary>
    [Theory]
    [InlineData("Anna", "wrong", "")]
    [InlineData("Nobody", "secret", "")]
    [InlineData("Anna", "", "")]
    [InlineData("Anna", "", "0123456789")]
    public void WrongCredentialsLogInAsAGuestWithAnError(string name, string password, string token)
    {
        table.Server.Accounts.Create("Anna", password: PasswordHash.Of("secret"));

        var answer = table.Login(name, password, token).Answer!;

        Assert.True(answer.IsGuest);
        Assert.Equal(["LOGIN_ERROR_BAD_CREDENTIAL"], answer.Errors);
    }

    [Fact]
    public void NamesAndEmailAddressesAreNotConfused()
    {
        var accounts = table.Server.Accounts;
        accounts.Create("Anna", "anna@example.org", PasswordHash.Of("secret"));

        Assert.Null(accounts.Create("anna@example.org", "ben@example.org", PasswordHash.Of("other")));
        Assert.Null(accounts.Create("ben@example.org"));
        // The result isn't checked. What counts is that Ben's password doesn't open anything under
        // "Anna", although that was given as his address.
        accounts.Create("Ben", "Anna", PasswordHash.Of("other"));
        Assert.True(table.Login("Anna", "other").Answer!.IsGuest);
    }

    [Fact]
    public void GuessingAPasswordMeansLongerWaitsForThatAccountOnly()
    {
        table.Server.Accounts.Create("Anna", password: PasswordHash.Of("secret"));
        table.Server.Accounts.Create("Ben", password: PasswordHash.Of("secret"));
        // Five wrong guesses are answered without a wait, but the fifth starts the first one.
        for (int free = 0; free < 5; free++) Assert.Equal(0, table.Login("Anna", $"guess {free}").Answer!.WaitSeconds);

        // The wait doubles with each further wrong guess and stops growing at 60 seconds, where
        // the next step would have been 64.
        int[] waits = [1, 2, 4, 8, 16, 32, 60, 60];
        foreach (int seconds in waits)
        {
            // During the wait no password is checked, not even the right one.
            var early = table.Login("Anna", "secret").Answer!;
            // The full wait is still left, as the clock hasn't been advanced since the last guess.
            // Such an early attempt doesn't prolong the wait either: advancing by the same number
            // of seconds is enough.
            Assert.Equal((seconds, true), (early.WaitSeconds, early.IsGuest));
            Assert.Equal(["LOGIN_ERROR_WAIT"], early.Errors);
            Assert.False(table.Login("Ben", "secret").Answer!.IsGuest);
            table.Clock.Advance(TimeSpan.FromSeconds(seconds));
            // This guess is checked again, so its own answer names no wait, but being wrong it
            // starts the next and longer one.
            Assert.Equal(0, table.Login("Anna", "one more").Answer!.WaitSeconds);
        }
        table.Clock.Advance(TimeSpan.FromSeconds(60));
        Assert.False(table.Login("Anna", "secret").Answer!.IsGuest);
    }

    /// <summary>
    /// Twelve clients guess once, log out and guess again. While their second round is waiting, a
    /// newcomer logs in, and must be served before most of them. In order of arrival, the newcomer
    /// would come after all twelve.
    /// </summary>
    [Fact]
    public void AFirstLoginIsCheckedBeforeThoseOfClientsThatKeepGuessing()
    {
        table.Server.Accounts.Create("Anna", password: PasswordHash.Of("secret"));
        var crowd = Enumerable.Range(0, 12).Select(_ => Come()).ToArray();
        Guess();
        table.Until(() => crowd.All(one => one.Answer != null));
        // A logout keeps the connection, so in the second round the server meets the same clients
        // that have guessed before.
        foreach (var one in crowd) one.Client.Logout();
        table.Until(() => crowd.All(one => one.Heard.Contains("logged out")));
        Guess();
        table.Turn();

        table.Login(Come(), "Anna", "secret");

        // Answers were set to null before the second round, so only that round is counted. Up to
        // six of the twelve may have been answered before the newcomer.
        Assert.InRange(crowd.Count(one => one.Answer != null), 0, 6);

        void Guess()
        {
            foreach (var (number, one) in crowd.Index())
            {
                one.Answer = null;
                // Different names keep the waits for a single account out of this test.
                one.Login($"Name{number}", "guess", "");
            }
        }

        // The newcomer has the same address as the crowd, so the address can't be what sets them
        // apart.
        Guest Come() => table.Connect(Task.FromResult(table.Server.Connect(IPAddress.Parse("10.0.0.1"))));
    }

    [Fact]
    public void ALoginFailsIfThePasswordChangesWhileItIsChecked()
    {
        var accounts = table.Server.Accounts;
        var anna = accounts.Create("Anna", password: PasswordHash.Of("secret"))!;
        var thief = table.Connect();
        thief.Login("Anna", "secret", "");
        // The password must change after the check has begun and before its result is used. The
        // check may then still succeed against the old hash, but must not log anybody in.
        table.Until(() => table.Server.IsWorkingOut);
        accounts.ChangePassword(anna.Id, PasswordHash.Of("another"));
        table.Until(() => thief.Answer != null);
        Assert.True(thief.Answer!.IsGuest);
    }

    [Fact]
    public void OutdatedClientsAreAskedToUpdate()
    {
        var guest = table.Connect();
        guest.Login("", "", "", version: "3.9.9");
        table.Until(() => guest.Answer != null);
        Assert.Equal(["LOGIN_ERROR_MIN_CLIENT_VERSION"], guest.Answer!.Errors);
    }

    [Fact]
    public void SecondLoginEndsTheFirst()
    {
        var anna = table.Server.Accounts.Create("Anna")!;
        var first = table.Login(token: table.Server.Accounts.IssueToken(anna));
        table.Login(token: table.Server.Accounts.IssueToken(anna));

        table.Until(() => !first.Client.IsConnected);
        // The whole list is compared below, so there is one more turn in which a surplus message
        // could arrive. The notice has to come before the connection is lost.
        table.Turn();

        Assert.Equal(["sdx {\"a\":\"user_loging\"}", "lost: Kick"], first.Heard);
    }

    /// <summary>The disk is slow, so all connect, and one disconnects, before the first is logged in.</summary>
    [Fact]
    public void OfSimultaneousLoginsToOneAccountOneSucceeds()
    {
        var anna = table.Server.Accounts.Create("Anna")!;
        string token = table.Server.Accounts.IssueToken(anna);
        Guest[] all = [.. Enumerable.Range(0, 3).Select(_ => table.Connect())];
        table.Clock.Pace = TimeSpan.FromMilliseconds(1);
        foreach (var one in all) one.Login("", "", token);
        table.Turn();
        // Makes sure that the test really has its subject: the three logins are still under way
        // when one client leaves. If one were finished here, nothing would compete.
        Assert.All(table.Server.Sessions, session => Assert.Null(session.User));
        all[2].Client.Disconnect();

        table.Until(() => table.Server.Sessions.Count == 1);
        // The session that is left must also be the one registered for the account, not one that
        // was already closed.
        Assert.Same(table.Server.Sessions[0], table.Server.FindSession(anna.Id));
        table.Until(() => all.Count(one => one.Client.IsConnected && one.Answer is { IsGuest: false }) == 1);
    }

    [Fact]
    public void UserLogsOutAndInOnOneConnection()
    {
        var guest = table.Login();

        // A login on top of another is refused, but leaves the connection open, so that the same
        // client can log out and in again.
        guest.Login("", "", "");
        table.Until(() => guest.Heard.Contains("refused: error 6"));
        guest.Client.Logout();
        table.Until(() => guest.Heard.Contains("logged out"));
        Assert.Null(guest.Client.MySelf);

        table.Login(guest);
        Assert.NotNull(guest.Client.MySelf);
    }

    /// <summary>On the next day and in another game, so that the server would store a bonus, the game and read messages.</summary>
    [Fact]
    public void PlayersCanLogInAndLookAroundWhileTheDiskIsFull()
    {
        string folder = Directory.CreateTempSubdirectory("login").FullName;
        using (var full = new Table(folder))
        {
            var account = full.Server.Accounts.Create("Anna")!;
            string token = full.Server.Accounts.IssueToken(account);
            // This first login takes place on the day before, so that the later one would be due a
            // bonus.
            full.Login(token: token).Client.Disconnect();
            long rival = full.Server.House.FindAll().First();
            Table.Change(folder, $"INSERT INTO waiting_lines (receiver, sender, text) VALUES ({account.Id}, {rival}, 'Hello')");
            var match = new MatchDto { playerIds = [$"{account.Id}"] };
            full.Server.MatchRecords.Open("car", match);
            Table.Change(folder, $"INSERT INTO missed_matches (account, match, news) VALUES ({account.Id}, {match.id}, '{{}}')");
            Table.Change(folder, $"INSERT INTO gifts (id, account, name, created) VALUES (7, {account.Id}, 'old', 0)");
            full.Server.Scores.Add(account.Id, GameZone.NineBall, 100_000);
            full.Server.Listen(IPAddress.Loopback, 0);
            // Has to come after the preparations above, which write to the database themselves.
            Table.FillDisk(folder);
            full.Clock.Advance(TimeSpan.FromDays(1));

            var anna = full.Connect(zone: GameZone.NineBall);
            full.Login(anna, token: token);
            Assert.Contains("\"zoneAlias\":\"ba9\"", anna.Answer!.PlayerData);
            // What can't be recorded is left out of the answer, but the login itself succeeds.
            Assert.False(anna.Answer.HasLoginBonus);
            Assert.Empty(anna.Answer.MissedMatches);
            anna.Client.Request(ExtensionRequestTypes.KEEP_ALIVE, []);
            // Clients send these by themselves after each log-in.
            anna.Client.Request(ExtensionRequestTypes.REQUEST_USER_GIFT, new() { ["A"] = GiftType.MINISLOTS_FREE_SPIN });
            anna.Client.Request(ExtensionRequestTypes.OPEN_USER_GIFT, new() { ["A"] = "7" });
            anna.Client.Request(ExtensionRequestTypes.MATCHES_LIST_REQUEST,
                new SfsSerializer().Serialize(MatchListRequest.CreateUsersRequest([$"{rival}"], lastId: "")));
            // Four requests lead to three lines, and the match list comes last. A lost connection
            // would have added a line of its own, so the requests that need the disk didn't end
            // it.
            full.Until(() => anna.Heard.Count == 3);
            Assert.StartsWith(ExtensionRequestTypes.MATCHES_LIST_RESPONSE, anna.Heard[^1]);

            // What can't be done is reported.
            anna.Client.Request(ExtensionRequestTypes.BAR_RATE_OPINION, new() { ["A"] = "More tables!" });
            full.Until(() => anna.Heard.Count > 3);
            Assert.Contains(DisconnectionTypes.SERVER_ERROR, anna.Heard[3]);
        }
        // The table must be closed first, because Windows doesn't delete files that are open.
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public void AFullDiskIsNotReportedAsAWrongPasswordOrATakenName()
    {
        string folder = Directory.CreateTempSubdirectory("login").FullName;
        using (var full = new Table(folder))
        {
            full.Server.Accounts.Create("Anna", password: PasswordHash.Of("secret"));
            Table.FillDisk(folder);
            var guest = full.Login("Anna", "secret");
            // The password is right, so an error about credentials would mislead the player.
            Assert.Equal(["LOGIN_ERROR_UNEXPECTED"], guest.Answer!.Errors);
            guest.Client.Request(ExtensionRequestTypes.REGISTER_GUEST, []);
            full.Until(() => guest.Heard.Count > 0);
            Assert.Contains("UNEXPECTED_ERROR", Assert.Single(guest.Heard));
        }
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public void APlayerWhoGetsNoNewTokenKeepsTheOldPassword()
    {
        string folder = Directory.CreateTempSubdirectory("login").FullName;
        using (var full = new Table(folder))
        {
            var account = full.Server.Accounts.Create("Anna", password: PasswordHash.Of("secret-1"))!;
            var anna = full.Login("Anna", "secret-1");
            // Only new tokens fail this way, while other writes still work. The password change
            // therefore gets as far as the token and must then be undone as a whole: the old
            // password and the old token stay valid.
            Table.Change(folder, "CREATE TRIGGER full BEFORE INSERT ON tokens BEGIN SELECT RAISE(ABORT, 'disk is full'); END");
            anna.Client.Request(ExtensionRequestTypes.CHANGE_PASSWORD_REQUEST, new() { ["A"] = "secret-2", ["B"] = "secret-1" });
            full.Until(() => anna.Heard.Count > 0);
            Assert.True(full.Server.Accounts.FindPassword(account.Id)!.Matches("secret-1"));
            Assert.Equal("Anna", full.Login(token: anna.Answer!.SessionToken).Name);
        }
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public void AccountsAndTokensSurviveAKill()
    {
        string folder = Directory.CreateTempSubdirectory("zorvanta").FullName;
        using (var killed = new Table(folder))
        {
            string token = killed.Server.Accounts.IssueToken(killed.Server.Accounts.Create("Anna")!);

            // Kill is called while the first table is still open, so nothing has been closed in
            // good order before the second one starts from what was on disk.
            using var next = new Table(Table.Kill(folder));

            Assert.Equal("Anna", next.Login(token: token).Name);
        }
        Directory.Delete(folder, recursive: true);
    }
}
