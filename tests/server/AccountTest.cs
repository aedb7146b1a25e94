/*
 * Drives a test server as players would, through registration, passwords, daily free coins and the
 * recovery of former guest names. The Table gives access to the server, its clock and its
 * connected guests. Most tests log a guest in and use Ask, which sends one command and keeps the
 * table running until a further message is heard. Some also reach into the server's stores
 * directly, to prepare accounts and matches or to check what was saved.
 */
using System.Net;
using Zorvanta.Contract;
using Zorvanta.Contract.Account;
using Zorvanta.Contract.Match;
using Zorvanta.Protocol;
using Zorvanta.Server.Accounts;
using Zorvanta.Server.Data;

namespace Zorvanta.Server.Tests;

/// <summary>What players can do with their own accounts, and can't do with those of others.</summary>
public sealed class AccountTest : IDisposable
{
    const string Secret = "secret-1";

    static readonly SfsSerializer Serializer = new();

    /// <summary>
    /// xUnit creates an instance of the class for each test, so each one starts with its own server
    /// and disposes it at the end.
    /// </summary>
    readonly Table table = new();

    AccountStore Accounts => table.Server.Accounts;

    public void Dispose() => table.Dispose();

    [Fact]
    public void AGuestRegistersOnlyOnce()
    {
        var guest = LoginAs("G_0123456789ab");
        string first = Ask(
            guest, "Bcctg", new BindEmailAccountToGuest { Username = "Anna", Email = "anna@example.org", Password = Secret });
        Assert.Contains("REGISTRATION_OK", first);

        // The account is no longer a guest's, so neither a second binding, nor a confirmation with
        // other data, nor a change of name may succeed. The login at the end proves that the first
        // data still hold.
        string again = Ask(
            guest, "Bcctg", new BindEmailAccountToGuest { Username = "Eve", Email = "eve@example.org", Password = "other-1" });
        Assert.DoesNotContain("REGISTRATION_OK", again);
        Assert.DoesNotContain("REGISTRATION_OK", Ask(
            guest, "Cemr", new ConfirmAccountEmailInfo { Email = "eve@example.org", Password = "other-1" }));
        Assert.Contains("Dfunerr", Ask(guest, "Dfun", new ChangeUsernameRequest { NewUsername = "Eve" }));
        Assert.Equal("Anna", table.Login("anna@example.org", Secret).Name);
    }

    [Fact]
    public void ARegistrationFailsIfTheGuestSitsDownMeanwhile()
    {
        var guest = LoginAs("G_000000000001");
        // Sent without Ask, which would wait for the answer and leave no time to join a room in
        // between.
        guest.Client.Request(ExtensionRequestTypes.BIND_EMAIL_ACCOUNT_TO_GUEST, Serializer.Serialize(
            new BindEmailAccountToGuest { Username = "Anna", Email = "anna@example.org", Password = Secret }));
        // One turn lets the request reach the server. The guest then takes a seat before the
        // registration is finished, and the account must not be changed any more.
        table.Turn();
        table.Server.Rooms.Join(table.Server.Sessions.Single(), table.Server.Rooms.Create("m1", capacity: 2));

        table.Until(() => guest.Heard.Count == 2);
        Assert.Contains(RegistrationAnswer.UNEXPECTED_ERROR, guest.Heard[1]);
        Assert.Null(Accounts.FindByName("Anna"));
    }

    [Fact]
    public void ANewPasswordEndsAllOldTokensAndNeedsTheOldPassword()
    {
        var anna = Accounts.Create("Anna", "anna@example.org", PasswordHash.Of(Secret))!;
        // Issued before the change of password, like a token that somebody else has copied.
        string stolen = Accounts.IssueToken(anna);
        var player = table.Login("Anna", Secret);

        Assert.Contains("false", Ask(
            player, "Cwr", new ChangePasswordRequest { CurrentPassword = "guess", NewPassword = "secret-2" }));
        Assert.Contains("false", Ask(
            player, "Cwr", new ChangePasswordRequest { CurrentPassword = Secret, NewPassword = "short" }));
        string answer = Ask(player, "Cwr", new ChangePasswordRequest { CurrentPassword = Secret, NewPassword = "secret-2" });

        Assert.Contains("true", answer);
        // A token or password that no longer holds isn't answered with an error but with a login
        // as a guest, so IsGuest is what shows the refusal.
        Assert.True(table.Login(token: stolen).Answer!.IsGuest);
        Assert.True(table.Login(token: player.Answer!.SessionToken).Answer!.IsGuest);
        Assert.True(table.Login("Anna", Secret).Answer!.IsGuest);
        Assert.Equal("Anna", table.Login("Anna", "secret-2").Name);
    }

