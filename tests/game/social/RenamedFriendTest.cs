using Zorvanta.Engine.Input;
using Zorvanta.Game.Account;
using Zorvanta.Game.Chat;
using Zorvanta.Game.Lobby;
using Zorvanta.Game.Net;
using Zorvanta.Game.Social;
using Zorvanta.Game.Tests.Net;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Tests.Social;

/// <summary>Everybody begins as a guest and names himself later: for all others he stays who he was.</summary>
public sealed class RenamedFriendTest
{
    [Fact]
    public void HisFriendsSeeTheNewNameAtOnceAndReachHimByTheOldOne()
    {
        using var anna = new OnlineGame().EnterAs("Anna");
        using var ben = new OnlineGame(beside: anna);
        ben.WaitFor("Home");
        var guest = ben.Get<ISession>().Player!;
        string shown = guest.ShownName();
        Assert.True(ben.Reads(shown));
        anna.Get<RelationshipManager>().AddFriendsToSessionPlayer(guest);
        ben.Get<RelationshipManager>().AddFriendsToSessionPlayer(anna.Get<ISession>().Player!);
        anna.Get<PrivateTalk>().Send(guest, "Hello!");
        anna.Get<HomeMenu>().Open(HomePlace.Friends);
        anna.WaitToRead(shown);

        ben.Get<ISmartfoxServerMediator>().RequestChangeUsername(new() { NewUsername = "Benny" });
        anna.WaitToRead("Benny");
        Assert.False(anna.Reads(shown));
        anna.Run(1);
        anna.Press(Key.Escape);
        anna.Run(1);

        // Whoever was away meanwhile knows the old name alone.
        anna.Get<ISmartfoxServerMediator>().RequestChatPrivateMessage(
            new() { Username = guest.Username, MessageText = "Still you?" });
        anna.Click(Trans.UserProfile.CHAT);
        anna.WaitToRead("Benny");
        ben.Click(Trans.UserProfile.CHAT);
        ben.WaitToRead("Still you?");
        Assert.Equal(
            ["Hello!", "Still you?"], ben.Get<ChatContainer>().PrivateChats.Single().AllMessages.Select(line => line.Message));
    }
}
