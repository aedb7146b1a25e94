/*
 * Checks that players with a seat reach their online match although something else is pressed on
 * the way. Each round begins a match on the simulated server directly, lets Anna press repeatedly,
 * ends in an agreed draw, and repeats this for the rematch before both go home. The local
 * functions share the two games and the random numbers, and each needs the state that the step
 * before it leaves: a draw is agreed at the table, a rematch at the result.
 */
using Zorvanta.Contract.Match;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Lobby;
using Zorvanta.Game.Match;
using Zorvanta.Game.Players;
using Zorvanta.Game.Tests.Net;
using Zorvanta.Game.Ui;
using Zorvanta.Rules;

namespace Zorvanta.Game.Tests.Kernel;

/// <summary>Players with a seat get to their table, whatever they press in the moments before it opens.</summary>
public sealed class WayToTheTableTest
{
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void RepeatedPressesDoNotLeadElsewhere(int seed)
    {
        // The seed fixes the lags, the pauses and the choice of button, so a failing case can be
        // repeated with the same numbers.
        var random = new Random(seed);
        using var anna = new OnlineGame().EnterAs("Anna");
        using var ben = new OnlineGame(beside: anna).EnterAs("Ben");
        OnlineGame[] games = [anna, ben];
        for (int round = 0; round < 3; round++)
        {
            foreach (var game in games) game.Line!.Lag = random.NextDouble() * 0.4;
            Assert.True(anna.Server!.Matches.Begin(anna.Get<GameSettings>().Zone, VenueConfiguration.Standard[0],
                PoolRules.CaramboleMode, [.. games.Select(SessionOf)]));
            PressImpatiently(() => anna.Get<HomeMenu>().Open(HomePlace.Play));
            AssertAtTable($"\"Play\" in round {round}");

            AgreeOnDraw();
            anna.Click(Trans.Challenge.REMATCH);
            ben.WaitToRead(Trans.Challenge.i_want_rematch);
            ben.Run(0.5);
            ben.Click(Trans.Challenge.REMATCH);
            var result = anna.Stage.Root.GetInTree<MatchSummaryResultView>().Single();
            // The button is chosen once, before the presses begin, so all presses of a round go to
            // the same one.
            PressImpatiently(random.Next(2) == 0 ? result.GoToHome : result.PlayAgain);
            AssertAtTable($"the result in round {round}");

            AgreeOnDraw();
            foreach (var game in games) game.Click(Trans.Buttons.GO_TO_HOME);
            foreach (var game in games) game.WaitFor(LobbyScenes.Home);
        }

        void PressImpatiently(Action press)
        {
            // Up to six presses, each after a pause below 0.3 seconds. They stop once the scene is
            // another object, because the button belongs to the scene that was left.
            var scene = anna.Stage.Scene;
            for (int left = 6; left > 0; left--)
            {
                anna.Run(random.NextDouble() * 0.3);
                if (anna.Stage.Scene != scene) return;
                press();
            }
        }

        void AssertAtTable(string press)
        {
            anna.RunUntil(() => games.All(IsAtTable), $"table after {press}", atMost: 15);
            // Looks again after three seconds, since a late effect of a press could still lead
            // away from the table.
            anna.Run(3);
            Assert.All(games, game => Assert.True(IsAtTable(game)));
        }

        void AgreeOnDraw()
        {
            anna.Get<IMatchServer>().RequestProposeDraw();
            ben.WaitToRead(Trans.Buttons.YES);
            ben.Run(0.5);
            ben.Click(Trans.Buttons.YES);
            anna.RunUntil(() => games.All(game => game.Reads(Trans.Challenge.REMATCH)), "result");
            anna.Run(2);
        }

        // The scene alone proves too little: an offline match or one that has ended would show it
        // too.
        static bool IsAtTable(OnlineGame game) =>
            game.Scene == MatchScenes.Match && game.Get<MatchManager>().Match is { IsRunning: true } match && match.IsOnline();

        Server.Session SessionOf(OnlineGame game) => anna.Server!.FindSession(long.Parse(game.Get<ISession>().Player!.UserId))!;
    }

    [Fact]
    public void AnOfflineMatchStartedAtTheLastMomentDoesNotReplaceTheOnlineOne()
    {
        using var anna = new OnlineGame().EnterAs("Anna");
        var session = anna.Server!.FindSession(long.Parse(anna.Get<ISession>().Player!.UserId))!;
        Assert.True(anna.Server.Matches.Begin(
            anna.Get<GameSettings>().Zone, VenueConfiguration.Standard[0], PoolRules.CaramboleMode, [session]));
        // Choose has to come when the match scene is already the current one for the controller,
        // but before the test has waited for the table itself.
        anna.RunUntil(() => anna.Get<ISceneController>().IsCurrentScene(MatchScenes.Match), "way to the table");
        anna.Get<OfflineMatchStarter>().Choose();
        anna.WaitFor(MatchScenes.Match);
        Assert.True(anna.Get<MatchManager>().Match!.IsOnline());
    }
}
