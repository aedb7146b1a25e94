/*
 * Drives the engine directly to check its lists of contacts and its aiming. A caller steps the
 * engine with Update until that returns true, reading StepCollisions after each step, while
 * Collisions gathers the whole shot until it is reset.
 */
namespace Zorvanta.Physics.Tests;

public sealed class PhysicEngineTest
{
    [Fact]
    public void KeepsTheContactsOfEachStepAndOfTheWholeShot()
    {
        var table = PoolTable.Carambole();
        var steps = new List<Collision>();

        table.Shoot(1, 0, 0.6);
        while (!table.Engine.Update(PoolTable.Step, enableCache: false)) steps.AddRange(table.Engine.StepCollisions);

        Assert.NotEmpty(steps);
        Assert.Equal(steps, table.Engine.Collisions);
        Assert.Equal(("ball", table.Balls[1].Ball, table.Balls[2].Ball), (steps[0].type, steps[0].subject, steps[0].subjectColl));
        table.Engine.ResetCollisions();
        Assert.Empty(table.Engine.Collisions);
    }

    /// <summary>
    /// The hash before and after shows whether aiming has changed the world. The loop's numbers act
    /// as radians, so the directions are scattered around the circle.
    /// </summary>
    [Fact]
    public void AimingLeavesTheWorldAsItIs()
    {
        var table = PoolTable.EightBall(new Random(1));
        ulong before = table.Engine.Hash();

        for (int degrees = 0; degrees < 360; degrees++)
            Assert.NotNull(table.Engine.SimulateFirstBallCollision(new Vec2(Exact.Cos(degrees), Exact.Sin(degrees)), 0));

        Assert.Equal(before, table.Engine.Hash());
    }

    /// <summary>
    /// The second ball lies 50 along x, so a shot along y passes it and one along x meets it.
    /// </summary>
    [Fact]
    public void AimingPastAllBallsFindsNothing()
    {
        var engine = new PhysicEngine(new PhysicConfig());
        engine.CreateBall();
        engine.CreateBall().pos.SetValues(50, 0);

        Assert.Null(engine.SimulateFirstBallCollision(new Vec2(0, 1), 0));
        Assert.NotNull(engine.SimulateFirstBallCollision(new Vec2(1, 0), 0));
    }
}
