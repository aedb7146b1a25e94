using Zorvanta.Physics;

namespace Zorvanta.Rules;

/// <summary>
/// The computer opponent of 8-ball and 9-ball. It considers straight paths only: it tries to pot a ball, else to hit one, else to
/// hit one off a rail. Its aim has a random error, smaller in expensive venues.
/// </summary>
/// <param name="error">The largest aiming error along each axis, in centimetres.</param>
/// <param name="isRepeated">Whether the match has had a break before.</param>
public sealed class PocketPoolAi(PoolBoard board, ISeats seats, double error, bool isRepeated, Random random) : IAi
{
    const double BallToBallScore = 1000;
    const double BallToBoundBallScore = 1;
    const double RegularForce = 0.5;
    const float RepeatedBreakForce = 0.8f;
    const float RepeatedBreakSlant = 0.001f;

    /// <summary>How many places are tried before any free one is accepted.</summary>
    const int MaxTries = 100;

    readonly PoolTableConfig table = board.Dimensions;
    readonly TablePath path = new(board);
    readonly PocketShots pocketShots = new(board, error, random);
    readonly PlayerBallSelector playerBallSelector = new(board);
    readonly List<ActionScore> actions = [];

    public IReadOnlyList<ActionScore> GetAllActionScores() => actions;

    public IEnumerable<ShotAction?> GetAction() => [board.IsFaultShot ? ChooseHandBallShot() : ChooseShot(null)];

    ShotAction ChooseShot(PoolBall? forcedBall)
    {
        actions.Clear();
        var playerBalls = playerBallSelector.GetPlayerBalls(seats.TurnPlayer);
        var targets = forcedBall == null ? playerBalls : [forcedBall];
        return ChoosePocketShot(targets) ?? ChooseBallShot(targets) ?? ChooseBankShot(playerBalls)
            ?? CreateAction(new Vec2(1, 0));
    }

    ShotAction? ChoosePocketShot(List<PoolBall> targets)
    {
        ActionScore? best = null;
        foreach (var ball in targets)
        {
            foreach (var pocket in board.Pockets)
            {
                if (pocketShots.Find(ball, pocket) is not { } shot) continue;
                if (shot.Score > 0 && shot.Score <= best?.Score) continue;
                var scored = Record(shot.Point, shot.Score, ShotType.Pocket);
                if (shot.Score > 0) best = scored;
            }
        }
        return best?.Action;
    }

    ShotAction? ChooseBallShot(List<PoolBall> targets)
    {
        var cueBall = board.GetCueBall();
        var hits =
            from ball in targets
            let way = ball.Ball.pos.Distance(cueBall.Ball.pos)
            let point = PocketShots.GetContactPoint(ball, way)
            where path.IsClear(cueBall, cueBall.Ball.pos, point, ball)
            select Record(point, BallToBallScore / way.Module(), ShotType.Ball);
        return Best(hits);
    }

    ShotAction? ChooseBankShot(List<PoolBall> targets)
    {
        var cueBall = board.GetCueBall();
        var start = cueBall.Ball.pos;
        var rails = board.Cushions.Take(PoolTableConfig.MAIN_TABLE_CUSHION)
            .Select(cushion => new BankShot(cushion.Segment, table)).ToArray();
        var banks =
            from ball in targets
            from rail in rails
            let point = rail.GetBoundPoint(start, ball.Ball.pos)
            where point != null && path.IsClear(cueBall, start, point, ball)
                && path.IsClear(cueBall, point, ball.Ball.pos, ball)
            let way = start.Distance(point).Module() + ball.Ball.pos.Distance(point).Module()
            select Record(point, BallToBoundBallScore / way, ShotType.Bounce);
        return Best(banks);
    }

    /// <summary>Puts the cue ball behind a ball that can go straight into a pocket, and shoots from there.</summary>
    ShotAction ChooseHandBallShot()
    {
        var position = board.GetCueBall().Ball.pos;
        var before = position.Clone();
        var (ball, place) = board.IsBreakShot ? (null, board.GetHeadSpot()) : ChoosePlace();
        // The search reads the cue ball's position from the real table, so the ball is moved there meanwhile. Playing the shot
        // moves it for good.
        place.Clone(position);
        try
        {
            return ChooseShot(ball);
        }
        finally
        {
            before.Clone(position);
        }
    }

    (PoolBall? Ball, Vec2 Place) ChoosePlace()
    {
        var balls = playerBallSelector.GetPlayerBalls(seats.TurnPlayer);
        var places =
            from ball in balls
            from pocket in board.Pockets
            let mouth = pocketShots.GetReferencePoint(pocket)
            where path.IsClear(ball, ball.Ball.pos, mouth, ball)
            let place = pocketShots.GetPlaceBehind(ball, mouth)
            where board.MayPlayFrom(place) && CanReach(place, ball)
            orderby ball.Ball.pos.Distance(mouth).Module()
            select (ball, place);
        return places.FirstOrDefault() is { place: not null } best ? best : (null, DrawFreePlace(balls));
    }

    /// <summary>
    /// Returns a random free place from which one of the balls can be hit, or any free place after <see cref="MaxTries"/>
    /// attempts.
    /// </summary>
    Vec2 DrawFreePlace(List<PoolBall> balls)
    {
        for (int tries = 0; ; tries++)
        {
            var place = new Vec2(Draw(table.tableWidth), Draw(table.tableHeight));
            if (board.MayPlayFrom(place) && (tries >= MaxTries || balls.Exists(ball => CanReach(place, ball)))) return place;
        }

        // Four radii from every edge, so that the cue has room.
        double Draw(double size) => (size - 8 * table.ballRadius) * random.NextDouble() + 4 * table.ballRadius;
    }

    bool CanReach(Vec2 place, PoolBall ball) => path.IsClear(board.GetCueBall(), place, ball.Ball.pos, ball);

    ActionScore Record(Vec2 point, double score, ShotType type)
    {
        var aim = score > 0 ? board.GetCueBall().Ball.pos.Distance(point).Unit() : new Vec2(1, 0);
        var scored = new ActionScore(CreateAction(aim), score, type);
        actions.Add(scored);
        return scored;
    }

    static ShotAction? Best(IEnumerable<ActionScore> scores) => scores.ToList().MaxBy(score => score.Score)?.Action;

    ShotAction CreateAction(Vec2 aim)
    {
        var position = board.GetCueBall().Ball.pos;
        var shot = new ShotAction { x = aim.x, y = aim.y, force = RegularForce, cueBallX = position.x, cueBallY = position.y };
        if (!board.IsBreakShot) return shot;
        // Straight at the rack. A repeated break is played slightly differently.
        shot.force = isRepeated ? RepeatedBreakForce : 1;
        (shot.x, shot.y) = (1, isRepeated ? RepeatedBreakSlant : 0);
        return shot;
    }
}
