/*
 * Follows the tips of a new player through an online match of two clients, then checks where the
 * tip is placed. WaitForTurn moves the match from one player's turn to the other's, and the tip on
 * shooting must stay until Anna has made a stroke by hand. The second half moves the balls
 * directly and calls Arrange, so it needs the tip that the last turn left on the stage.
 */
using Zorvanta.Engine.Display;
using Zorvanta.Game.Billiards;
using Zorvanta.Game.Equipment;
using Zorvanta.Game.Match;
using Zorvanta.Game.Tests.Net;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Tests.Billiards;

public sealed class TipTest
{
    [Fact]
    public void ANewPlayerSeesTheTipOnShootingUntilTheyHaveShotThemselves()
    {
        using var anna = new OnlineGame().EnterAs("Anna");
        using var ben = new OnlineGame(beside: anna).EnterAs("Ben");
        anna.BeginMatch(ben);
        WaitForTurn(anna);
        Assert.True(anna.Reads(TransGame.Match.how_to_shoot));
        Assert.False(ben.Reads(TransGame.Match.how_to_shoot));

        // Both players let their time run out. The automatic shots don't count.
        WaitForTurn(ben);
        Assert.True(ben.Reads(TransGame.Match.how_to_shoot));
        WaitForTurn(anna);
        anna.Click(Trans.Buttons.CONTINUE);
        anna.Run(0.5);
        Assert.True(anna.Reads(TransGame.Match.how_to_shoot));

        // The stroke is a drag along the cue's X, from 40 below its position to 40 above it.
        var cue = anna.Stage.Scene!.GetInTree<StickView>().Single().Object.StagePosition;
        anna.MoveTo(cue.X, cue.Y + 40);
        anna.Press();
        anna.MoveTo(cue.X, cue.Y - 40);
        anna.Release();
        anna.Run(1);
        Assert.False(anna.Reads(TransGame.Match.how_to_shoot));
        WaitForTurn(ben);
        WaitForTurn(anna);
        Assert.True(anna.Reads(TransGame.Match.how_to_spin));

        // The tip keeps clear of the balls.
        var match = anna.Stage.Scene!.Get<ContextView>()!.Context!.Injector;
        var tip = anna.Stage.Scene!.GetInTree<TipView>().Single();
        // These bounds start at the present position and widen with both passes of the loop, to be
        // compared with the place between two balls.
        var (lowest, highest) = (tip.Object.Y, tip.Object.Y);
        foreach (double height in (double[])[0.15, 0.85])
        {
            // With the balls all on one spot, the tip has to go to the other half: balls at 0.15
            // of the height give a positive Y, balls at 0.85 don't.
            foreach (var ball in match.Get<PoolBoardManager>().Balls)
                ball.Ball.pos.SetValues(TableShape.Width / 2, TableShape.Height * height);
            tip.Arrange();
            Assert.Equal(height < 0.5, tip.Object.Y > 0);
            (lowest, highest) = (Math.Min(lowest, tip.Object.Y), Math.Max(highest, tip.Object.Y));
        }

        // It also fits between two balls.
        var board = match.Get<PoolBoardManager>();
        var others = board.Balls.Where(ball => ball != board.GetCueBall()).ToArray();
        board.GetCueBall().Ball.pos.SetValues(TableShape.Width / 2, TableShape.Height * 0.15);
        // The balls not moved here still lie at 0.85 from the loop's last pass, so the only gaps
        // are on either side of the middle ball.
        others[0].Ball.pos.SetValues(TableShape.Width / 2, TableShape.Height * 0.5);
        others[1].Ball.pos.SetValues(TableShape.Width / 2, TableShape.Height * 0.85);
        tip.Arrange();
        Assert.InRange(tip.Object.Y, lowest + 1, highest - 1);
    }

    /// <summary>
    /// Asks the given client's own match, so it waits for that player's turn and not the
    /// opponent's. The extra second gives the tip time to appear.
    /// </summary>
    static void WaitForTurn(OnlineGame game)
    {
        var match = game.Stage.Scene!.Get<ContextView>()!.Context!.Injector;
        game.RunUntil(() => match.Get<TurnManager>().IsHumanTurn
            && match.Get<StateMachine>().Is<ShotCommand>(), "turn");
        game.Run(1);
    }
}
