using Zorvanta.Physics;

namespace Zorvanta.Rules;

/// <summary>Ways to pot a ball: where the cue ball has to strike it, and how good the chances are.</summary>
/// <param name="error">The largest aiming error along each axis, in centimetres.</param>
public sealed class PocketShots(PoolBoard board, double error, Random random)
{
    const double BallToPocketScore = 100_000;

    /// <summary>The share of its score that a shot keeps at the thinnest usable cut.</summary>
    const double MaxAnglePenalty = 0.3f;

    /// <summary>
    /// The cosine of the cut angle above which a cut is usable. Below it the score is multiplied by the cosine alone.
    /// </summary>
    const double ThinnestCut = 0.1;

    /// <summary>In ball radii: a ball that is closer to the pocket than this is aimed at without an error.</summary>
    const double SureDistance = 4;

    /// <summary>In ball radii: how far behind the object ball a cue ball in hand is put.</summary>
    const double HandBallDistance = 6;

    readonly TablePath path = new(board);

    /// <summary>
    /// Returns the point to aim at, including the opponent's error, and the shot's score: 0 when the object ball can't get to the
    /// pocket. Returns null when the cue ball can't strike the ball there.
    /// </summary>
    public (Vec2 Point, double Score)? Find(PoolBall ball, Pocket pocket)
    {
        var cueBall = board.GetCueBall();
        var mouth = GetReferencePoint(pocket);
        var point = AddErrorToPocketPoint(GetContactPoint(ball, mouth.Distance(ball.Ball.pos)), ball, mouth);
        if (!CanStrike(cueBall, ball, point)) return null;
        bool isWayClear = path.IsClear(ball, ball.Ball.pos, mouth, ball);
        return (point, isWayClear ? CalculatePocketScore(cueBall, ball, pocket, mouth, point) : 0);
    }

    /// <summary>
    /// Returns the centre of the cue ball when it touches the ball on the side that <paramref name="side"/> points to.
    /// </summary>
    public static Vec2 GetContactPoint(PoolBall ball, Vec2 side) => Beside(ball, side, 2);

    /// <summary>Returns the place from which a cue ball in hand pots the ball with a straight shot.</summary>
    public Vec2 GetPlaceBehind(PoolBall ball, Vec2 mouth) => Beside(ball, mouth.Distance(ball.Ball.pos), HandBallDistance);

    /// <summary>The middle of the pocket's mouth.</summary>
    public Vec2 GetReferencePoint(Pocket pocket)
    {
        var inwards = pocket.number switch
        {
            1 => new Vec2(0, -1),
            4 => new Vec2(0, 1),
            0 => AlongJaw(7),
            2 => AlongJaw(11),
            3 => AlongJaw(13),
            _ => AlongJaw(17),
        };
        inwards.SetModule(pocket.hole.radius);
        inwards.Add(pocket.hole.pos);
        return inwards;

        // A jaw runs from the cushion into the pocket.
        Vec2 AlongJaw(int cushion) =>
            board.Cushions[cushion].Segment.P2.Distance(board.Cushions[cushion].Segment.P1);
    }

    static Vec2 Beside(PoolBall ball, Vec2 side, double radii)
    {
        var point = side.Clone();
        point.SetModule(radii * ball.Ball.radius);
        point.Add(ball.Ball.pos);
        return point;
    }

    Vec2 AddErrorToPocketPoint(Vec2 point, PoolBall ball, Vec2 mouth)
    {
        if (ball.Ball.pos.Distance(mouth).Module() <= SureDistance * ball.Ball.radius) return point;
        var missed = new Vec2(point.x + Draw(), point.y + Draw());
        return IsFirstShotValid(board.GetCueBall(), ball, missed) ? missed : point;

        double Draw() => (2 * random.NextDouble() - 1) * error;
    }

    bool CanStrike(PoolBall cueBall, PoolBall ball, Vec2 point)
    {
        bool comesFromBehind = cueBall.Ball.pos.Distance(point).DotProduct(ball.Ball.pos.Distance(point)) > 0;
        return !comesFromBehind && path.IsClear(cueBall, cueBall.Ball.pos, point, ball) && IsFirstShotValid(cueBall, ball, point);
    }

    /// <summary>
    /// Whether the cue ball hits this ball first. The preview returns copies of the balls, so they are compared by position.
    /// </summary>
    bool IsFirstShotValid(PoolBall cueBall, PoolBall ball, Vec2 point) =>
        board.GetFirstCollision(cueBall, cueBall.Ball.pos.Distance(point)) is { } collision
        && collision.isBallCollision() && ((Ball)collision.subjectColl).pos.Equals(ball.Ball.pos);

    double CalculatePocketScore(PoolBall cueBall, PoolBall ball, Pocket pocket, Vec2 mouth, Vec2 point)
    {
        var toBall = cueBall.Ball.pos.Distance(ball.Ball.pos);
        var toPocket = ball.Ball.pos.Distance(mouth);
        double straightness = Math.Abs(toBall.Unit().DotProduct(toPocket.Unit()));
        if (straightness > ThinnestCut) straightness = (1 - MaxAnglePenalty) * straightness + MaxAnglePenalty;
        if (pocket.number is 1 or 4 && MeetsRail(ball, point)) return 0;
        return straightness / (toBall.Module() + 3 * toPocket.Module()) * BallToPocketScore;
    }

    /// <summary>Whether the ball, struck from this point, hits a rail first. It then can't fall into a middle pocket.</summary>
    bool MeetsRail(PoolBall ball, Vec2 point)
    {
        var contact = board.GetFirstCollision(ball, point.Distance(ball.Ball.pos))?.subjectColl;
        return board.Cushions.Take(PoolTableConfig.MAIN_TABLE_CUSHION).Any(rail => rail.Segment == contact);
    }
}
