/*
 * Checks what players see and keep when a match ends: the summary, the way home, the prize, the
 * status and offers of a draw. The tests drive whole games by their clock and by the texts on
 * screen. Where two players are needed, the second game is created beside the first, so that both
 * meet on the same server. Services of the match itself are taken from the injector of the current
 * scene, so that scene must be up before they are asked for.
 */
using Zorvanta.Contract.Players;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Resources;
using Zorvanta.Engine.Widgets;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Lobby;
using Zorvanta.Game.Match;
using Zorvanta.Game.Players;
using Zorvanta.Game.Profiles;
using Zorvanta.Game.Tests.Kernel;
using Zorvanta.Game.Tests.Net;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Tests.Match;

public sealed class SummaryTest
{
    [Fact]
    public void TheResultIsShownWhateverPanelsAreOpen()
    {
        using var anna = new OnlineGame().EnterAs("Anna");
        using var ben = new OnlineGame(beside: anna).EnterAs("Ben");
        var (panels, actions, opponent) = (anna.Get<IPanelLoader>(), anna.Get<PlayerActions>(), ben.Get<ISession>().Player!);
        // Each entry opens a different kind of panel during the match. The shop opens again at two
        // later moments, over the summary and over the way home, and must not block either.
        foreach (var open in (Action[])
        [
            () => panels.Go(new PopUpPanelLoaderModel($"Rules Panel/{anna.Get<GameSettings>().Zone}")),
            () => actions.Offer(opponent, actions.AtTable(opponent)),
            OpenVip,
        ])
        {
            anna.BeginMatch(ben);
            anna.Run(3);
            open();
            anna.Run(0.5);
            // Ben gives up, which makes Anna the winner while her panel is still open.
            ben.Get<IMatchServer>().RequestQuitMatch();
            anna.WaitToRead(Trans.Winner.YOU_WON);
            anna.Run(1);
            OpenVip();
            anna.RunUntil(() => anna.CanClick(Trans.Buttons.GO_TO_HOME), "way home", atMost: 15);
            anna.Run(1);
            OpenVip();
            anna.Run(0.5);
            Assert.True(anna.CanClick(Trans.VIP_Shop.become_premium));
            // Both go back to the lobby, since the next round of the loop begins another match
            // with the same two games.
            foreach (var game in (OnlineGame[])[anna, ben]) game.Get<ISceneController>().Go(LobbyScenes.Home);
            anna.Run(1);
        }

        // The chat can open this panel at any time, too.
        void OpenVip() => anna.Get<HomeMenu>().Open(HomePlace.Vip);
    }

    [Fact]
    public void TheSummaryOfALostMatchShowsPlacesLevelsAndAllPoints()
    {
        using var game = new TestGame(new() { FirstScene = "Gallery" }, FolderAssets.BesideProgram);
        game.WaitFor("Gallery");
        game.Get<Gallery>().Show("Match online, lost", game.Root.Injector);
        // Waits for the final text, because the points may still be counting up when the summary
        // appears.
        game.RunUntil(() => game.Reads("140 / 316"), "all points", atMost: 8);
        Assert.Equal(
            [("1", $"{Trans.Labels.LEVEL} 11", true), ("2", $"{Trans.Labels.LEVEL} 1", false)],
            game.Scene.GetInTree<PlayerSummaryView>().Select(seat =>
                (seat.Badge.GetInTree<Label>().Single().Text, seat.Level.Text, seat.Vip.IsActive)));
        // Takes the rotation twice, 0.1 seconds apart, to prove that the rays are really turning
        // and not just visible.
        var rays = game.Scene.GetInTree<Rays>().Single().Object;
        float before = rays.Rotation;
        game.Run(0.1);
        Assert.True(rays.IsActiveInTree);
        Assert.NotEqual(before, rays.Rotation);
    }

    [Fact]
    public void AfterAnOfflineMatchThePlayerCanBeChallengedAgain()
    {
        using var anna = new OnlineGame().EnterAs("Anna");
        anna.Get<OfflineMatchStarter>().Start();
        anna.WaitFor("Match");
        Assert.Equal(PlayerStatusDto.OFFLINE_MATCH, anna.Get<ISession>().Player!.PlayerStatus.status);
        var players = anna.Get<MatchManager>().Match!.Players;
        // Ends the match with a ready-made result instead of playing it out: the first list holds
        // the winners, the second the losers.
        anna.Stage.Scene!.Get<ContextView>()!.Context!.Injector.Get<MatchFinisher>().Finalize(new([players[1]], [players[0]]));
        anna.WaitToRead(Trans.Buttons.PLAY_AGAIN);
        // The player must be idle while the summary is still open, not only after leaving it, or
        // nobody could challenge them from there.
        Assert.Equal(PlayerStatusDto.IDLE, anna.Get<ISession>().Player!.PlayerStatus.status);
        Assert.Contains(FXConst.MATCH_WIN, anna.Audio.Played);
    }

    [Fact]
    public void LeavingAMatchThatIsAlreadyWonStillShowsThePrize()
    {
        using var anna = new OnlineGame().EnterAs("Anna");
        using var ben = new OnlineGame(beside: anna).EnterAs("Ben");
        anna.BeginMatch(ben);
        anna.Run(3);
        // The message about the win is still on its way when Anna leaves.
        anna.Line!.Lag = 8;
        ben.Get<IMatchServer>().RequestQuitMatch();
        // Lets the server deal with Ben's request before Anna quits. Without this step the match
        // might not be won yet when she leaves.
        anna.Server!.Advance();
        anna.Stage.Scene!.Get<ContextView>()!.Context!.Injector.Get<MatchFinisher>().QuitMatch();
        anna.WaitFor("Home");
        // Outlasts the lag of 8 seconds, so the late message has arrived and the coins can be
        // compared with the server's.
        anna.Run(20);
        var player = anna.Get<ISession>().Player!;
        Assert.Equal(anna.Server.Players.Find(player.UserId).coin.amount, player.Coins);
    }

    [Fact]
    public void ADrawCanBeOfferedAgainAfterAWhile()
    {
        using var anna = new OnlineGame().EnterAs("Anna");
        using var ben = new OnlineGame(beside: anna).EnterAs("Ben");
        anna.BeginMatch(ben);
        anna.Run(3);
        OnlineGame proposer = anna.Get<TurnManager>().IsHumanTurn ? anna : ben, other = proposer == anna ? ben : anna;
        Offer();
        proposer.Click(Trans.Buttons.YES);
        other.WaitToRead(Trans.Game.player_has_proposed_draw);
        other.Run(0.5);
        other.Click(Trans.Buttons.NO);
        proposer.Run(1);
        // About a second after the refusal the limit still holds. After 19 more seconds the
        // question appears again.
        Offer();
        Assert.True(proposer.Reads(Trans.Game.max_draw_proposals_reached));
        proposer.Run(19);
        Offer();
        Assert.True(proposer.Reads(Trans.Game.propose_draw));

        // Asks through the options of the match scene, and waits half a second for the panel that
        // follows, which is either the question or the notice about the limit.
        void Offer()
        {
            proposer.Stage.Scene!.GetInTree<OptionsGameLayerView>().Single().ProposeDraw();
            proposer.Run(0.5);
        }
    }
}
