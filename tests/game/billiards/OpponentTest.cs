/*
 * Tests the computer player at three levels. In a Room its shots arrive as actions, which are
 * compared with the aims shown on Ann's device. On a bare PoolMatch the search from
 * PoolRules.GetOpponent is run to its end without frames, to measure how often it scores and how
 * long it searches. On a Table it has the cue ball in hand, and the test traces the line of the
 * shot it chose.
 */
using Zorvanta.Contract;
using Zorvanta.Contract.Match;
using Zorvanta.Game.Billiards;
using Zorvanta.Game.Match;
using Zorvanta.Physics;
using Zorvanta.Rules;

namespace Zorvanta.Game.Tests.Billiards;

public sealed class OpponentTest
{
    [Theory]
    [InlineData(GameZone.Carambole, "carambole")]
    [InlineData(GameZone.EightBall, "standardMode")]
    public void AComputerPlayerShowsHowItAimsAndShootsAlongItsLastAim(string zone, string mode)
    {
        var room = new Room(zone, mode, LuxuryVenue.NAME, isBobNpc: true);
        var table = room.Ann.Device;
        var shots = new List<ShotAction>();
        while (!table.IsMyTurn) room.NextFrame();
        // Added only once Ann has the turn, so shots[0] is her miss and shots[1] is Bob's answer.
        table.Get<ActionProvider>().Added.Add(action => shots.Add((ShotAction)action));

        // Misses every ball, so that Bob is next.
        table.Shoot(new Vec2(0, -1), 0.3);
        for (int frame = 0; frame < 3600 && shots.Count < 2; frame++) room.NextFrame();

        Assert.Equal((true, "bob"), (shots[1].IsSimulateAction, shots[1].ownerName));
        Assert.True(table.Scene.Aims.Count > 5);
        Assert.Equal(new Vec2(shots[1].x, shots[1].y).DegAngle(), table.Scene.Aims[^1], 6);
    }

    [Theory]
    [InlineData(true, 50, 60)]
    [InlineData(false, 62, 70)]
    public void TheCaramboleOpponentScoresMoreOftenWhenItDoesntShowHowItAims(bool showsAim, int least, int most)
    {
        const int positions = 500;
        var match = new PoolMatch(GameZone.Carambole, PoolRules.FrenchMode, "Ann", "Bob");
        var simulation = new CaramboleSimulation(match.Board);
        int scores = Enumerable.Range(0, positions).Count(seed =>
        {
            // Seeding by position gives both rows of the theory the same tables. Ball 0 gets an x
            // from 10 to 88, ball 1 from 88 to 166 and ball 2 from 166 to 244.
            var random = new Random(seed);
            // Each ball lies in its own third of the table.
            foreach (var (place, ball) in match.Board.Balls.Index())
                ball.Ball.pos.SetValues(10 + 78 * (place + random.NextDouble()), 10 + 107 * random.NextDouble());
            simulation.Play(PoolRules.GetOpponent(match.Board, match, null, number: 5, showsAim, random).GetAction().Last()!);
            return simulation.Report.CarambolesCount > 0;
        });
        // The division drops the fraction: 309 scores of 500 give 61, which fails a minimum of 62,
        // while 310 pass.
        Assert.InRange(100 * scores / positions, least, most);
    }

    /// <summary>The game spreads the search over frames, and the player waits. Here no shot can score.</summary>
    [Fact]
    public void TheCaramboleOpponentShootsAfterASecondIfItFindsNothing()
    {
        var match = new PoolMatch(GameZone.Carambole, PoolRules.FrenchMode, "Ann", "Bob");
        // Far off the table, the third ball can't be reached, so no carom is possible.
        match.Board.Balls[2].Ball.pos.SetValues(-1000, -1000);
        var search = PoolRules.GetOpponent(match.Board, match, null, number: 5, showsAim: false, new Random(1)).GetAction();
        Assert.InRange(search.Count(), 50, 61);
    }

    /// <summary>There is room for the cue ball behind the next ball, but from there another ball would be in the way.</summary>
    [Fact]
    public void ACueBallInHandIsPutWhereItReachesTheNextBall()
    {
        var table = new Table(GameZone.NineBall);
        table.AdvanceToMyTurn();
        (double X, double Y)[] places =
        [
            (63.5, 63.5), (237.7, 58.3), (228.4, 111), (143.3, 92.6), (187.1, 31.1), (239.5, 67.9), (118.8, 97.7), (34.2, 69.3),
            (134.6, 21.2), (203.9, 63.5),
        ];
        // Places are paired with balls by index, so the cue ball comes first and ball 1, the next
        // to be hit, second.
        foreach (var (ball, (x, y)) in table.Board.Balls.Zip(places)) ball.Ball.pos.SetValues(x, y);
        (table.Board.IsBreakShot, table.Board.IsFaultShot) = (false, true);

        ShotAction? shot = null;
        table.Get<ComputerPlayer>().GetAction(found => shot = found);
        // Must come before the trace, which starts from the cue ball's chosen place and not from
        // (63.5, 63.5).
        table.Board.HandleShotAction(shot!);
        var contact = table.Board.GetFirstCollision(table.Board.GetCueBall(), new Vec2(shot!.x, shot.y));
        Assert.Equal(table.Board.Balls[1].Ball.pos, ((Ball)contact!.subjectColl).pos);
    }
}