    [Fact]
    public void ANameOrAddressInUseCantBeRegisteredAgain()
    {
        Accounts.Create("Anna", "anna@example.org", PasswordHash.Of(Secret));
        var guest = table.Login();

        // F tells which of the two is in use: false for the name, true for the address. Both are
        // compared without regard to case. A refusal leaves the guest free to try again, and the
        // third attempt succeeds.
        Assert.Contains("\"F\":false", Register("anna", "eve@example.org"));
        Assert.Contains("\"F\":true", Register("Eve", "ANNA@example.org"));
        Assert.Contains("REGISTRATION_OK", Register("Eve", "eve@example.org"));

        string Register(string name, string email) =>
            Ask(guest, "R", new RegisterInfo { Username = name, Email = email, Password = Secret, CountryCode = "<b>" });
    }

    [Fact]
    public void TryingManyAddressesDoesntShowWhoHasAnAccount()
    {
        Accounts.Create("Anna", "anna@example.org", PasswordHash.Of(Secret));
        var guest = table.Login();
        var request = new RegisterInfo { Username = "Eve", Email = "anna@example.org", Password = Secret };
        // The first five attempts still get the helpful answer. After twenty more, a known and an
        // unknown address must get the same one, so that it tells nothing about who is registered.
        for (int honest = 0; honest < 5; honest++) Assert.Contains("USER_ALREADY_EXISTS", Ask(guest, "R", request));
        for (int more = 0; more < 20; more++) Ask(guest, "R", request);
        string known = Ask(guest, "R", request);
        request.Email = "unknown@example.org";
        Assert.Equal(known, Ask(guest, "R", request));
        // The limit is lifted after half an hour. The request still has the unknown address, so
        // this time it succeeds.
        table.Clock.Advance(TimeSpan.FromMinutes(30));
        Assert.Contains("REGISTRATION_OK", Ask(table.Login(), "R", request));
    }

    /// <summary>
    /// Otherwise a player could create a hundred accounts, and lose their free coins to a further one day after day.
    /// </summary>
    [Fact]
    public void OnlyFortyNewPlayersAtOneAddressGetFreeCoinsADay()
    {
        const int pupils = 40;
        // Real connections over loopback are needed so that all players come from one address.
        int port = table.Server.Listen(IPAddress.Loopback, 0);
        // Kid0 to Kid39 fill the forty places, Kid40 and Kid41 come too late, and Kid42 is the one
        // who has played.
        string[] names = [.. Enumerable.Range(0, pupils + 3).Select(number => $"Kid{number}")];
        foreach (string name in names)
            Assert.Contains(name, Ask(Enter(), "Rguestr", new RegisterGuestInfo { Username = name }));
        // Ten closed matches make the last kid count as an established player, who gets coins
        // although the forty places are taken.
        for (int match = 0; match < 10; match++)
        {
            var record = new MatchDto { playerIds = [$"{Accounts.FindByName(names[^1])!.Id}"] };
            table.Server.MatchRecords.Open("car", record);
            table.Server.MatchRecords.Close(record);
        }
        for (int day = 1; day <= 2; day++)
        {
            // The logins happen in the order of the names while the lists are compared, so the
            // first forty take the places. The second day must give the same result: the places
            // are free again, but those left out don't move up.
            Assert.Equal(
                [.. Enumerable.Repeat((true, 3000), pupils), (false, 0), (false, 0), (true, 3000)], names.Select(name =>
                {
                    var kid = Enter(Accounts.IssueToken(Accounts.FindByName(name)!));
                    kid.Client.Disconnect();
                    return (kid.Answer!.HasLoginBonus, kid.Answer.NextSlotsFreeCoins);
                }));
            // Waits until the server has noticed that everyone left, so that the next day begins
            // with new logins.
            table.Until(() => table.Server.Sessions.All(session => session.Account == null));
            table.Clock.Advance(TimeSpan.FromDays(1));
        }

        Guest Enter(string token = "")
        {
            var guest = table.Connect(Dial());
            table.Login(guest, token: token);
            return guest;
        }

        async Task<IConnection> Dial() => new StreamConnection(await StreamConnection.Dial("127.0.0.1", port));
    }

