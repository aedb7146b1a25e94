/*
 * Turns detected contacts into velocity changes by handing each one to the reactor for its type.
 * Ball, segment and border contacts also get their force stored in the collision, while hole and
 * surface contacts leave that field untouched. The reactors reuse scratch vectors between calls,
 * so one manager must not run on two threads at once.
 */
namespace Zorvanta.Physics;

public sealed class ReactionManager
{
    readonly BallToBallReactor ballToBallReactor;
    readonly BallToLineReactor ballToLineReactor;
    readonly BallToBorderReactor ballToBorderReactor;
    readonly BallToHoleReactor ballToHoleReactor;

    public ReactionManager(PhysicConfig config)
    {
        ballToBallReactor = new BallToBallReactor(config);
        ballToLineReactor = new BallToLineReactor(config);
        // Borders bounce off a tangent by way of the same line reactor, which must therefore exist
        // first.
        ballToBorderReactor = new BallToBorderReactor(config, ballToLineReactor);
        ballToHoleReactor = new BallToHoleReactor(config);
    }

    /// <summary>Applies the contacts in order, each to the velocities that the ones before it left.</summary>
    public void ApplyReactions(List<Collision> collisions)
    {
        foreach (var collision in collisions) ApplyReaction(collision, collision.subject);
    }

    void ApplyReaction(Collision collision, Ball ball)
    {
        switch (collision.type)
        {
            case Collision.COLLISION_BALL:
                var other = (Ball)collision.subjectColl;
                // The force is measured first because the reaction overwrites the velocities it is
                // computed from.
                collision.force = ballToBallReactor.CalculateForce(ball, other);
                ballToBallReactor.ApplyReaction(ball, other);
                break;
            case Collision.COLLISION_SEGMENT:
                var line = ((Segment)collision.subjectColl).line;
                collision.force = ballToLineReactor.CalculateForce(ball, line);
                ballToLineReactor.ApplyReaction(ball, line);
                break;
            case Collision.COLLISION_BORDER:
                // The end point travels in border, not in subjectColl, so it must be set for this
                // type.
                var border = collision.border!;
                collision.force = ballToBorderReactor.CalculateForce(ball, border);
                ballToBorderReactor.ApplyReaction(ball, border);
                break;
            case Collision.COLLISION_HOLE:
                ballToHoleReactor.ApplyReaction(ball, (Hole)collision.subjectColl);
                break;
            case Collision.COLLISION_SURFACE:
                ball.vel.Add(((Surface)collision.subjectColl).force);
                break;
            default:
                // An unknown type ends the whole run, with the contacts before it already applied.
                throw new InvalidOperationException($"No reaction to a collision of type \"{collision.type}\".");
        }
    }
}
