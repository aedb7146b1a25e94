namespace Zorvanta.Physics;

public sealed class ReactionManager(
    IBallToBallReactor ballToBallReactor,
    IBallToSegmentReactor ballToSegmentReactor,
    IBallToBorderReactor ballToBorderReactor,
    IBallToHoleReactor ballToHoleReactor,
    IBallToSurfaceReactor ballToSurfaceReactor) : IReactionManager
{
    public void ApplyReactions(List<ICollision> collisions)
    {
        foreach (var collision in collisions)
        {
            var ball = (IBall)collision.subject;
            switch (collision.type)
            {
                case Collision.COLLISION_BALL:
                    React(collision, ball, (IBall)collision.subjectColl, ballToBallReactor, ballToBallReactor);
                    break;
                case Collision.COLLISION_SEGMENT:
                    React(collision, ball, (ISegment)collision.subjectColl, ballToSegmentReactor, ballToSegmentReactor);
                    break;
                case Collision.COLLISION_BORDER:
                    React(collision, ball, collision.border!, ballToBorderReactor, ballToBorderReactor);
                    break;
                case Collision.COLLISION_HOLE:
                    ballToHoleReactor.ApplyReaction(ball, (IHole)collision.subjectColl);
                    break;
                case Collision.COLLISION_SURFACE:
                    ballToSurfaceReactor.ApplyReaction(ball, (ISurface)collision.subjectColl);
                    break;
                default:
                    throw new InvalidOperationException($"No reaction to a collision of type \"{collision.type}\".");
            }
        }
    }

    static void React<T>(ICollision collision, IBall ball, T other, IReactionForceCalculator<T> calculator, IReactor<T> reactor)
    {
        collision.force = calculator.CalculateForce(ball, other).Force;
        reactor.ApplyReaction(ball, other);
    }
}
