using System.Net;
using Zorvanta.Contract.Account;
using Zorvanta.Protocol;
using Zorvanta.Server.Accounts;

namespace Zorvanta.Server.Tests;

/// <summary>What players may do with accounts, and what nobody may do with another's.</summary>
public sealed class AccountTest : IDisposable
{
    const string Secret = "secret-1";

    static readonly SfsSerializer Serializer = new();

    readonly Table table = new();

    AccountStore Accounts => table.Server.Accounts;

    public void Dispose() => table.Dispose();

    [Fact]
    public void AnAccountIsNamedAndSecuredOnce()
    {
        var guest = LoginAs("G_0123456789ab");
        string first = Ask(
            guest, "Bcctg", new BindEmailAccountToGuest { Username = "Anna", Email = "anna@example.org", Password = Secret });
        Assert.Contains("REGISTRATION_OK", first);

        string again = Ask(
            guest, "Bcctg", new BindEmailAccountToGuest { Username = "Eve", Email = "eve@example.org", Password = "other-1" });
        Assert.DoesNotContain("REGISTRATION_OK", again);
        Assert.DoesNotContain("REGISTRATION_OK", Ask(
            guest, "Cemr", new ConfirmAccountEmailInfo { Email = "eve@example.org", Password = "other-1" }));
        Assert.Contains("Dfunerr", Ask(guest, "Dfun", new ChangeUsernameRequest { NewUsername = "Eve" }));
        Assert.Equal("Anna", table.Login("anna@example.org", Secret).Name);
    }

    [Fact]
    public void ANewPasswordEndsAllOldTokensAndNeedsTheOldPassword()
    {
        var anna = Accounts.Create("Anna", "anna@example.org", PasswordHash.Of(Secret))!;
        string stolen = Accounts.IssueToken(anna);
        var player = table.Login("Anna", Secret);

        Assert.Contains("false", Ask(
            player, "Cwr", new ChangePasswordRequest { CurrentPassword = "guess", NewPassword = "secret-2" }));
        Assert.Contains("false", Ask(
            player, "Cwr", new ChangePasswordRequest { CurrentPassword = Secret, NewPassword = "short" }));
        string answer = Ask(player, "Cwr", new ChangePasswordRequest { CurrentPassword = Secret, NewPassword = "secret-2" });

        Assert.Contains("true", answer);
        Assert.True(table.Login(token: stolen).Answer!.IsGuest);
        Assert.True(table.Login(token: player.Answer!.SessionToken).Answer!.IsGuest);
        Assert.True(table.Login("Anna", Secret).Answer!.IsGuest);
        Assert.Equal("Anna", table.Login("Anna", "secret-2").Name);
    }

    [Fact]
    public void WhatIsTakenStaysWithItsOwner()
    {
        Accounts.Create("Anna", "anna@example.org", PasswordHash.Of(Secret));
        var guest = table.Login();

        Assert.Contains("\"F\":false", Register("anna", "eve@example.org"));
        Assert.Contains("\"F\":true", Register("Eve", "ANNA@example.org"));
        Assert.Contains("REGISTRATION_OK", Register("Eve", "eve@example.org"));

        string Register(string name, string email) =>
            Ask(guest, "R", new RegisterInfo { Username = name, Email = email, Password = Secret, CountryCode = "<b>" });
    }

    [Fact]
    public void NobodyFindsOutWhoHasAnAccountByTryingAddresses()
    {
        Accounts.Create("Anna", "anna@example.org", PasswordHash.Of(Secret));
        var guest = table.Login();
        var request = new RegisterInfo { Username = "Eve", Email = "anna@example.org", Password = Secret };
        for (int honest = 0; honest < 5; honest++) Assert.Contains("USER_ALREADY_EXISTS", Ask(guest, "R", request));
        for (int more = 0; more < 20; more++) Ask(guest, "R", request);
        string known = Ask(guest, "R", request);
        request.Email = "unknown@example.org";
        Assert.Equal(known, Ask(guest, "R", request));
        table.Clock.Advance(TimeSpan.FromMinutes(30));
        Assert.Contains("REGISTRATION_OK", Ask(table.Login(), "R", request));
    }

    /// <summary>A hundred accounts from one address would otherwise lose their first coins to the hundred-and-first.</summary>
    [Fact]
    public void OnlyAFewNewAccountsADayFromOnePlaceBeginWithCoins()
    {
        int port = table.Server.Listen(IPAddress.Loopback, 0);
        string[] names = [.. Enumerable.Range(0, 7).Select(number => $"Kid{number}")];
        foreach (string name in names)
        {
            var guest = table.Connect(Dial());
            table.Login(guest);
            Assert.Contains(name, Ask(guest, "Rguestr", new RegisterGuestInfo { Username = name }));
        }
        string[] today = Enter();
        table.Clock.Advance(TimeSpan.FromDays(1));
        Assert.Equal([.. Enumerable.Repeat("500 True", 5), "0 False", "0 False"], today);
        Assert.All(Enter()[5..], kid => Assert.Equal("500 True", kid));

        string[] Enter() => [.. names.Select(name =>
        {
            var account = Accounts.FindByName(name)!;
            var answer = table.Login(token: Accounts.IssueToken(account)).Answer!;
            return $"{table.Server.Coins.Balance(account.Id)} {answer.CanGetSlotsFreeCoins}";
        })];

        async Task<IConnection> Dial() => new StreamConnection(await StreamConnection.Dial("127.0.0.1", port));
    }

    Guest LoginAs(string name) => table.Login(token: Accounts.IssueToken(Accounts.Create(name)!));

    string Ask(Guest who, string command, object request)
    {
        int before = who.Heard.Count;
        who.Client.Request(command, Serializer.Serialize(request));
        table.Until(() => who.Heard.Count > before);
        return who.Heard[^1];
    }
}
