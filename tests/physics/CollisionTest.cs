/*
 * Checks how contacts of balls with balls, cushions and holes are predicted, buffered and
 * resolved. World.Predict returns the contacts found within a time span, and World.React applies
 * one contact to its bodies. Bare bodies at round positions keep the expected values easy to work
 * out by hand.
 */
namespace Zorvanta.Physics.Tests;

public sealed class CollisionTest
{
    /// <summary>
    /// The rigid contact at 0.3 displaces the one at 0.5, its equal joins it, and the later one at
    /// 0.7 is dropped. Hole contacts stay whatever their time, and a time of 0 is raised to 0.001.
    /// </summary>
    [Fact]
    public void KeepsTheEarliestRigidContactsAndEveryOtherOne()
    {
        var buffer = new CollisionBufferManager(new PhysicConfig());
        var ball = World.Ball();
        void Rigid(double time) => buffer.AddAndNormalizeCollisionToBuffer(Collision.CreateBallCollision(ball, ball, time));
        void Hole(double time) => buffer.AddAndNormalizeCollisionToBuffer(Collision.CreateHoleCollision(ball, new Hole(), time));

        Rigid(0.5);
        Hole(0.4);
        Rigid(0.3);
        Rigid(0.3);
        Hole(0.9);
        Rigid(0.7);
        Hole(0);

        Assert.Equal([0.4, 0.3, 0.3, 0.9, 0.001], buffer.Collisions.Select(c => c.time));
    }

    /// <summary>
    /// At x = -1 and x = 11 the centre passes beside the segment, so the border must be the very
    /// end point object, not an equal one.
    /// </summary>
    [Fact]
    public void ABallPastTheEndOfACushionHitsItsNearerEndPoint()
    {
        var cushion = new Segment(new(0, 0), new(10, 0), 0.3, 0.25);

        Assert.Equal("segment", World.Predict(1, [World.Ball(5, 10, velY: -20)], [cushion]).Single().type);
        Assert.Same(cushion.P1, World.Predict(1, [World.Ball(-1, 10, velY: -20)], [cushion]).Single().border);
        Assert.Same(cushion.P2, World.Predict(1, [World.Ball(11, 10, velY: -20)], [cushion]).Single().border);
        Assert.Empty(World.Predict(1, [World.Ball(5, 10, velX: 20)], [cushion]));
        Assert.Empty(World.Predict(1, [World.Ball(20, 10, velY: -20)], [cushion]));
    }

    [Fact]
    public void BodiesMeetOnlyWhenTheyShareALayer()
    {
        var fallen = World.Ball(20);
        fallen.DecreaseLayers();
        Assert.Empty(World.Predict(2, [World.Ball(velX: 10), fallen]));

        fallen.addLayer(1);
        Assert.Single(World.Predict(2, [World.Ball(velX: 10), fallen]));
    }

    /// <summary>
    /// At 3.9 the ball is pulled at a speed of 10 and stays on layer 1; at 3.8 it stops and drops
    /// to layer 0.
    /// </summary>
    [Fact]
    public void AHolePullsABallUntilItLiesInsideAndFalls()
    {
        var hole = new Hole { radius = 7.715 };
        var beside = World.Ball(3.9);
        World.React(Collision.CreateHoleCollision(beside, hole, 0));
        Assert.Equal((new Vec2(-10, 0), 1), (beside.vel, beside.layerList.Single()));

        var inside = World.Ball(3.8);
        World.React(Collision.CreateHoleCollision(inside, hole, 0));
        Assert.Equal((new Vec2(0, 0), 0), (inside.vel, inside.layerList.Single()));

        // The fallen ball yields no contact any more, so only one is left, at the least time of
        // 0.001.
        beside.vel.SetValues(0, 1);
        Assert.Equal(0.001, World.Predict(1.0 / 60, [beside, inside], holes: [hole]).Single().time);
    }

    /// <summary>
    /// The spin is used up by the contact, so a second one can't kick the ball again.
    /// </summary>
    [Fact]
    public void SideSpinKicksABallAlongTheCushionOnce()
    {
        var cushion = new Segment(new(0, 0), new(100, 0), 0.3, 0.25);
        var ball = World.Ball(50, World.Radius, velY: -100);
        ball.spinRotation = 10;

        World.React(Collision.CreateSegmentCollision(ball, cushion, 0));

        Assert.Equal(10 * World.Radius * 5 / 7, Math.Abs(ball.vel.x), 1e-9);
        Assert.Equal(0, ball.spinRotation);
    }

    /// <summary>
    /// The result points from the ball's centre to the segment: from (13, 4) to the end (10, 0) it
    /// is (-3, -4).
    /// </summary>
    [Fact]
    public void FindsTheNearestPointOfASegment()
    {
        var segment = new Segment(new(0, 0), new(10, 0), 0, 0);

        Assert.Equal(new Vec2(0, -5), ProximityManager.CalculateDistanceBallToSegment(World.Ball(4, 5), segment));
        Assert.Equal(new Vec2(-3, -4), ProximityManager.CalculateDistanceBallToSegment(World.Ball(13, 4), segment));
        Assert.Equal(new Vec2(3, 4), ProximityManager.CalculateDistanceBallToSegment(World.Ball(-3, -4), segment));
    }
}
