using System.Net;
using Zorvanta.Contract;
using Zorvanta.Contract.Players;
using Zorvanta.Headless;
using Zorvanta.Protocol;
using Zorvanta.Server.Accounts;
using Zorvanta.Server.Facebook;

namespace Zorvanta.Server.Tests;

public sealed class FacebookAccountsTest : IDisposable
{
    const string TooManyRequests = """{"error": {"code": 4, "message": "Application request limit reached"} }""";

    readonly FacebookStandIn facebook = new();
    readonly ErrorLog log = new();
    readonly Table table;
    readonly FacebookGraph graph;

    public FacebookAccountsTest()
    {
        table = new(log: log);
        graph = new(new(FacebookStandIn.App, FacebookStandIn.Secret, FacebookStandIn.ClientToken), new(facebook.Graph));
        table.Server.Offer(graph);
    }

    public void Dispose()
    {
        table.Dispose();
        graph.Dispose();
        facebook.Dispose();
    }

    [Fact]
    public void AnApplicationThatJoinsABusinessStillKnowsItsPlayers()
    {
        var anna = Register("100", "Anna");
        facebook.HasBusiness = true;
        Assert.Contains("\"Anna\"", LogIn(anna, "100"));
        // The player's token for the business is known from now on.
        Assert.Equal("business-100", table.Login(token: Token("Anna")).Answer!.FacebookBusinessToken);
    }

    /// <summary>Somebody who knows Anna's password has linked their own profile to her account.</summary>
    [Theory]
    [InlineData("settings")]
    [InlineData("password")]
    [InlineData("forget-email")]
    public void ANewPasswordUnlinksTheProfileOfThoseWhoKnewTheOldOne(string way)
    {
        table.Server.Accounts.Create("Anna", "anna@example.org", PasswordHash.Of("secret-1"));
        var thief = table.Login("Anna", "secret-1");
        Assert.StartsWith(ExtensionRequestTypes.BIND_FACEBOOK_ACCOUNT,
            Ask(thief, ExtensionRequestTypes.BIND_FACEBOOK_ACCOUNT, new() { ["T"] = facebook.IssueToken("666") }));
        Assert.StartsWith(ExtensionRequestTypes.LOGIN_FACEBOOK_ALLOWED_RESPONSE, LogIn(table.Login(), "666"));
        string stolen = thief.Answer!.SessionToken;

        if (way != "settings") table.Server.Operator.Run($"{way} Anna");
        if (way != "password")
        {
            var anna = table.Login("Anna", "secret-1");
            if (way == "settings")
                Ask(anna, ExtensionRequestTypes.CHANGE_PASSWORD_REQUEST, new() { ["A"] = "secret-2", ["B"] = "secret-1" });
            else Ask(anna, ExtensionRequestTypes.BIND_EMAIL_AND_PASSWORD, new() { ["E"] = "anna@home.org", ["P"] = "secret-2" });
        }

        Assert.True(table.Login("Anna", "secret-1").Answer!.IsGuest);
        Assert.StartsWith(ExtensionRequestTypes.REGISTER_FACEBOOK_ALLOWED_RESPONSE, LogIn(table.Login(), "666"));
        Assert.True(table.Login(token: stolen).Answer!.IsGuest);
    }

    [Fact]
    public void AFirstPasswordKeepsTheProfileWithWhichThePlayerHasRegistered()
    {
        Register("100", "Anna");
        var anna = table.Login(token: Token("Anna"));
        Ask(anna, ExtensionRequestTypes.BIND_EMAIL_AND_PASSWORD, new() { ["E"] = "anna@example.org", ["P"] = "secret-1" });
        Assert.Equal("Anna", table.Login("Anna", "secret-1").Name);
        Assert.Contains("\"Anna\"", LogIn(table.Login(), "100"));
    }

    [Fact]
    public void FacebookLoginsFromOneAddressAreLimited()
    {
        var home = new IPAddress([192, 0, 2, 1]);
        var guest = table.Connect(Task.FromResult(table.Server.Connect(home)));
        table.Login(guest);
        string answer;
        int tries = 0;
        do answer = LogIn(guest, "100");
        while (!answer.Contains("LOGIN_ERROR_WAIT") && ++tries < 1000);
        Assert.InRange(tries, 100, 999);
        Assert.StartsWith(ExtensionRequestTypes.REGISTER_FACEBOOK_ALLOWED_RESPONSE, LogIn(table.Login(), "100"));
        table.Clock.Advance(TimeSpan.FromHours(1));
        Assert.StartsWith(ExtensionRequestTypes.REGISTER_FACEBOOK_ALLOWED_RESPONSE, LogIn(guest, "100"));
    }

