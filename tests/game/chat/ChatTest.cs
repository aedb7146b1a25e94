using Zorvanta.Contract;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Input;
using Zorvanta.Game.Billiards;
using Zorvanta.Game.Chat;
using Zorvanta.Game.Economy;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Lobby;
using Zorvanta.Game.Match;
using Zorvanta.Game.Net;
using Zorvanta.Game.Players;
using Zorvanta.Game.Profiles;
using Zorvanta.Game.Social;
using Zorvanta.Game.Tests.Net;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Tests.Chat;

public sealed class ChatTest
{
    [Fact]
    public void FriendsChatAndFindTheirLinesAgainAfterARestart()
    {
        string folder = Directory.CreateTempSubdirectory("chat").FullName;
        using var anna = new OnlineGame().EnterAs("Anna");
        using (var ben = new OnlineGame(beside: anna, folder: folder).EnterAs("Ben"))
        {
            anna.Click(Trans.UserProfile.CHAT);
            anna.Click(Trans.Chat.NEW_CHAT);
            anna.WaitToRead(Trans.Chat.no_friends_yet);
            anna.Fill(Trans.Chat.SEARCH_PLAYER, "be");
            anna.Press(Key.Enter);
            anna.WaitToRead("Ben");
            anna.Click("Ben");
            anna.Run(0.5);
            // Anna can only write to players whom she has added as friends.
            anna.Click(Trans.UserProfile.ADD_AS_FRIEND);
            Say(anna, "Shall we play?");

            ben.Click(Trans.UserProfile.CHAT);
            ben.Run(0.5);
            ben.Click("Anna");
            ben.WaitToRead("Shall we play?");
            Assert.Single(ben.Get<ChatContainer>().NotificationChat.AllMessages,
                line => line.Message == Trans.Vars(Trans.UserProfile.friend_notice, ("name", "Anna")));
            ben.Click(Trans.UserProfile.ADD_AS_FRIEND);
            ben.WaitToRead(Trans.Vars(Trans.UserProfile.friend_mutual, ("name", "Anna")));
            Say(ben, "In a minute.");
            anna.WaitToRead("In a minute.");
            // A click on the name opens that player's menu.
            ben.Click("Anna");
            ben.WaitToRead(Trans.UserProfile.SEE_PROFILE);
            ben.Run(0.5);
            ben.Click(Trans.UserProfile.SEE_PROFILE);
            ben.Run(0.5);
            Assert.Equal("Anna", ben.Stage.Root.GetInTree<UserProfileView>().Single().Player!.Username);
            Assert.False(ben.Reads("In a minute."));
        }
        Say(anna, "Where are you?");
        anna.Stage.Kept.GetInTree<ChatZoneView>().Single().ShowList();
        anna.Run(0.3);
        Assert.True(anna.Reads(Trans.Vars(Trans.Chat.own_line, ("line", "Where are you?"))));

        Conversation chat;
        string[] lines = ["Shall we play?", "In a minute.", "Where are you?"];
        using (var first = Return()) Assert.Equal(1, chat.CountNewMessages);
        // The message has been confirmed to the server, but the player hasn't read it yet.
        using (var second = Return())
        {
            Assert.Equal(1, chat.CountNewMessages);
            Read(second);
        }
        using var back = Return();
        Assert.Equal(0, chat.CountNewMessages);
        Read(back);
        Say(back, "Here!");
        Assert.Equal(0, chat.CountNewMessages);
        back.Press(Key.Escape);
        back.Run(0.5);
        Assert.False(back.Reads("Here!"));
        Assert.Null(back.Stage.Input.Focus);

        static void Read(OnlineGame game)
        {
            game.Click(Trans.UserProfile.CHAT);
            game.Run(0.5);
            game.Click("Anna");
            game.Run(0.5);
        }

        OnlineGame Return()
        {
            var game = new OnlineGame(beside: anna, folder: folder);
            game.WaitFor("Home");
            game.Run(1);
            chat = Assert.Single(game.Get<ChatContainer>().PrivateChats);
            Assert.Equal(lines, chat.AllMessages.Select(line => line.Message));
            return game;
        }
    }

