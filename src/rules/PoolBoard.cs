using Zorvanta.Physics;
using Zorvanta.Protocol;

namespace Zorvanta.Rules;

/// <summary>The table during a match: its balls and cushions, and what kind of shot comes next.</summary>
public class PoolBoard(PoolTable table, ISeats seats)
{
    /// <summary>The step by which the cue ball is moved along the y axis while its spot is occupied, in centimetres.</summary>
    const double FreeSpotStep = 2;

    /// <summary>The share of the table's width from which the break is played.</summary>
    const double BreakPart = 0.25;

    /// <summary>How far beyond the cloth a ball in a pocket may lie, in centimetres.</summary>
    const double PocketDepth = 20;

    static readonly ISfsSerializer Serializer = new SfsSerializer();

    StatusBoardAction? openingBoard;

    /// <summary>Whether the next shot is the opening break. Carambole has none.</summary>
    public bool IsBreakShot { get; set; } = table.HasPockets;

    /// <summary>Whether the next shot follows a fault, so that the cue ball is in hand.</summary>
    public bool IsFaultShot { get; set; }

    /// <summary>In the order of their numbers.</summary>
    public IReadOnlyList<PoolBall> Balls => table.Balls;

    public IReadOnlyList<Cushion> Cushions => table.Cushions;

    public IReadOnlyList<Pocket> Pockets => table.Pockets;

    public PoolTableConfig Dimensions => table.Dimensions;

    /// <summary>The game kind of this table.</summary>
    public IPoolIdentifier Identifier => table.Identifier;

    public void SetBoardStatus(StatusBoardAction action)
    {
        openingBoard = action;
        for (int i = 0; i < action.ballsPosition.Count / 2; i++)
        {
            var ball = Balls[i].Ball;
            ball.SetLayer(1);
            ball.pos.SetValues(action.ballsPosition[2 * i], action.ballsPosition[2 * i + 1]);
        }
    }

    /// <summary>Puts the balls back where they lay at the start of the match.</summary>
    public void RestartBoardStatus() => SetBoardStatus(openingBoard!);

    /// <summary>Racks the balls again for another break.</summary>
    public void StartAgain()
    {
        IsBreakShot = true;
        RestartBoardStatus();
    }

    /// <summary>Gives the next player the cue ball in hand. After a foul break the balls are racked again first.</summary>
    public void GiveBallInHand()
    {
        if (IsBreakShot) RestartBoardStatus();
        RestoreCueBall();
    }

    /// <summary>The ball that the turn player strikes. In carambole each player has their own.</summary>
    public PoolBall GetCueBall() => Balls[table.HasPockets || seats.IsFirstPlayersTurn ? 0 : 1];

    /// <summary>Returns what a ball would hit first in this direction. Sets the length of <paramref name="aim"/> to 1.</summary>
    public Collision? GetFirstCollision(PoolBall ball, Vec2 aim, Vec2? from = null) =>
        table.Engine.SimulateFirstBallCollision(aim, ball.number, from);

    public PoolBall FindPoolBallByBall(Ball ball) => Balls.First(poolBall => poolBall.Ball == ball);

    /// <summary>Whether a group has no ball left on the table.</summary>
    public bool AreAllPocked(string ballType) =>
        ballType is PoolBall.TYPE_SOLID or PoolBall.TYPE_STRIPED && Balls.All(ball => ball.type != ballType || ball.IsPocked());

    /// <summary>
    /// Sets the cue ball in motion. Throws for a shot that the rules don't allow, because it would ruin the state of the table.
    /// </summary>
    public void HandleShotAction(ShotAction action)
    {
        if (!IsAllowed(action)) throw new InvalidDataException($"This shot can't be played: {action}");
        ApplyActionToBall(action, GetCueBall().Ball);
    }

    public void ApplyActionToBall(ShotAction action, Ball ball)
    {
        Stroke.Apply(ball, table.Config, action.x, action.y, action.force, action.spinX, action.spinY);
        ball.pos.SetValues(action.cueBallX, action.cueBallY);
    }