    [Fact]
    public void FiftyInvitedFriendsBringBothGifts()
    {
        Register("100", "Anna");
        var anna = table.Login(token: Token("Anna"));
        string[] friends = [.. Enumerable.Range(1, 50).Select(id => $"{id}")];
        anna.Client.Request(ExtensionRequestTypes.INVITE_FACEBOOK_REQUEST, new()
        {
            ["A"] = facebook.Invite("100", friends),
            ["B"] = friends,
            ["C"] = "car",
        });
        Ask(anna, ExtensionRequestTypes.INVITED_FACEBOOK_BY_GAME_REQUEST, []);
        long account = table.Server.Accounts.FindByName("Anna")!.Id;
        int coins = table.Server.Coins.Balance(account);
        var gifts = table.Login(token: Token("Anna"));
        Assert.Equal(
            [GiftType.FACEBOOK_INVITE_APP_10_FRIENDS, GiftType.FACEBOOK_INVITE_APP_50_FRIENDS],
            gifts.Answer!.UserGifts.Select(gift => gift.name));
        foreach (var gift in gifts.Answer.UserGifts) Ask(gifts, ExtensionRequestTypes.OPEN_USER_GIFT, new() { ["A"] = gift.id });
        Assert.Equal(coins + 2000, table.Server.Coins.Balance(account));
    }

    [Fact]
    public void TheOperatorReadsWhyFacebookRefusesTheApplicationButNoSecret()
    {
        var guest = table.Login();
        facebook.Distort = _ =>
            $$"""{"error": {"code": 190, "message": "Malformed access token {{FacebookStandIn.Secret}}"} }""";
        Assert.Contains("LOGIN_ERROR_FACEBOOK_SILENT", LogIn(guest, "100"));
        string warning = Assert.Single(log.Warnings);
        Assert.Contains("190", warning);
        Assert.DoesNotContain(FacebookStandIn.Secret, warning);
    }

    /// <param name="answer">Nonsense, a property given twice, half of a character, or far too much.</param>
    [Theory]
    [InlineData("nonsense")]
    [InlineData("""{"data": {}, "data": {}}""")]
    [InlineData("""{"data": {"app_id": "4711", "is_valid": true, "user_id": "\ud800"} }""")]
    [InlineData(null)]
    public void AnUnreadableAnswerOfFacebookDoesNotDisconnectThePlayer(string? answer)
    {
        var guest = table.Login();
        facebook.Distort = _ => answer ?? new string(' ', 1_000_000) + "{}";
        Assert.Contains("LOGIN_ERROR_FACEBOOK_SILENT", LogIn(guest, "100"));
        Assert.Single(log.Warnings);
    }

    [Fact]
    public void AnErrorOfFacebookDoesNotReplaceThePlayersTokenForTheBusiness()
    {
        facebook.HasBusiness = true;
        Register("100", "Anna");
        facebook.Distort = path => path == "100" ? TooManyRequests : null;
        Assert.Contains("LOGIN_ERROR_FACEBOOK_SILENT", LogIn(table.Login(), "100"));
        Assert.Equal("business-100", table.Login(token: Token("Anna")).Answer!.FacebookBusinessToken);
    }

    [Fact]
    public void FriendsInvitedDuringTheCheckOfOthersCountToo()
    {
        Register("100", "Anna");
        var anna = table.Login(token: Token("Anna"));
        foreach (string friend in (string[])["12", "13"])
        {
            anna.Client.Request(ExtensionRequestTypes.INVITE_FACEBOOK_REQUEST, new()
            {
                ["A"] = facebook.Invite("100", [friend]),
                ["B"] = (string[])[friend],
            });
        }
        Assert.Contains("""["12","13"]""", Ask(anna, ExtensionRequestTypes.INVITED_FACEBOOK_BY_GAME_REQUEST, []));
    }

    [Theory]
    [InlineData("nonsense", 1)]
    [InlineData(TooManyRequests, 1)]
    [InlineData("""{"from": {"id": "\ud800"} }""", 1)]
    [InlineData("""{"from":"100","to":["13"]}""", 0)]
    public void OneUnreadableAnswerOfFacebookDoesNotSpoilTheOtherInvitations(string answer, int warnings)
    {
        Register("100", "Anna");
        var anna = table.Login(token: Token("Anna"));
        string[] friends = ["12", "13", "14"];
        string request = facebook.Invite("100", friends);
        facebook.Distort = path => path == $"{request}_13" ? answer : null;
        anna.Client.Request(ExtensionRequestTypes.INVITE_FACEBOOK_REQUEST, new() { ["A"] = request, ["B"] = friends });
        Assert.Contains("""["12","14"]""", Ask(anna, ExtensionRequestTypes.INVITED_FACEBOOK_BY_GAME_REQUEST, []));
        Assert.Equal(warnings, log.Warnings.Count());
    }

    string Token(string name) => table.Server.Accounts.IssueToken(table.Server.Accounts.FindByName(name)!);

    Guest Register(string user, string name)
    {
        var guest = table.Login();
        string answer = Ask(guest, ExtensionRequestTypes.REGISTER_FACEBOOK_REQUEST, new()
        {
            ["A"] = name,
            ["D"] = facebook.IssueToken(user),
        });
        Assert.StartsWith(ExtensionRequestTypes.REGISTER_RESPONSE, answer);
        return guest;
    }

    string LogIn(Guest guest, string user) =>
        Ask(guest, ExtensionRequestTypes.LOGIN_FACEBOOK_REQUEST, new() { ["D"] = facebook.IssueToken(user) });

    string Ask(Guest guest, string command, SfsObject body)
    {
        guest.Heard.Clear();
        guest.Client.Request(command, body);
        table.Until(() => guest.Heard.Count > 0);
        return guest.Heard[^1];
    }
}
