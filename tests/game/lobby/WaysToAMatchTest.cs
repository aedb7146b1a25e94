/*
 * Follows players from the lobby to a table, or to the place where they are held up. The tests
 * click through the scenes in order, from the choice of a venue or of offline players, through the
 * waiting room, to the match, and wait for each scene before they click in it. MatchManager then
 * tells who plays, in which mode and for what bet. Where clicks can't bring about a situation,
 * such as an empty purse or maintenance, it is set on the server or the session directly.
 */
using Zorvanta.Contract;
using Zorvanta.Contract.Avatars;
using Zorvanta.Engine.Input;
using Zorvanta.Game.Avatars;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Lobby;
using Zorvanta.Game.Match;
using Zorvanta.Game.Net;
using Zorvanta.Game.Players;
using Zorvanta.Game.Slots;
using Zorvanta.Game.Startup;
using Zorvanta.Game.Tests.Kernel;
using Zorvanta.Game.Tests.Net;
using Zorvanta.Game.Ui;
using Zorvanta.Rules;

namespace Zorvanta.Game.Tests.Lobby;

/// <summary>The ways from the lobby to a match.</summary>
public sealed class WaysToAMatchTest
{
    [Fact]
    public void OfflineCaramboleIsPlayedByTwoPeopleInTheModeOfTheirChoice()
    {
        using var anna = new OnlineGame().EnterAs("Anna");
        anna.Click(Trans.HomeButtons.PLAY_FOR_TWO);
        anna.WaitFor("CustomMatch");
        Assert.True(anna.Reads(Trans.CustomMatch.two_take_turns));
        anna.Click(TransGame.Limbo.title_carambole);
        anna.Click(Trans.Buttons.PLAY);
        anna.WaitFor("Match");
        // The mode that was clicked must have reached the match, and the computer may not have
        // taken either seat.
        var match = anna.Get<MatchManager>().Match!;
        Assert.Equal(PoolRules.CaramboleMode, match.TypeModeA!.Name);
        Assert.All(match.Players, player => Assert.True(player.IsHuman()));
    }

    [Theory]
    [InlineData(GameZone.EightBall)]
    [InlineData(GameZone.NineBall)]
    public void OfflinePoolIsPlayedAgainstTheComputerOrAFriend(string zone)
    {
        using var anna = new OnlineGame(settings: new() { Zone = zone }).EnterAs("Anna");
        anna.Click(Trans.HomeButtons.PLAY_OFFLINE);
        anna.WaitFor("CustomPlayers");
        // The faces are noted before the click on Play, while their scene still exists. OfType
        // leaves out views without an AvatarProxy, so the list holds just the faces to be found
        // again in the match.
        string[] faces =
        [
            .. anna.Stage.Scene!.GetInTree<AvatarDisplayView>().Select(face => face.Avatar).OfType<AvatarProxy>()
                .Select(Describe),
        ];
        anna.Click(Trans.Buttons.PLAY);
        anna.WaitFor("Match");
        var players = anna.Get<MatchManager>().Match!.Players;
        // The order counts here: the person has the first seat and the computer the second.
        Assert.Equal([false, true], players.Select(player => player.IsCpu()));
        Assert.Equal(faces, players.Select(player => Describe(player.Avatar)));

        anna.Get<ISceneController>().Go(LobbyScenes.Home);
        anna.RunUntil(() => anna.Scene == "Home", "way home");
        anna.WaitFor("Home");
        anna.Click(Trans.HomeButtons.PLAY_OFFLINE);
        anna.WaitFor("CustomPlayers");
        // Index 1 is the second seat, the computer's until now. Its first option gives the seat to
        // a person, as the check after the start shows.
        anna.Click(anna.Stage.Scene!.GetInTree<CustomSeatView>().ElementAt(1).Object.GetInTree<FormOptionView>().First().Object);
        anna.Click(Trans.Buttons.PLAY);
        anna.WaitFor("Match");
        Assert.All(anna.Get<MatchManager>().Match!.Players, player => Assert.True(player.IsHuman()));

        // The same two play again.
        anna.Get<OfflineMatchStarter>().Choose();
        // No option is clicked this time, so two people at the table prove that the former choice
        // was remembered.
        anna.WaitFor("CustomPlayers");
        anna.Click(Trans.Buttons.PLAY);
        anna.WaitFor("Match");
        Assert.All(anna.Get<MatchManager>().Match!.Players, player => Assert.True(player.IsHuman()));

        // Compares avatars by their description, so that the choice and the match may hold
        // different objects for the same face.
        string Describe(AvatarProxy avatar) => anna.Get<AvatarPictures>().Describe(avatar);
    }

