using Zorvanta.Contract;
using Zorvanta.Contract.Account;
using Zorvanta.Engine.Input;
using Zorvanta.Game.Chat;
using Zorvanta.Game.Lobby;
using Zorvanta.Game.Match;
using Zorvanta.Game.Net;
using Zorvanta.Game.Players;
using Zorvanta.Game.Profiles;
using Zorvanta.Game.Social;
using Zorvanta.Game.Tests.Net;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Tests.Social;

/// <summary>Players begin as guests and may choose a name later. For others, they must stay the same player.</summary>
public sealed class RenamedFriendTest
{
    [Fact]
    public void FriendsSeeANewNameAtOnceAndCanStillWriteToTheOldOne()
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

        // A client that was disconnected meanwhile knows only the old name.
        anna.Get<ISmartfoxServerMediator>().RequestChatPrivateMessage(
            new() { Username = guest.Username, MessageText = "Still you?" });
        anna.Click(Trans.UserProfile.CHAT);
        anna.WaitToRead("Benny");
        ben.Click(Trans.UserProfile.CHAT);
        ben.WaitToRead("Still you?");
        Assert.Equal(
            ["Hello!", "Still you?"], ben.Get<ChatContainer>().PrivateChats.Single().AllMessages.Select(line => line.Message));
    }

    [Fact]
    public void APlayerWhoChoseANameStillSeesAFriendLogOut()
    {
        using var anna = new OnlineGame();
        anna.WaitFor("Home");
        using (var ben = new OnlineGame(beside: anna).EnterAs("Ben"))
        {
            anna.Get<PlayerActions>().OpenProfile(ben.Get<ISession>().Player!);
            anna.WaitToRead(Trans.UserProfile.CURRENTLY_ONLINE);
            anna.Get<ISmartfoxServerMediator>().RequestChangeUsername(new() { NewUsername = "Anna" });
            anna.RunUntil(() => anna.Get<ISession>().Player!.Username == "Anna", "new name");
            anna.Run(1);
            Assert.True(anna.Reads(Trans.UserProfile.CURRENTLY_ONLINE));
        }
        anna.WaitToRead(Trans.UserProfile.CURRENTLY_OFFLINE);
    }

    [Fact]
    public void MessagesToAFormerNameReachNobodyElse()
    {
        using var anna = new OnlineGame().EnterAs("Anna");
        using var ben = new OnlineGame(beside: anna);
        ben.WaitFor("Home");
        var guest = ben.Get<ISession>().Player!;
        anna.Get<RelationshipManager>().AddFriendsToSessionPlayer(guest);
        ben.Get<RelationshipManager>().AddFriendsToSessionPlayer(anna.Get<ISession>().Player!);
        anna.Run(1);
        anna.Get<ChatDoor>().StartPrivateChat(guest);
        anna.WaitToRead(guest.ShownName());

        anna.Cut(seconds: 5);
        ben.Get<ISmartfoxServerMediator>().RequestChangeUsername(new() { NewUsername = "Benny" });
        ben.RunUntil(() => ben.Reads("Benny"), "new name");
        Assert.Null(anna.Server!.Accounts.Create(guest.Username.ToLowerInvariant()));
        Assert.False(PlayerName.IsValid(guest.Username.ToLowerInvariant()));
        anna.RunUntil(() => anna.Scene == "Home" && anna.Get<ISmartfoxServerMediator>().IsConnected(), "new connection");
        anna.Click(Trans.UserProfile.CHAT);
        anna.WaitToRead("Benny");
        anna.Click("Benny");
        anna.Run(0.5);
        anna.Fill(Trans.Chat.TYPE_HERE, "Still you?");
        anna.Press(Key.Enter);
        ben.RunUntil(() => ben.Get<ChatContainer>().PrivateChats.Any(
            chat => chat.AllMessages.Any(line => line.Message == "Still you?")), "line");
    }

    [Fact]
    public void MessagesWrittenWhileAPlayerIsRenamedArriveOnce()
    {
        using var anna = new OnlineGame().EnterAs("Anna");
        using var ben = new OnlineGame(beside: anna);
        ben.WaitFor("Home");
        OnlineGame[] games = [anna, ben];
        var players = games.Select(game => game.Get<ISession>().Player!).ToArray();
        foreach (int one in (int[])[0, 1]) games[one].Get<RelationshipManager>().AddFriendsToSessionPlayer(players[1 - one]);
        foreach (var game in games) game.Line!.Lag = 1;
        List<string>[] said = [[], []];
        ben.Get<ISmartfoxServerMediator>().RequestChangeUsername(new() { NewUsername = "Benny" });
        for (int line = 0; line < 8; line++)
        {
            foreach (int one in (int[])[0, 1])
                if (games[one].Get<PrivateTalk>().Send(players[1 - one], $"{line}")) said[one].Add($"{line}");
            anna.Run(0.25);
        }
        anna.Run(3);
        Assert.Equal("Benny", ben.Get<ISession>().Player!.Username);
        foreach (int one in (int[])[0, 1])
        {
            Assert.Equal(said[one], games[1 - one].Get<ChatContainer>().PrivateChats.Single().AllMessages
                .Where(line => !line.IsMine).Select(line => line.Message));
        }
    }

    [Fact]
    public void APlayerRenamedDuringAMatchReturnsToTheirSeat()
    {
        string folder = Directory.CreateTempSubdirectory("renamed").FullName;
        using var anna = new OnlineGame().EnterAs("Anna");
        using (var guest = new OnlineGame(beside: anna, folder: folder))
        {
            guest.WaitFor("Home");
            guest.BeginMatch(anna);
            guest.Run(5);
        }
        using (var elsewhere = new OnlineGame(beside: anna, settings: new() { Zone = GameZone.EightBall }, folder: folder))
        {
            elsewhere.WaitFor("Home");
            elsewhere.Get<ISmartfoxServerMediator>().RequestChangeUsername(new() { NewUsername = "Benny" });
            elsewhere.WaitToRead("Benny");
        }
        using var back = new OnlineGame(beside: anna, folder: folder);
        back.RunUntil(() => back.Scene == "Match", "way back to the table");
        back.Run(5);
        var seats = back.Get<PlayerManager>().Players;
        Assert.Equal("Benny", back.Get<ISession>().Player!.Username);
        Assert.Equal([true, false], seats.Select(seat => seat.IsHuman()));
        Assert.True(anna.Get<PlayerManager>().Players[0].IsOnlineUser());
        anna.Get<MatchTalk>().Send("set_0_2");
        back.WaitToRead(Trans.GetPhrase("set_0_2"));
        back.Get<MatchTalk>().Send("set_0_3");
        anna.WaitToRead(Trans.GetPhrase("set_0_3"));
        anna.Get<ISmartfoxServerMediator>().RequestInRoom(ExtensionRequestTypes.MATCH_QUIT_PLAYER);
        back.WaitToRead(Trans.Winner.YOU_WON);
    }
}