    [Fact]
    public void EachServerHasItsOwnConversations()
    {
        string folder = Directory.CreateTempSubdirectory("servers").FullName;
        using var club = new OnlineGame().EnterAs("Anna");
        using var home = new OnlineGame().EnterAs("Carla");
        string ben, bea;
        using (var game = new OnlineGame(beside: club, folder: folder, settings: Club).EnterAs("Ben"))
        {
            ben = game.Get<ISession>().Player!.UserId;
            game.Get<RelationshipManager>().AddFriendsToSessionPlayer(club.Get<ISession>().Player!);
            game.Get<PrivateTalk>().Send(club.Get<ISession>().Player!, "Shall we play?");
        }
        // Older versions kept one record for all servers. It belonged to the last one.
        string store = Path.Combine(folder, "values.json");
        File.WriteAllText(store, File.ReadAllText(store).Replace("\"c club:9933\"", "\"c\""));

        using (var game = new OnlineGame(beside: home, folder: folder).EnterAs("Bea"))
        {
            bea = game.Get<ISession>().Player!.UserId;
            Assert.Empty(game.Get<ChatContainer>().PrivateChats);
            game.Get<ChatNotices>().Add("Something new");
        }
        Assert.Equal(ben, bea);
        for (int visit = 0; visit < 2; visit++)
        {
            using var game = new OnlineGame(beside: club, folder: folder, settings: Club);
            game.WaitFor("Home");
            var chat = Assert.Single(game.Get<ChatContainer>().PrivateChats);
            Assert.Equal(("Anna", "Shall we play?"), (chat.Talker!.Username, chat.AllMessages.Single().Message));
            Assert.DoesNotContain(
                game.Get<ChatContainer>().NotificationChat.AllMessages, line => line.Message == "Something new");
        }
        Directory.Delete(folder, recursive: true);
    }

    static GameSettings Club => new() { ServerName = "club" };

