/*
 * Plays whole online matches to check what players see and keep when someone disconnects,
 * restarts, gives up or begins another match. The first game is created alone, and a second one is
 * created beside it to take part in the same match. Games advance only while a test runs or waits
 * on them, and several tests run just Anna's game while they wait for something in Ben's.
 * Disposing a game stands for closing the program, while Cut only breaks its connection. Shoot, Of
 * and About serve the tests with a rolling table, the objects of the open match scene and the
 * expected texts.
 */
using Zorvanta.Contract.Match;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Input;
using Zorvanta.Game.Account;
using Zorvanta.Game.Billiards;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Match;
using Zorvanta.Game.Players;
using Zorvanta.Game.Social;
using Zorvanta.Game.Tests.Net;
using Zorvanta.Game.Ui;
using Zorvanta.Game.Wardrobe;
using Zorvanta.Rules;

namespace Zorvanta.Game.Tests.Match;

public sealed class ComingAndGoingTest
{
    [Fact]
    public void PlayersAreToldOfDisconnectionsAndOfACancelledMatch()
    {
        // Ben's games share this folder, so a later one can go on from what an earlier one stored.
        // It is deleted only after the games declared inside the try have been disposed.
        string folder = Directory.CreateTempSubdirectory("ben").FullName;
        try
        {
            using var anna = new OnlineGame().EnterAs("Anna");
            // The end of this block disposes Ben's game, and that is the departure which Anna is
            // told about. The text must be absent before it, or the wait afterwards would prove
            // nothing.
            using (var ben = new OnlineGame(beside: anna, folder: folder).EnterAs("Ben"))
            {
                anna.BeginMatch(ben);
                anna.Run(2);
                Assert.False(anna.Reads(About(Trans.Game.opponent_left, "Ben")));
            }
            anna.WaitToRead(About(Trans.Game.opponent_left, "Ben"));

            // Nobody enters a name here: with only the stored folder, the program has to find its
            // way back into the match by itself.
            using (var ben = new OnlineGame(beside: anna, folder: folder))
            {
                ben.WaitFor("Match");
                anna.WaitToRead(About(Trans.Game.opponent_back, "Ben"));
            }
            // The restarted server no longer accepts the match, so both the player who stayed
            // connected and the one who starts the program later must read that it is invalid.
            anna.KillServer();
            anna.StartServer();

            anna.WaitToRead(Trans.Reconnection.disconnection_invalid_match);
            using (var ben = new OnlineGame(beside: anna, folder: folder))
                ben.WaitToRead(Trans.Reconnection.disconnection_invalid_match);
        }
        finally
        {
            Directory.Delete(folder, recursive: true);
        }
    }

    [Fact]
    public void AMatchGoesOnAfterAPlayerRestartsTheProgram()
    {
        string folder = Directory.CreateTempSubdirectory("anna").FullName;
        try
        {
            int coins, actions;
            using (var anna = new OnlineGame(folder: folder).EnterAs("Anna"))
            {
                anna.BeginMatch();
                anna.Run(60);
                (coins, actions) = (anna.Get<Session>().Player!.Coins, Of<ActionProvider>(anna).LastActionIdOnBuffer());
                // Without a single action the comparison of ids at the end would hold even if the
                // match had begun anew.
                Assert.True(actions > 0);
            }
            using var again = new OnlineGame(folder: folder);
            again.WaitFor("Match");
            again.Run(3);
            // The coins are those held during the match, so a restart that took the bet again or
            // gave it back would show here.
            Assert.Equal(coins, again.Get<Session>().Player!.Coins);
            // The match may move on during the three seconds after the return, so the id may be
            // higher but must not be lower.
            Assert.True(Of<ActionProvider>(again).LastActionIdOnBuffer() >= actions);
        }
        finally
        {
            Directory.Delete(folder, recursive: true);
        }
    }

