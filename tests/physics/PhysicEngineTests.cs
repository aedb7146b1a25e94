/*
 * Checks what the engine tells its listeners and that aiming is free of side effects. During a
 * shot the dispatcher raises STEP_COLLISIONS with the contacts of a step, and WORLD_SLEPT with
 * those of the whole shot once everything rests. Listeners must be added before the shot.
 */
namespace Zorvanta.Physics.Tests;

public class PhysicEngineTests
{
    [Fact]
    public void Reports_the_contacts_of_each_step_and_of_the_whole_shot()
    {
        var table = PoolTable.Carambole();
        var steps = new List<Collision>();
        List<Collision>? shot = null;
        table.Engine.dispatcher.AddListener(PhysicEvents.STEP_COLLISIONS, data => steps.AddRange((List<Collision>)data!));
        table.Engine.dispatcher.AddListener(PhysicEvents.WORLD_SLEPT, data => shot = (List<Collision>)data!);

        table.Shoot(1, 0, 0.6);
        table.RunToRest();

        Assert.NotEmpty(steps);
        Assert.Equal(steps, shot);
        Assert.Equal(("ball", table.Balls[1].Ball, table.Balls[2].Ball), (steps[0].type, steps[0].subject, steps[0].subjectColl));
        // The list handed to the WORLD_SLEPT listener is the engine's own, so the reset empties it
        // here too. A listener that needs the contacts for longer must copy them, as steps does.
        table.Engine.ResetCollisions();
        Assert.Empty(shot!);
    }

    /// <summary>
    /// Two updates are counted, even the one that lasts no time. The third comes after the listener
    /// is removed and must not count.
    /// </summary>
    [Fact]
    public void An_empty_world_sleeps_at_every_step()
    {
        var engine = new PhysicEngine(new PhysicConfig());
        var slept = 0;
        void Count(object? data) => slept++;
        engine.dispatcher.AddListener(PhysicEvents.WORLD_SLEPT, Count);

        engine.Update(PoolTable.STEP, true);
        engine.Update(0, true);
        engine.dispatcher.RemoveListener(PhysicEvents.WORLD_SLEPT, Count);
        engine.Update(PoolTable.STEP, true);

        Assert.Equal(2, slept);
    }

    /// <summary>
    /// Equal hashes before and after 360 simulated aims show that the simulation leaves no trace in
    /// the world.
    /// </summary>
    [Fact]
    public void Aiming_leaves_the_world_as_it_is()
    {
        var table = PoolTable.EightBall(new Random(1));
        var before = table.Engine.Hash();

        for (var degrees = 0; degrees < 360; degrees++)
            Assert.NotNull(table.Engine.SimulateFirstBallCollision(new Vec2(Exact.Cos(degrees), Exact.Sin(degrees)), 0));

        Assert.Equal(before, table.Engine.Hash());
    }

    [Fact]
    public void Aiming_where_nothing_is_finds_nothing()
    {
        var engine = new PhysicEngine(new PhysicConfig());
        engine.CreateBall();
        engine.CreateBall().pos.SetValues(50, 0);

        Assert.Null(engine.SimulateFirstBallCollision(new Vec2(0, 1), 0));
        Assert.NotNull(engine.SimulateFirstBallCollision(new Vec2(1, 0), 0));
    }
}
