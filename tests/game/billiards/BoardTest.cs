using Zorvanta.Contract;
using Zorvanta.Game.Billiards;
using Zorvanta.Game.Match;
using Zorvanta.Physics;
using Zorvanta.Rules;

namespace Zorvanta.Game.Tests.Billiards;

public sealed class BoardTest
{
    [Fact]
    public void TheSpeedOfAShotGrowsFasterThanItsForce()
    {
        var table = Begin(GameZone.Carambole);
        var cueBall = table.Board.GetCueBall().Ball;
        var (x, y) = (cueBall.pos.x, cueBall.pos.y);
        table.Board.HandleShotAction(new ShotAction { x = 0.6, y = 0.8, force = 0.5, spinY = -1, cueBallX = x, cueBallY = y });
        Assert.Equal(378.929, cueBall.vel.Module(), 3);
        // Back spin is opposed to the ball's direction. The x and y of a spin are swapped.
        Assert.Equal((-72.727, -54.545), (Math.Round(cueBall.spin.x, 3), Math.Round(cueBall.spin.y, 3)));
        Assert.Equal(0, cueBall.spinRotation);
    }

    /// <summary>These shots would corrupt the positions of the balls, or let a player cheat.</summary>
    [Theory]
    [InlineData(0, 0, 0.5, 0, 0, 0)]
    [InlineData(1e-200, 0, 0.5, 0, 0, 0)]
    [InlineData(1, double.NaN, 0.5, 0, 0, 0)]
    [InlineData(1, 0, 1.1, 0, 0, 0)]
    [InlineData(1, 0, -0.1, 0, 0, 0)]
    [InlineData(1, 0, 0.5, 0.8, 0.8, 0)]
    [InlineData(1, 0, 0.5, 0, 0, 3)]
    [InlineData(1, 0, double.PositiveInfinity, 0, 0, 0)]
    public void AShotThatCannotBePlayedIsRefused(
        double x, double y, double force, double spinX, double spinY, double moved)
    {
        var table = Begin(GameZone.Carambole);
        ulong hash = table.Hash;
        var place = table.Board.GetCueBall().Ball.pos;
        Assert.Throws<InvalidDataException>(() => table.Board.HandleShotAction(new ShotAction
        {
            x = x,
            y = y,
            force = force,
            spinX = spinX,
            spinY = spinY,
            cueBallX = place.x + moved,
            cueBallY = place.y,
        }));
        Assert.Equal(hash, table.Hash);
    }

    [Fact]
    public void TheCueBallReturnsBesideABallThatLiesOnItsSpot()
    {
        var table = Begin(GameZone.EightBall);
        table.Board.Balls[0].Ball.SetLayer(0);
        table.Board.Balls[5].Ball.pos.SetValues(63.5, 63.5);
        table.Board.RestoreCueBall();
        var cueBall = table.Board.GetCueBall();
        Assert.False(cueBall.IsPocked());
        Assert.Equal((63.5, 71.5), (cueBall.Ball.pos.x, cueBall.Ball.pos.y));
    }

    [Fact]
    public void AFoulBreakIsReplayedByTheOtherPlayerWithTheBallInHand()
    {
        var table = Begin(GameZone.EightBall);
        ulong rack = table.Hash;
        table.Shoot(new Vec2(1, 0), 0.15);
        while (!table.Board.IsFaultShot) table.NextFrame();
        table.Advance(3.5);
        Assert.Equal(("Bot 1", nameof(ShotCommand)), (table.TurnPlayer.Username, table.State));
        Assert.True(table.Board.IsBreakShot && table.Board.IsFaultShot);
        Assert.Equal(rack, table.Hash);
    }

    [Fact]
    public void AfterARestartDuringAShotTheNewRackCanBeBroken()
    {
        var table = Begin(GameZone.NineBall);
        table.Shoot(new Vec2(1, 0), 1);
        table.Advance(2);
        // As after a break that pockets the 9-ball, but while the balls are still moving.
        table.Get<PhysicEngineBridge>().DisablePhysic();
        table.Get<StateMachine>().GoTo<RestartCommand>();
        Assert.True(table.AdvanceToMyTurn());
        Assert.True(table.Board.IsBreakShot);
        Assert.Equal((63.5, 63.5), (table.Board.GetCueBall().Ball.pos.x, table.Board.GetCueBall().Ball.pos.y));
    }

    /// <summary>The aiming guide uses the same simulation.</summary>
    [Theory]
    [InlineData(GameZone.Carambole, false)]
    [InlineData(GameZone.EightBall, false)]
    [InlineData(GameZone.NineBall, true)]
    public void AComputerPlayerChoosesAShotWithoutMovingTheBalls(string zone, bool isBallInHand)
    {
        var table = Begin(zone);
        table.Board.IsBreakShot = false;
        table.Board.IsFaultShot = isBallInHand;
        ulong hash = table.Hash;
        bool hasAnswered = false;
        table.Get<ComputerPlayer>().GetAction(_ => hasAnswered = true);
        while (!hasAnswered) table.NextFrame();
        Assert.NotEmpty(table.Get<ComputerPlayer>().GetAllActionScores());
        Assert.Equal(hash, table.Hash);
    }

    static Table Begin(string zone)
    {
        var table = new Table(zone);
        Assert.True(table.AdvanceToMyTurn());
        return table;
    }
}