    /// <param name="cuts">How many seconds each disconnection lasts. Each begins when the player has thought for a while.</param>
    [Theory]
    [InlineData(1.0, 40.0)]
    [InlineData(100.0)]
    [InlineData(0.5, 0.5, 0.5, 0.5, 0.5, 0.5, 0.5, 0.5)]
    public void DisconnectionsDontCostThePlayersTurn(params double[] cuts)
    {
        using var anna = new OnlineGame(dice: new(1)).EnterAs("Anna");
        anna.BeginMatch();
        anna.RunUntil(HasTurn, "turn", atMost: 60);
        // HasTurn is already true after the last cut, so the final wait also needs a higher action
        // id to tell a later turn from the present one.
        int before = Of<ActionProvider>(anna).LastActionIdOnBuffer();
        foreach (double cut in cuts)
        {
            // Eight seconds of thinking precede each cut. In the case with eight cuts of 0.5
            // seconds at least 8 × 8.5 = 68 seconds pass, and the turn must still be there after
            // each of them.
            anna.Run(8);
            anna.Cut(cut);
            anna.Run(cut);
            anna.RunUntil(HasTurn, "way back", atMost: 15);
        }
        // In the end the time runs out, and the game shoots by itself.
        anna.RunUntil(() => HasTurn() && Of<ActionProvider>(anna).LastActionIdOnBuffer() > before, "next turn", atMost: 120);

        // The scene is compared first, because Of reads the context of the open scene and the
        // match objects are wanted only while that scene is the match.
        bool HasTurn() => anna.Scene == "Match" && Of<StateMachine>(anna).Is<ShotCommand>() && Of<TurnManager>(anna).IsHumanTurn;
    }

    [Fact]
    public void AnOpponentWhoGaveUpIsNotAnnouncedAsBackInTheNextMatch()
    {
        using var anna = new OnlineGame().EnterAs("Anna");
        using var ben = new OnlineGame(beside: anna).EnterAs("Ben");
        anna.BeginMatch(ben);
        Quit(ben);
        // Ben has lost by giving up, and Anna doesn't have to play on.
        anna.WaitToRead(About(Trans.Game.opponent_gave_up, "Ben"));
        Assert.True(anna.Reads(Trans.Winner.YOU_WON));
        anna.Get<ISceneController>().Go(LobbyScenes.Home);
        anna.RunUntil(() => anna.Scene == "Home" && ben.Scene == "Home", "home");
        anna.Run(5);

        // Ben was gone at the end of the first match. If that were remembered, his arrival in this
        // one would be announced as a return.
        anna.BeginMatch(ben);
        Assert.False(anna.Reads(About(Trans.Game.opponent_back, "Ben")));

        static void Quit(OnlineGame game)
        {
            game.Run(1);
            game.Press(Key.Escape);
            game.WaitToRead(Trans.Notifications.AbandonMatch);
            game.Run(1);
            game.Click(Trans.Buttons.YES);
        }
    }

    [Fact]
    public void MessagesAboutAMatchCloseWhenThePlayerLeavesIt()
    {
        using var anna = new OnlineGame().EnterAs("Anna");
        using (var ben = new OnlineGame(beside: anna).EnterAs("Ben"))
        {
            anna.BeginMatch(ben);
            anna.Run(2);
        }
        anna.WaitToRead(About(Trans.Game.opponent_left, "Ben"));
        // Anna leaves while the message about Ben is open, so its absence in the lobby shows that
        // it closed along with the match.
        Of<MatchFinisher>(anna).QuitMatch();
        anna.WaitFor("Home");
        Assert.False(anna.Reads(About(Trans.Game.opponent_left, "Ben")));
    }

    [Fact]
    public void APlayerWhoReconnectsWhenTheMatchEndsSeesItsResult()
    {
        using var anna = new OnlineGame().EnterAs("Anna");
        using var ben = new OnlineGame(beside: anna).EnterAs("Ben");
        anna.BeginMatch(ben);
        Shoot(anna, ben);
        anna.Run(15);
        ben.Cut(0);
        // Anna has to quit while Ben's game is still fetching the state of the match, so the test
        // waits for exactly that condition instead of a fixed time.
        anna.RunUntil(() => ben.Get<Resyncronizer>().IsResyncronizing(), "way back");
        anna.Get<IMatchServer>().RequestQuitMatch();
        ben.WaitToRead(About(Trans.Game.opponent_gave_up, "Anna"));
        ben.WaitFor("Match");
        // The game must not wait for the state of the table any longer, or it would leave the scene.
        ben.Run(12);
        Assert.Equal("Match", ben.Scene);
    }

    [Fact]
    public void AResultMissedByADisconnectionIsShownInTheLobby()
    {
        using var anna = new OnlineGame().EnterAs("Anna");
        using var ben = new OnlineGame(beside: anna).EnterAs("Ben");
        anna.BeginMatch(ben);
        anna.Run(2);
        anna.Get<IMatchServer>().RequestQuitMatch();
        ben.WaitToRead(Trans.Winner.YOU_WON);
        ben.Run(0.5);
        ben.Cut(0);
        ben.WaitFor("Home");
        // MatchSetUpTest expects the same 150 coins for the winner of two players at a bet of 100.
        ben.WaitToRead(Trans.Vars(Trans.Reconnection.missed_match_won, ("player", "Anna"), ("coins", "150")));
    }