    /// <summary>The server doesn't know whether the message has arrived, so it sends it again.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void AMessageIsReceivedOnceWhenTheConnectionBreaksRightAfterIt(bool isGameRestarted)
    {
        string folder = Directory.CreateTempSubdirectory("chat").FullName;
        using var anna = new OnlineGame().EnterAs("Anna");
        var ben = new OnlineGame(beside: anna, folder: folder).EnterAs("Ben");
        var player = ben.Get<ISession>().Player!;
        anna.Get<RelationshipManager>().AddFriendsToSessionPlayer(player);
        ben.Get<RelationshipManager>().AddFriendsToSessionPlayer(anna.Get<ISession>().Player!);
        anna.Run(0.5);
        var line = ben.Line!;
        ben.Get<ChatContainer>().Changed.Add(line.Dispose);
        anna.Get<PrivateTalk>().Send(player, "Hello");
        ben.RunUntil(() => !ben.Get<ISmartfoxServerMediator>().IsLoggedIn, "break");
        // The same words once more are another message.
        anna.Get<PrivateTalk>().Send(player, "Hello");
        if (isGameRestarted)
        {
            ben.Dispose();
            ben = new(beside: anna, folder: folder);
        }
        ben.WaitFor("Home");
        ben.Run(3);
        Assert.Equal(["Hello", "Hello"], ben.Get<ChatContainer>().PrivateChats.Single().AllMessages.Select(line => line.Message));
        ben.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    /// <summary>Anna's game takes some seconds to notice that her connection is dead.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void AMessageWrittenOnADyingConnectionIsReceivedOnce(bool reachesServer)
    {
        using var anna = new OnlineGame().EnterAs("Anna");
        using var ben = new OnlineGame(beside: anna).EnterAs("Ben");
        var player = ben.Get<ISession>().Player!;
        anna.Get<RelationshipManager>().AddFriendsToSessionPlayer(player);
        ben.Get<RelationshipManager>().AddFriendsToSessionPlayer(anna.Get<ISession>().Player!);
        anna.Run(0.5);
        anna.Line!.IsDead = !reachesServer;
        anna.Get<PrivateTalk>().Send(player, "Hello");
        anna.Line.IsDead = true;
        anna.RunUntil(() => !anna.Get<ISmartfoxServerMediator>().IsLoggedIn, "break");
        anna.WaitFor("Home");
        anna.Run(1);
        Assert.Equal("Hello", Assert.Single(ben.Get<ChatContainer>().PrivateChats.Single().AllMessages).Message);
    }

    [Fact]
    public void ALineThatWasNotDeliveredIsMarked()
    {
        using var anna = new OnlineGame().EnterAs("Anna");
        using var ben = new OnlineGame(beside: anna).EnterAs("Ben");
        anna.Get<RelationshipManager>().AddFriendsToSessionPlayer(ben.Get<ISession>().Player!);
        anna.Run(0.5);
        anna.Get<ChatDoor>().StartPrivateChat(ben.Get<ISession>().Player!);
        // Ben hasn't added Anna as a friend, so she may send only one message.
        Say(anna, "Shall we play?");
        Say(anna, "Are you there?");
        anna.WaitToRead(Trans.Chat.not_delivered);
        Assert.True(anna.Reads(Trans.Vars(Trans.Chat.not_among_friends, ("name", "Ben"))));
        var lines = anna.Get<ChatContainer>().PrivateChats.Single().AllMessages;
        Assert.Equal([false, true], lines.Select(line => line.IsRefused));
    }

    [Fact]
    public void APlayerCanAddAFriendBackFromTheNotification()
    {
        string folder = Directory.CreateTempSubdirectory("notice").FullName;
        using var anna = new OnlineGame().EnterAs("Anna");
        using (var ben = new OnlineGame(beside: anna, folder: folder).EnterAs("Ben"))
        {
            ben.Get<ChatNotices>().Add("Something new");
            anna.Get<RelationshipManager>().AddFriendsToSessionPlayer(ben.Get<ISession>().Player!);
            ben.Run(0.5);
        }
        using var back = new OnlineGame(beside: anna, folder: folder);
        back.WaitFor("Home");
        back.Run(1);
        back.Click(Trans.UserProfile.CHAT);
        back.Run(0.5);
        back.Click(Trans.Chat.NOTIFICATION);
        back.Run(0.5);
        Assert.False(back.CanClick("Something new"));

        string notice = Trans.Vars(Trans.UserProfile.friend_notice, ("name", "Anna"));
        back.Click(notice);
        back.WaitToRead(Trans.UserProfile.ADD_AS_FRIEND);
        // Escape closes only the menu on top.
        back.Press(Key.Escape);
        back.Run(0.5);
        Assert.True(back.Reads(notice) && !back.Reads(Trans.UserProfile.ADD_AS_FRIEND));
        back.Click(notice);
        back.WaitToRead(Trans.UserProfile.ADD_AS_FRIEND);
        back.Run(0.5);
        back.Click(Trans.UserProfile.ADD_AS_FRIEND);
        back.Run(0.5);
        Assert.Equal([anna.Get<ISession>().Player!.UserId], back.Get<ISession>().Player!.FriendsIds);
    }

    [Fact]
    public void NotificationsAreKeptInAnotherZone()
    {
        using var anna = new OnlineGame().EnterAs("Anna");
        anna.Get<ChatNotices>().AddFriend("Ben", "");
        anna.Get<GameChange>().GoTo(GameZone.EightBall);
        anna.RunUntil(() => anna.Get<GameSettings>().Zone == GameZone.EightBall && anna.Get<ISession>().Player != null, "game");
        var notices = anna.Get<ChatContainer>().NotificationChat;
        string notice = Trans.Vars(Trans.UserProfile.friend_notice, ("name", "Ben"));
        Assert.Equal((1, notice), (notices.CountNewMessages, notices.AllMessages[^1].Message));
    }

    [Fact]
    public void FriendsAreListedForANewChatEvenIfThereAreMany()
    {
        using var anna = new OnlineGame().EnterAs("Anna");
        var accounts = anna.Server!.Accounts;
        anna.Get<ISession>().Player!.UpdateFriends(
            Enumerable.Range(1, 120).Select(number => $"{accounts.Create($"Friend-{number}")!.Id}"));
        anna.Click(Trans.UserProfile.CHAT);
        anna.Click(Trans.Chat.NEW_CHAT);
        anna.WaitToRead("Friend-1");
    }

    [Fact]
    public void TheMatchChatStartsEmptyInTheNextMatch()
    {
        using var anna = new OnlineGame().EnterAs("Anna");
        using var ben = new OnlineGame(beside: anna).EnterAs("Ben");
        string[] phrases = [.. ben.Get<PhraseManager>().GetSortActivePhrases().Take(2).Select(phrase => phrase.n)];
        foreach (string phrase in phrases)
        {
            anna.BeginMatch(ben);
            anna.Run(3);
            Assert.True(ben.Get<MatchTalk>().Send(phrase));
            anna.Run(8);
            anna.Get<ChatDoor>().Toggle();
            anna.Run(0.5);
            if (anna.CanClick(Trans.Chat.MATCH_CHAT)) anna.Click(Trans.Chat.MATCH_CHAT);
            anna.Run(0.5);
            Assert.Equal([phrase], phrases.Where(said => anna.Reads(Trans.GetPhrase(said))));
            ben.Get<IMatchServer>().RequestQuitMatch();
            anna.WaitToRead(Trans.Winner.YOU_WON);
        }
    }

    [Fact]
    public void TheChatIsHiddenWhileTheGameIsDisconnected()
    {
        using var anna = new OnlineGame().EnterAs("Anna");
        anna.Cut(0);
        anna.RunUntil(() => anna.Scene == "Home" && anna.Get<ISmartfoxServerMediator>().IsLoggedIn, "way back");
        // The chat has yet to appear.
        anna.Run(1);
        anna.Cut(10);
        anna.Run(5);
        var chat = anna.Stage.Kept.GetInTree<ChatWidgetView>().Single().Object;
        Assert.False(chat.IsActive);
        anna.WaitFor("Home");
        anna.Run(3);
        Assert.True(chat.IsActive);

        // The chat is also hidden if the player is dragging its tab.
        anna.MoveTo(anna.Stage.Kept.GetInTree<ChatTagView>().Single().Object);
        anna.Press();
        anna.MoveTo(-300, ChatTagView.Y);
        anna.Cut(10);
        anna.Run(5);
        anna.Release();
        Assert.False(chat.IsActive);
    }

    [Fact]
    public void AChatStartedRightAfterAReconnectIsShown()
    {
        using var anna = new OnlineGame().EnterAs("Anna");
        using var ben = new OnlineGame(beside: anna).EnterAs("Ben");
        anna.Cut(0);
        anna.RunUntil(() => anna.Scene == Reconnection.Scene, "reconnection");
        anna.RunUntil(() => anna.Scene == "Home", "way back");
        anna.Get<ChatDoor>().StartPrivateChat(ben.Get<ISession>().Player!);
        anna.Run(0.5);
        Assert.True(anna.CanClick(Trans.UserProfile.ADD_AS_FRIEND));
    }

    [Fact]
    public void PlayersWhoBecomeFriendsDuringAMatchMayTypeInItsChat()
    {
        using var anna = new OnlineGame().EnterAs("Anna");
        using var ben = new OnlineGame(beside: anna).EnterAs("Ben");
        Befriend(anna, "Ben");
        anna.BeginMatch(ben);
        anna.Run(3);
        anna.Get<ChatDoor>().Toggle();
        anna.Run(0.5);
        anna.Click(Trans.Chat.MATCH_CHAT);
        anna.WaitToRead(Trans.Chat.match_chat_input_message);
        Befriend(ben, "Anna");
        anna.RunUntil(() => !anna.Reads(Trans.Chat.match_chat_input_message), "field", atMost: 10);
        anna.Get<ChatDoor>().Toggle();
        anna.Run(0.5);

        // At the table the next message can be typed at once.
        var talk = anna.Stage.Scene!.GetInTree<ChatGameLayerView>().Single();
        talk.Toogle();
        anna.Run(0.5);
        Assert.Null(anna.Stage.Input.Focus);
        anna.Fill(Trans.Chat.TYPE_HERE, "Well played");
        anna.Press(Key.Enter);
        ben.WaitToRead("Well played");
        anna.Run(0.5);
        talk.Toogle();
        Assert.NotNull(anna.Stage.Input.Focus);

        static void Befriend(OnlineGame game, string name) => game.Get<PlayerInfoProvider>().RequestPlayerInfoByUsernames(
            [name], found => game.Get<RelationshipManager>().AddFriendsToSessionPlayer(found));
    }

    [Fact]
    public void PhrasesAreShownDuringAMatchAndKeptAfterAReconnect()
    {
        using var anna = new OnlineGame().EnterAs("Anna");
        using var ben = new OnlineGame(beside: anna).EnterAs("Ben");
        anna.Get<ChatDoor>().Toggle();
        var panel = anna.Stage.Kept.GetInTree<ChatWidgetView>().Single();
        Assert.True(panel.IsOpen);
        anna.BeginMatch(ben);
        anna.Run(3);
        Assert.False(panel.IsOpen);
        anna.Click(anna.Stage.Scene!.GetInTree<ChatGameLayerView>().Single().Object.Children[0]);
        anna.Run(0.5);
        anna.Click(Trans.GetPhrase("set_0_2"));
        ben.WaitToRead(Trans.GetPhrase("set_0_2"));
        Assert.True(anna.Reads(Trans.GetPhrase("set_0_2")));
        Assert.Equal(1, ben.Get<ChatContainer>().MatchChat.CountNewMessages);
        Assert.Equal(0, anna.Get<ChatContainer>().MatchChat.CountNewMessages);

        anna.Cut(seconds: 1);
        anna.RunUntil(() => anna.Scene != "Match", "way back");
        anna.WaitFor("Match");
        Assert.Single(anna.Get<ChatContainer>().MatchChat.AllMessages);
    }

    [Fact]
    public void TheMouseDoesNotAimWhileTheChatIsOpen()
    {
        using var anna = new OnlineGame().EnterAs("Anna");
        using var ben = new OnlineGame(beside: anna).EnterAs("Ben");
        anna.BeginMatch(ben);
        var match = anna.Stage.Scene!.Get<ContextView>()!.Context!.Injector;
        anna.RunUntil(() => match.Get<PoolBoardManager>().IsAiming, "turn");
        anna.Run(1);
        var cue = anna.Stage.Scene!.GetInTree<StickView>().Single().Object;
        float aim = PointTo(200, 150);

        anna.Get<ChatDoor>().Toggle();
        anna.Run(0.5);
        Assert.Equal(aim, PointTo(200, -150));
        // A press on the table closes the chat, and doesn't shoot.
        anna.Press();
        anna.Release();
        anna.Run(0.5);
        Assert.False(anna.Get<ChatDoor>().IsOpen);
        Assert.True(match.Get<PoolBoardManager>().IsAiming);
        Assert.NotEqual(aim, PointTo(300, -100));

        float PointTo(float x, float y)
        {
            anna.MoveTo(x, y);
            anna.Run(0.1);
            return cue.Rotation;
        }
    }

    [Fact]
    public void TheChatOpensAtNewMessagesAndClosesForAPanel()
    {
        using var anna = new OnlineGame().EnterAs("Anna");
        var chat = anna.Get<ChatDoor>();
        chat.Toggle();
        anna.Run(0.5);
        anna.Click(Trans.Chat.MATCH_CHAT);
        chat.Toggle();
        anna.Run(0.5);
        anna.Get<ChatNotices>().Add("Something new");
        chat.Toggle();
        anna.Run(0.5);
        Assert.True(anna.Reads("Something new"));

        anna.Get<IPanelLoader>().Go(new DefaultPanelLoaderModel(ShopPanels.Vip));
        anna.Run(0.5);
        Assert.False(anna.Reads("Something new"));
    }

    [Fact]
    public void TheVisibleEdgeOfTheTabBesideAPanelOpensTheChat()
    {
        using var anna = new OnlineGame().EnterAs("Anna");
        anna.Run(2);
        anna.Stage.Screen = new(1024, 768);
        var tab = anna.Stage.Kept.GetInTree<ChatTagView>().Single().Object;
        foreach (var place in (HomePlace[])[HomePlace.Friends, HomePlace.Profile])
        {
            anna.Get<HomeMenu>().Open(place);
            anna.Run(1);
            Point(28);
            Assert.NotEqual(tab, anna.Stage.Input.Hovered?.Object);
            Point(10);
            Assert.Equal(tab, anna.Stage.Input.Hovered?.Object);
        }
        anna.Press();
        anna.Release();
        anna.Run(0.5);
        Assert.True(anna.CanClick(Trans.Chat.NEW_CHAT));

        void Point(float fromEdge) => anna.MoveTo(fromEdge - 512, ChatTagView.Y);
    }

    [Fact]
    public void AHousePlayerAnswersAPhraseOnlyOnce()
    {
        string?[] answers = [.. Enumerable.Range(0, 200).SelectMany(seed =>
        {
            var machine = new PhraseAnswerMachine(new(seed));
            string?[] said = [.. Enumerable.Range(0, 20).Select(_ => machine.Answer("set_6_1"))];
            Assert.InRange(said.Count(answer => answer != null), 0, 1);
            Assert.Null(machine.Answer("good luck"));
            return said;
        })];
        Assert.Equal(["set_0_6"], answers.OfType<string>().Distinct());
        // About half of the house players stay silent for the whole match.
        Assert.InRange(answers.Count(answer => answer != null), 70, 130);
    }

    static void Say(OnlineGame player, string text)
    {
        player.Run(0.3);
        player.Fill(Trans.Chat.TYPE_HERE, text);
        player.Press(Key.Enter);
        player.WaitToRead(text);
    }
}
