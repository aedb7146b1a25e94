/*
 * Condenses a shot's collisions, read in the order they happened, into the facts that the 8-ball
 * and 9-ball rules judge. It decides nothing about faults or turns itself.
 */
using Zorvanta.Physics;

namespace Zorvanta.Rules;

public sealed class PhysicReporter(PoolBoard board)
{
    public TurnReport GetTurnReport(IReadOnlyList<Collision> collisions)
    {
        var cueBall = board.GetCueBall().Ball;
        Ball? firstBall = null;
        var pockedBalls = new List<Ball>();
        int objectCushionContacts = 0;
        bool isRailAfterBall = false;
        foreach (var collision in collisions)
        {
            switch (collision.type)
            {
                case Collision.COLLISION_BALL when collision.subject == cueBall:
                    // Later contacts leave this alone, since the rules ask only which ball was
                    // struck first.
                    firstBall ??= (Ball)collision.subjectColl;
                    break;
                case Collision.COLLISION_SEGMENT or Collision.COLLISION_BORDER:
                    // Contacts are counted, not balls: one ball that meets two cushions adds 2.
                    if (collision.subject != cueBall) objectCushionContacts++;
                    // The cue ball's own contacts count here as well, but only after it has struck
                    // a ball.
                    isRailAfterBall |= firstBall != null;
                    break;
                // A ball over a pocket meets the hole at every step until it drops, so it is in the list many times.
                case Collision.COLLISION_HOLE when collision.subject.HasLayer(0) && !pockedBalls.Contains(collision.subject):
                    // The list keeps the order of potting and can include the cue ball.
                    pockedBalls.Add(collision.subject);
                    break;
            }
        }
        return new TurnReport
        {
            FirstBall = firstBall,
            PockedBalls = pockedBalls,
            SegmentObjectCollCount = objectCushionContacts,
            IsCueBallPocketed = pockedBalls.Contains(cueBall),
            IsRailCollisionAftertBallCollision = isRailAfterBall,
        };
    }
}