    [Fact]
    public void ANewMatchCountsNothingOfTheOneBefore()
    {
        using var anna = new OnlineGame().EnterAs("Anna");
        using var ben = new OnlineGame(beside: anna).EnterAs("Ben");
        OnlineGame[] games = [anna, ben];
        anna.BeginMatch(ben);
        Shoot(anna, ben);
        // The players agree on a draw while the balls still roll.
        anna.Get<IMatchServer>().RequestProposeDraw();
        anna.Run(0.5);
        ben.Get<IMatchServer>().RequestAcceptDraw();
        anna.RunUntil(() => games.All(game => game.Reads(Trans.Winner.DRAW)), "draw");
        // The cue ball must still be moving in both games, or the draw would not have interrupted
        // a shot and nothing could be carried over into the next match.
        Assert.All(games, game => Assert.NotEqual(0, Of<PoolBoardManager>(game).GetCueBall().Ball.vel.Module()));
        anna.Run(20);

        // The rematch has the same scene name, so the scene objects are compared instead. ToArray
        // fixes the old ones now; a lazy query would read the current scenes again and compare
        // each with itself.
        var scenes = games.Select(game => game.Stage.Scene).ToArray();
        anna.BeginMatch(ben);
        anna.RunUntil(() => games.Zip(scenes).All(game => game.First.Stage.Scene != game.Second), "rematch");
        anna.Run(5);
        Assert.All(games, game => Assert.All(
            game.Get<PlayerManager>().Players, player => Assert.Equal(0, ((PoolPlayer)player).TurnCount)));
    }

    [Fact]
    public void OtherPlayersSeeANewAvatarAtOnce()
    {
        using var anna = new OnlineGame().EnterAs("Anna");
        using var ben = new OnlineGame(beside: anna).EnterAs("Ben");
        Player? seen = null;
        // The player is requested only once, before the change. The assertion at the end therefore
        // needs this very object to take on the new avatar.
        anna.Get<PlayerInfoProvider>().RequestPlayerInfoByUsernames(["Ben"], found => seen = found[0]);
        anna.RunUntil(() => seen != null, "Ben");
        var wardrobe = ben.Get<AvatarConfigurator>();
        wardrobe.Begin();
        wardrobe.Surprise();
        wardrobe.SaveAvatar(() => { });
        ben.Run(1);
        Assert.True(seen!.Avatar.LooksLike(ben.Get<Session>().Player!.Avatar));
    }

    [Fact]
    public void AWinWithoutPointsIsExplainedAtTheTable()
    {
        using var anna = new OnlineGame().EnterAs("Anna");
        using var ben = new OnlineGame(beside: anna).EnterAs("Ben");
        var venue = VenueConfiguration.Standard[0];
        anna.BeginMatch(ben);
        // The notice that Anna has reached the daily maximum is pushed straight into her game,
        // before Ben's quitting makes her the winner.
        anna.Get<DailyPointsFlag>().PushMaxPointsReached(new() { Username = "Anna", VenueName = venue.Name });
        ben.Get<IMatchServer>().RequestQuitMatch();
        anna.WaitToRead(Trans.DailyCoins.MAX_DAILY_POINTS_REACHED, atMost: 30);
        Assert.Equal("Match", anna.Scene);
    }

    /// <summary>Lets the player whose turn it is shoot hard, so that the balls roll in both games.</summary>
    static void Shoot(params OnlineGame[] games)
    {
        games[0].Run(3);
        // Single throws unless exactly one game has its person to play, so the match must be past
        // its start by now.
        var beginner = games.Single(game => game.Get<TurnManager>().IsHumanTurn);
        // The shot carries a position for the cue ball, and taking it from the table leaves the
        // ball where it lies.
        var place = Of<PoolBoardManager>(beginner).GetCueBall().Ball.pos;
        beginner.Get<ActionProvider>().AddAction(
            new ShotAction { x = 1, y = 0.3, force = 1, cueBallX = place.x, cueBallY = place.y });
        games[0].Run(3);
    }

    /// <summary>
    /// Looks up the scene on each call, so after a rematch it returns the objects of the new match.
    /// It throws when the open scene has no context.
    /// </summary>
    static T Of<T>(OnlineGame game) => game.Stage.Scene!.Get<ContextView>()!.Context!.Injector.Get<T>();

    static string About(string text, string player) => Trans.Vars(text, ("player", player));
}
