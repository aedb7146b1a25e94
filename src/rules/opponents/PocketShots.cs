using Zorvanta.Physics;

namespace Zorvanta.Rules;

/// <summary>Ways to pot a ball: where the cue ball has to strike it, and how good the chances are.</summary>
/// <param name="error">How far beside the point the opponent may aim, in centimetres.</param>
public sealed class PocketShots(PoolBoard board, double error, Random random)
{
    const double BallToPocketScore = 100_000;

    /// <summary>What is left of a shot's score when it cuts the ball as finely as can be.</summary>
    const double MaxAnglePenalty = 0.3f;

    /// <summary>From here on a cut is usable; a thinner one keeps its own small share.</summary>
    const double ThinnestCut = 0.1;

    /// <summary>In ball radii: nearer to the pocket than this, a ball is aimed at without an error.</summary>
    const double SureDistance = 4;

    /// <summary>In ball radii: how far behind the object ball a cue ball in hand is put.</summary>
    const double HandBallDistance = 6;

    readonly TablePath path = new(board);

    /// <summary>
    /// The point to aim at, with the opponent's error in it, and its score: 0 when the object ball can't get to the pocket.
    /// Null when the cue ball can't strike the ball there.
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

    /// <summary>The cue ball's centre when it touches the ball on the side that the direction shows to.</summary>
    public static Vec2 GetContactPoint(PoolBall ball, Vec2 side) => Beside(ball, side, 2);

    /// <summary>Where a cue ball in hand pots the ball straight.</summary>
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

    /// <summary>Whether the cue ball meets this ball first. The preview works on copies, which lie at the same places.</summary>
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

    /// <summary>A ball can slip into a middle pocket only past the ends of the rails beside it.</summary>
    bool MeetsRail(PoolBall ball, Vec2 point)
    {
        var contact = board.GetFirstCollision(ball, point.Distance(ball.Ball.pos))?.subjectColl;
        return board.Cushions.Take(PoolTableConfig.MAIN_TABLE_CUSHION).Any(rail => rail.Segment == contact);
    }
}
