/*
 * Scores a carambole shot in one pass over its collisions, which must be in the order they
 * happened. Only contacts of the cue ball count, and the score is the number of different cushions
 * it met before first touching the second ball.
 */
using Zorvanta.Physics;

namespace Zorvanta.Rules;

public sealed class PhysicCaramboleReporter
{
    const int ObjectBalls = 2;

    /// <param name="cushions">The cushions of the world that the collisions come from.</param>
    public TurnCaramboleReport GetTurnReport(
        IReadOnlyList<Collision> collisions, Ball cueBall, IReadOnlyList<Cushion> cushions)
    {
        var touchedCushions = new HashSet<Body>(ReferenceEqualityComparer.Instance);
        var touchedBalls = new HashSet<Body>(ReferenceEqualityComparer.Instance);
        int cushionsBeforeLastBall = 0;
        foreach (var collision in collisions)
        {
            bool isCueBallMoving = collision.subject == cueBall;
            if (collision.type == Collision.COLLISION_SEGMENT && isCueBallMoving)
            {
                touchedCushions.Add(collision.subjectColl);
            }
            else if (collision.type == Collision.COLLISION_BALL && (isCueBallMoving || collision.subjectColl == cueBall)
                && touchedBalls.Add(isCueBallMoving ? collision.subjectColl : collision.subject))
            {
                // Only a ball's first contact gets here, so the second ball's count is the one
                // that stays: cushion A, ball 1, cushions A and B, ball 2 gives 2.
                cushionsBeforeLastBall = touchedCushions.Count;
            }
        }
        return new TurnCaramboleReport(
            touchedBalls.Count == ObjectBalls ? cushionsBeforeLastBall : 0,
            IsLongCarambole(touchedCushions, cushions));
    }

    /// <summary>Four cushions, or three with both short sides of the table among them.</summary>
    static bool IsLongCarambole(HashSet<Body> touchedCushions, IReadOnlyList<Cushion> cushions)
    {
        // Cushions met after the second ball are in this set too, unlike in the score.
        if (touchedCushions.Count != 3) return touchedCushions.Count > 3;
        return cushions.Where(cushion => cushion.number is 0 or 2).All(cushion => touchedCushions.Contains(cushion.Segment));
    }
}