    /// <summary>
    /// Rounds the positions to the precision with which they are sent. This happens before every shot, because a client that
    /// reconnected has only the rounded positions, and has to compute the same shot.
    /// </summary>
    public void NormalizeBallPositions()
    {
        var board = new StatusBoardAction();
        board.SetBallsStatus(Balls);
        var positions = Serializer.Normalize(board).ballsPosition;
        foreach (var (i, ball) in Balls.Index()) ball.Ball.pos.SetValues(positions[2 * i], positions[2 * i + 1]);
    }

    /// <summary>Where the cue ball lies for the break.</summary>
    public Vec2 GetHeadSpot() => table.GetHeadSpot();

    /// <summary>Puts the cue ball on the head spot, or on the next free place above it.</summary>
    public void RestoreCueBall()
    {
        var cueBall = GetCueBall().Ball;
        var spot = GetHeadSpot();
        while (!IsPositionAvailable(spot)) spot.y += FreeSpotStep;
        spot.Clone(cueBall.pos);
        cueBall.SetLayer(1);
    }

    /// <summary>Whether the cue ball can lie there without touching another.</summary>
    public bool IsPositionAvailable(Vec2 point) => IsFree(point, overlap: 0);

    /// <summary>
    /// Returns the nearest place where the cue ball in hand may lie, not counting other balls. For a break that is the head of
    /// the table.
    /// </summary>
    public Vec2 KeepInBounds(Vec2 place)
    {
        double radius = table.Dimensions.ballRadius;
        double right = IsBreakShot ? table.Dimensions.tableWidth * BreakPart : table.Dimensions.tableWidth - radius;
        return new Vec2(Math.Clamp(place.x, radius, right), Math.Clamp(place.y, radius, table.Dimensions.tableHeight - radius));
    }

    /// <summary>
    /// Whether a shot may be played: its values are valid and the cue ball lies where it may. What it hits is judged afterwards.
    /// </summary>
    public bool IsAllowed(ShotAction action) => IsPlayable(action) && MayPlayFrom(new(action.cueBallX, action.cueBallY));

    /// <summary>Whether the next shot may be played from this place. Only a cue ball in hand may be moved.</summary>
    public bool MayPlayFrom(Vec2 place)
    {
        // Positions are rounded when they are sent.
        const double rounding = 1e-6;
        if (!IsBreakShot && !IsFaultShot) return place.Distance(GetCueBall().Ball.pos).Module() < rounding;
        return place.Distance(KeepInBounds(place)).Module() < rounding && IsFree(place, rounding);
    }

    /// <summary>Whether a state received from another machine is possible on this table.</summary>
    public bool IsPossible(MatchStatus status)
    {
        int[] counts = [status.ballPositionsX.Count, status.ballPositionsY.Count, status.ballLayer.Count];
        return counts.All(count => count == Balls.Count)
            && status.ballLayer.All(layer => layer is 0 or Body.DEFAULT_LAYER)
            // Potted balls lie in the pockets, a little beyond the cloth.
            && status.ballPositionsX.All(x => x >= -PocketDepth && x <= table.Dimensions.tableWidth + PocketDepth)
            && status.ballPositionsY.All(y => y >= -PocketDepth && y <= table.Dimensions.tableHeight + PocketDepth);
    }

    bool IsFree(Vec2 point, double overlap)
    {
        var cueBall = GetCueBall();
        return Balls.All(ball => ball == cueBall || !ball.Ball.HasLayer(1)
            || ball.Ball.pos.Distance(point).Module() >= 2 * ball.Ball.radius - overlap);
    }

    bool IsPlayable(ShotAction action)
    {
        // A full spin may come out a little longer than 1 when its components are rounded.
        const double fullSpin = 1 + 1e-6;
        double[] values = [action.x, action.y, action.force, action.spinX, action.spinY, action.cueBallX, action.cueBallY];
        return values.All(double.IsFinite)
            && new Vec2(action.x, action.y).Module() > 0
            && action.force is >= 0 and <= 1
            && new Vec2(action.spinX, action.spinY).Module() <= fullSpin
            && action.cueBallX >= 0 && action.cueBallX <= table.Dimensions.tableWidth
            && action.cueBallY >= 0 && action.cueBallY <= table.Dimensions.tableHeight;
    }
}