    /// <summary>From the lobby to the table, with the mouse alone.</summary>
    [Theory]
    [InlineData(GameZone.Carambole)]
    [InlineData(GameZone.EightBall)]
    [InlineData(GameZone.NineBall)]
    public void TwoPlayersWhoChooseTheSameVenueMeet(string zone)
    {
        using var anna = new OnlineGame(settings: new() { Zone = zone }).EnterAs("Anna");
        using var ben = new OnlineGame(beside: anna, settings: new() { Zone = zone }).EnterAs("Ben");
        // Read before the search begins, because the bet is taken from these coins by the time the
        // match is open.
        int coins = anna.Get<ISession>().Player!.Coins;
        OnlineGame[] players = [anna, ben];
        foreach (var player in players)
        {
            player.Click(Trans.HomeButtons.PLAY);
            player.WaitFor("CustomVenue");
            player.Click(Trans.Buttons.PLAY_NOW);
            player.WaitFor("Limbo");
        }
        anna.WaitToRead(Trans.Limbo.OPPONENT_FOUND);
        Assert.True(anna.Reads("Ben"));
        foreach (var player in players) player.WaitFor("Match");
        var matches = players.Select(player => player.Get<MatchManager>().Match!).ToArray();
        // Equal numbers prove that the two met each other, and not a house player each in separate
        // matches.
        Assert.Equal(matches[0].Id, matches[1].Id);
        // The bet is paid at the start of the match: with a bet of 100, Anna has 100 coins fewer
        // than in the lobby.
        Assert.Equal(coins - matches[0].Venue!.Bet, anna.Get<ISession>().Player!.Coins);
    }

    [Fact]
    public void APlayerWithoutAnOpponentMeetsAHousePlayer()
    {
        using var anna = new OnlineGame();
        anna.WaitFor("Home");
        // A newcomer doesn't have to choose a stake, and never sees the choice.
        anna.Click(Trans.HomeButtons.PLAY);
        anna.RunUntil(() => anna.Scene == "CustomVenue", "choice");
        var curtain = anna.Stage.Kept.GetInTree<SceneTransitionView>().Single().Object;
        // The curtain hides a scene as long as its Alpha is 1. The wait ends when the scene moves
        // on or when the curtain begins to lift, and the next check tells the two apart: had the
        // choice been shown, the scene would still be "CustomVenue".
        anna.RunUntil(() => anna.Scene != "CustomVenue" || curtain.Alpha < 1, "way on");
        Assert.Equal("Limbo", anna.Scene);
        anna.WaitFor("Limbo");
        anna.WaitFor("Match");
        var match = anna.Get<MatchManager>().Match!;
        Assert.True(match.IsOnline());
        // Order puts false before true, so the seats don't matter: exactly one of the two is a
        // house player.
        Assert.Equal([false, true], match.Players.Select(player => player.IsNpc()).Order());
    }

    /// <summary>The player has no coins left, and later no free coins for the slot machines either.</summary>
    [Fact]
    public void APlayerWithoutCoinsIsShownHowToGoOn()
    {
        using var anna = new OnlineGame().EnterAs("Anna");
        var session = anna.Get<ISession>();
        Lose();
        anna.Click(Trans.HomeButtons.PLAY);
        anna.WaitFor("CustomVenue");
        anna.Click(Trans.Buttons.PLAY_NOW);
        // With 0 coins, the whole stake of 100 is missing.
        anna.WaitToRead(Trans.Coins.missing(100));
        anna.Click(Trans.Slots.free_coins);
        anna.WaitFor(SlotsScenes.Home);

        // Changed on the session's player alone, which is enough for the lobby to stop proposing
        // the slot machines and point to the other games.
        session.Player!.SlotsFreeCoins = 0;
        anna.Get<ISceneController>().Go(LobbyScenes.CustomVenue);
        anna.WaitFor("CustomVenue");
        anna.Click(Trans.Buttons.PLAY_NOW);
        anna.WaitToRead(Trans.Coins.tomorrow_other_games);
        anna.Click(Trans.HomeButtons.MORE_GAMES);
        anna.WaitToRead(Trans.Games.POOL_8_BALL_TITLE);

        // Takes exactly the present balance on the server and then asks for a synchronization, so
        // that client and server agree on 0 before the test goes on.
        void Lose()
        {
            anna.Server!.Coins.Change(long.Parse(session.Player!.UserId), -session.Player.Coins, "test");
            anna.Get<ISmartfoxServerMediator>().RequestSyncSessionPlayer();
            anna.RunUntil(() => session.Player.Coins == 0, "empty purse");
        }
    }

