using Zorvanta.Contract;
using Zorvanta.Contract.Account;
using Zorvanta.Game.Account;
using Zorvanta.Game.Net;
using Zorvanta.Game.Tests.Kernel;

namespace Zorvanta.Game.Tests.Account;

/// <summary>The answers that a server may give to a log-in.</summary>
public sealed class LoginAnswerTest
{
    const string Anna = """ "playerData":"{\"username\":\"Anna\"}","sessionToken":"new" """;
    const string Guest = """ "isGuest":true,"playerData":"{\"username\":\"Guest#1\"}" """;
    const string Refused = Guest + """ ,"errors":["LOGIN_ERROR_BAD_CREDENTIAL"] """;
    const string TooOld = Guest + """ ,"errors":["LOGIN_ERROR_MIN_CLIENT_VERSION"] """;
    const string Closed = Guest + """ ,"errors":["LOGIN_ERROR_USER_DISABLED"] """;
    const string WithEmail = Anna + """ ,"email":"anna@example.org" """;
    const string InMatch = Anna + """ ,"isPlayingMatch":true """;
    const string Odd =
        Anna + """ ,"settings":"x","products":null,"sortPhrases":"[{\"n\":\"later\"}]","activeProducts":["a|b"] """;

    /// <param name="from">The scene in which the answer arrives.</param>
    /// <param name="before">The stored log-in, then that of the account that only this computer can open.</param>
    /// <param name="next">The scene that follows, the request that the game sends, or the reason why it disconnects.</param>
    /// <param name="after">What is stored afterwards, in the same form as <paramref name="before"/>.</param>
    [Theory]
    [InlineData("SetAtlas", Anna, "-, -", "Home", "Anna new, Anna new")]
    [InlineData("SetAtlas", Anna, "Anna old, Anna old", "Home", "Anna new, Anna new")]
    [InlineData("SetAtlas", Anna, "-, Ben token", "Home", "Anna new, Ben token")]
    [InlineData("SetAtlas", WithEmail, "Anna old, Anna old", "Home", "Anna new, -")]
    [InlineData("SetAtlas", WithEmail, "-, Ben token", "Home", "Anna new, Ben token")]
    [InlineData("SetAtlas", InMatch, "-, -", "EM", "Anna new, Anna new")]
    [InlineData("SetAtlas", Odd, "-, -", "Home", "Anna new, Anna new")]
    [InlineData("SetAtlas", Guest, "-, -", "Rguestr", "-, -")]
    [InlineData("SetAtlas", Guest, "-, Ben token", "login", "-, Ben token")]
    [InlineData("SetAtlas", Refused, "Ben token, Ben token", "Login", "Ben token, -")]
    [InlineData("SetAtlas", Refused, "Anna old, Ben token", "Login", "Anna old, Ben token")]
    [InlineData("SetAtlas", Closed, "Ben token, Ben token", "Login", "Ben token, Ben token")]
    [InlineData("Home", Guest, "-, Ben token", "Login", "-, Ben token")]
    [InlineData("Login", Refused, "-, Ben token", "Login", "-, Ben token")]
    [InlineData("SetAtlas", TooOld, "Ben token, -", "UpgradeApp", "Ben token, -")]
    [InlineData("SetAtlas", "", "Ben token, -", "connection_fail", "Ben token, -")]
    public void DecidesWhatFollowsAndWhichLoginsAreStored(string from, string answer, string before, string next, string after)
    {
        using var game = new TestGame();
        var repository = game.Get<PlayerLoginDtoRepository>();
        string[][] stored = [.. before.Split(", ").Select(login => login.Split(' '))];
        if (stored[0] is [var name, var token]) repository.Persist(new() { username = name, sessionToken = token });
        if (stored[1] is [var guest, var guestToken])
            repository.PersistGuestPlayer(new() { username = guest, sessionToken = guestToken });
        game.RunUntil(() => game.Server.Requests.Any(request => request is "login" or "guest"), "log-in");
        if (from != "SetAtlas")
        {
            game.SceneController.ForceChangeScene(from);
            game.SceneController.SceneChangeInfo.UpdateNextScene(from);
            game.Run(1);
        }
        game.Server.Requests.Clear();

        game.Get<SmartfoxServerConnector>().LoginAnswered.Send(new() { [LoginResult.Key] = $"{{{answer}}}" });
        game.Run(1);

        // The shop requests its prices at the same time.
        string? asked = game.Server.Requests.Find(request => request != ExtensionRequestTypes.VIRTUAL_STORE);
        Assert.Equal(next, game.Server.DisconnectionReason ?? asked ?? game.Stage.SceneName);
        Assert.Equal(after, $"{Show(repository.Find())}, {Show(repository.FindGuest())}");

        static string Show(PlayerLoginDto? login) => login == null ? "-" : $"{login.username} {login.sessionToken}";
    }
}
