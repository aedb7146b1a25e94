using Zorvanta.Game.Account;
using Zorvanta.Game.Chat;
using Zorvanta.Game.Players;
using Zorvanta.Game.Social;
using Zorvanta.Game.Tests.Net;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Tests.Account;

/// <summary>
/// Windows on one computer share its log-ins. Only this computer has the key to its guest's account: if one window replaced the
/// key, the guest's coins would be lost.
/// </summary>
public sealed class TwoWindowsTest : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory("windows").FullName;

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void TwoWindowsThatStartTogetherUseTheSameGuest(bool isServerThere)
    {
        using var first = new OnlineGame(folder: folder, isServerThere: isServerThere);
        using var second = new OnlineGame(beside: first, folder: folder);
        if (!isServerThere)
        {
            first.WaitFor("ReconnectionScene");
            first.StartServer();
        }
        second.RunUntil(() => first.Get<ISession>().Player != null && second.Scene == "Home", "guest");
        AssertSameGuest(first, second);
    }

    [Fact]
    public void PlayAsGuestUsesTheGuestOfAnotherWindow()
    {
        using var first = new OnlineGame(folder: folder);
        first.WaitFor("Home");
        first.Get<Session>().Logout();
        first.WaitFor("Login");
        // As if this guest had got a password and logged in with it.
        first.Get<PlayerLoginDtoRepository>().RemoveGuest();

        using var second = new OnlineGame(beside: first, folder: folder);
        second.WaitFor("Home");
        first.Click(Trans.Login.PlayAsGuest);
        first.WaitFor("Home");
        AssertSameGuest(first, second);
    }

    [Fact]
    public void AReconnectedWindowHasTheMessagesReceivedInAnother()
    {
        using var ben = new OnlineGame().EnterAs("Ben");
        using var first = new OnlineGame(beside: ben, folder: folder).EnterAs("Anna");
        var anna = first.Get<ISession>().Player!;
        ben.Get<RelationshipManager>().AddFriendsToSessionPlayer(anna);
        first.Get<RelationshipManager>().AddFriendsToSessionPlayer(ben.Get<ISession>().Player!);
        Send("One");
        using (var second = new OnlineGame(beside: ben, folder: folder))
        {
            second.WaitFor("Home");
            Send("Two");
            Assert.Equal(["One", "Two"], MessagesIn(second));
        }
        first.WaitFor("ReconnectionScene");
        first.Click(Trans.Reconnection.RECONNECT);
        first.WaitFor("Home");
        Send("Three");
        Assert.Equal(["One", "Two", "Three"], MessagesIn(first));

        void Send(string text)
        {
            Assert.True(ben.Get<PrivateTalk>().Send(anna, text));
            ben.Run(3);
        }

        static IEnumerable<string> MessagesIn(OnlineGame game) =>
            game.Get<ChatContainer>().PrivateChats.SelectMany(chat => chat.AllMessages).Select(message => message.Message);
    }

    void AssertSameGuest(OnlineGame first, OnlineGame second)
    {
        string guest = first.Get<ISession>().Player!.UserId;
        Assert.Equal(guest, second.Get<ISession>().Player!.UserId);
        using var later = new OnlineGame(beside: first, folder: folder);
        later.WaitFor("Home");
        Assert.Equal(guest, later.Get<ISession>().Player!.UserId);
    }
}