    [Fact]
    public void TheRulesCanBeReadInTheLobbyAndDuringAMatch()
    {
        using var anna = new OnlineGame().EnterAs("Anna");
        anna.Click(anna.Stage.Scene!.Descend().First(thing => thing.Name == Icons.Info));
        anna.WaitToRead(Trans.Rules.carom);
        // The text play_on tells which page is open: it is absent from the first page, and present
        // on that of the mode, which is opened by a click here and directly from a match below.
        Assert.False(anna.Reads(Trans.Rules.play_on));
        anna.Click(TransGame.Limbo.title_carambole);
        Assert.True(anna.Reads(Trans.Rules.play_on));
        anna.Press(Key.Escape);
        anna.Run(1);

        anna.BeginMatch();
        anna.Run(2);
        anna.Click(anna.Stage.Scene!.Descend().First(thing => thing.Name == Icons.Menu));
        anna.Run(0.5);
        anna.Click(Trans.Rules.title);
        // A match opens the page of its mode.
        anna.WaitToRead(Trans.Rules.play_on);
        anna.Press(Key.Escape);
        anna.Run(1);
        // Escape closes the rules only, and the player is still at the table.
        Assert.Equal("Match", anna.Scene);
    }

    /// <summary>
    /// Level and coins each set a limit. At level 5, 1499 coins give Passport and 1500 give Turist,
    /// while at level 4 even 100,000 change nothing. Level 25 with 29,999 coins and level 19 with
    /// 1,000,000 both stay at Priority, the one for want of coins, the other for want of level.
    /// </summary>
    [Theory]
    [InlineData(4, 100000, "Passport")]
    [InlineData(5, 1499, "Passport")]
    [InlineData(5, 1500, "Turist")]
    [InlineData(25, 29999, "Priority")]
    [InlineData(19, 1000000, "Priority")]
    [InlineData(40, 1000000, "Business")]
    public void TheProposedVenueLeavesCoinsForFurtherMatches(int level, int coins, string venue) =>
        Assert.Equal(venue, VenuesContainerView.Propose(level, coins));

    [Theory]
    [InlineData("the server's maintenance")]
    [InlineData("free coins")]
    public void APlayerTakenOutOfTheWaitingRoomGetsNoMatch(string reason)
    {
        using var anna = new OnlineGame().EnterAs("Anna");
        anna.Click(Trans.HomeButtons.PLAY);
        anna.WaitFor("CustomVenue");
        anna.Click(Trans.Buttons.PLAY_NOW);
        anna.WaitFor("Limbo");
        anna.Run(1.5);
        if (reason == "free coins") anna.Get<HomeMenu>().Open(HomePlace.Slots);
        else anna.Server!.AnnounceMaintenance();
        anna.RunUntil(() => anna.Scene != "Limbo", "way out");
        string scene = anna.Scene;
        // Thirty seconds leave time for a late opponent or a house player to turn up. The scene
        // depends on the reason for leaving, so it is compared with itself, and the player must
        // not be called to a table either.
        anna.Run(30);
        Assert.Equal((scene, false), (anna.Scene, anna.Get<ISceneController>().IsNeededAtTable));
    }

    [Theory]
    [InlineData(0.7, false)]
    [InlineData(2, true)]
    public void LeavingTheWaitingRoomEndsTheSearch(double after, bool hasAsked)
    {
        // Uses the game with the recording server, because the check is about the requests that
        // are sent and not about their effect.
        using var game = new TestGame();
        game.Arrive();
        game.SavePlayer(new(new() { username = "Anna" }, GameZone.Carambole));
        game.SceneController.Go(LobbyScenes.Limbo);
        game.RunUntil(() => game.Stage.SceneName == "Limbo", "waiting room");
        game.Run(after);
        game.Press(Key.Escape);
        game.Run(2);
        Assert.Equal("Home", game.Stage.SceneName);
        // After 0.7 seconds "L" has not been sent yet, after 2 seconds it has. "X" follows in both
        // cases, exactly once and after "L". Other requests, such as "connect", are filtered out
        // before the comparison.
        string[] expected = hasAsked ? ["L", "X"] : ["X"];
        Assert.Equal(expected, game.Server.Requests.Where(request => request is "L" or "X"));
    }
}