    /// <summary>
    /// Two guests won a match each against the other, and chose names at a time when the server didn't store the former ones.
    /// </summary>
    [Fact]
    public void FormerNamesOfGuestsAreRecoveredFromTheirMatches()
    {
        string folder = Directory.CreateTempSubdirectory("zorvanta").FullName;
        // Takes the steps before the one that recovers the names, which gives a database as it was
        // before that step existed.
        string[] steps = Schema.Steps[..Array.IndexOf(Schema.Steps, AccountStore.FormerNames)];
        using (var old = new Database(Path.Combine(folder, "server.db"), steps))
        {
            // The new database numbers these accounts 1, 2 and 3, which the winners and losers
            // below refer to.
            old.Execute("INSERT INTO accounts (name, created) VALUES ('Anna', 0), ('Ben', 0), ('G_cccccccccccc', 0)");
            // A record holds only names, and the coins only the account of the winner. Together
            // they tell that G_aaaaaaaaaaaa, first in this match, is account 1, now Anna. The next
            // match does the same for G_bbbbbbbbbbbb and account 2.
            Play(old, "G_aaaaaaaaaaaa", "G_bbbbbbbbbbbb", winner: 1, loser: 2);
            Play(old, "G_bbbbbbbbbbbb", "Anna", winner: 2, loser: 1);
            Play(old, "G_cccccccccccc", "G_aaaaaaaaaaaa", winner: 3, loser: 1);
        }
        // Opened on the same folder after the old database is closed, so that the missing step
        // runs on its data.
        using (var later = new Table(folder))
        {
            string[] oldNames = ["G_aaaaaaaaaaaa", "G_bbbbbbbbbbbb", "G_cccccccccccc", "G_dddddddddddd"];
            Assert.Equal(
                ["Anna", "Ben", "G_cccccccccccc", null],
                oldNames.Select(name => later.Server.Accounts.FindByName(name)?.Name));
        }
        Directory.Delete(folder, recursive: true);

        static void Play(Database database, string first, string second, int winner, int loser)
        {
            string record = new Serializer().Serialize(new MatchDto
            {
                matchFinishInfo = new()
                {
                    results = { ["server"] = new() { firstPositionNames = [first], secondPositionNames = [second] } },
                },
            });
            long id = database.Query(
                "INSERT INTO matches (zone, is_open, record) VALUES ('car', 0, ?1) RETURNING id", row => row.GetInt64(0), record)
                .Single();
            foreach (int player in (int[])[winner, loser])
                database.Execute("INSERT INTO match_players (player, match) VALUES (?1, ?2)", $"{player}", id);
            // The key holds the number of the match, which links the payment to its record.
            database.Execute(
                "INSERT INTO coins (account, amount, balance, reason, key, time) VALUES (?1, 1, 1, 'match won', ?2, 0)",
                winner, $"{id}");
        }
    }

    Guest LoginAs(string name) => table.Login(token: Accounts.IssueToken(Accounts.Create(name)!));

    string Ask(Guest who, string command, object request)
    {
        // Counted before sending, so that only a message that arrives afterwards ends the wait.
        // The newest message is returned, which needn't be the only new one.
        int before = who.Heard.Count;
        who.Client.Request(command, Serializer.Serialize(request));
        table.Until(() => who.Heard.Count > before);
        return who.Heard[^1];
    }
}
