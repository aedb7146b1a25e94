using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Match;
using Zorvanta.Physics;

namespace Zorvanta.Game.Billiards;

/// <summary>The table during a match: its balls and cushions, and the shot that is being prepared.</summary>
public sealed class PoolBoardManager(
    PoolInitializer initializer,
    ActionProvider actionProvider,
    IPoolIdentifier poolIdentifier,
    TurnManager turnManager,
    PlayerManager playerManager,
    PhysicConfig config,
    PoolTableConfig table,
    Dispatcher dispatcher)
{
    /// <summary>How far the cue ball moves up when its spot is taken, in centimetres.</summary>
    const double FreeSpotStep = 2;

    readonly List<PoolBall> balls = [];
    readonly List<Cushion> cushions = [];
    readonly List<Pocket> pockets = [];
    readonly List<PoolSurface> surfaces = [];
    StatusBoardAction? openingBoard;

    /// <summary>The direction of the next shot.</summary>
    public Vec2 NextAim { get; set; } = new(1, 0);

    /// <summary>Where the cue strikes the ball, on the unit disc: x is side spin, y is top spin.</summary>
    public Vec2 NextSpin { get; } = new();

    /// <summary>The force of the next shot, 0 to 1.</summary>
    public double NextPower { get; set; }

    /// <summary>The coming shot is the opening break; carambole has none.</summary>
    public bool IsBreakShot { get; set; } = true;

    /// <summary>The coming shot follows a fault: the cue ball is in hand.</summary>
    public bool IsFaultShot { get; set; }

    /// <summary>In the order of their numbers.</summary>
    public IReadOnlyList<PoolBall> Balls => balls;
    public IReadOnlyList<Cushion> Cushions => cushions;
    public IReadOnlyList<Pocket> Pockets => pockets;
    public IReadOnlyList<PoolSurface> Surfaces => surfaces;

    public void InitializeBoard()
    {
        initializer.InitializeTable(balls, cushions, pockets, surfaces);
        if (poolIdentifier.IsCarambole) IsBreakShot = false;
    }

    public void SetBoardStatus(StatusBoardAction action)
    {
        openingBoard = action;
        for (int i = 0; i < action.ballsPosition.Count / 2; i++)
        {
            var ball = balls[i].Ball;
            ball.SetLayer(1);
            ball.pos.SetValues(action.ballsPosition[2 * i], action.ballsPosition[2 * i + 1]);
        }
    }

    /// <summary>Puts the balls back where the match began.</summary>
    public void RestartBoardStatus() => SetBoardStatus(openingBoard!);

    /// <summary>The ball that the turn player strikes. In carambole each player has one.</summary>
    public PoolBall GetCueBall() =>
        poolIdentifier.IsCarambole && turnManager.GetTurnPlayer() != playerManager.Players[0] ? balls[1] : balls[0];

    public PoolBall FindPoolBallByBall(Ball ball) => balls.First(poolBall => poolBall.Ball == ball);

    /// <summary>Whether a group has no ball left on the table.</summary>
    public bool AreAllPocked(string ballType) =>
        ballType is PoolBall.TYPE_SOLID or PoolBall.TYPE_STRIPED && balls.All(ball => ball.type != ballType || ball.IsPocked());

    /// <summary>Lets the cue ball go. A shot that can't be played throws: it would ruin the table.</summary>
    public void HandleShotAction(ShotAction action)
    {
        if (!IsPlayable(action)) throw new InvalidDataException($"[PoolBoardManager] This shot can't be played: {action}");
        ApplyActionToBall(action, GetCueBall().Ball);
    }

    public void ApplyActionToBall(ShotAction action, Ball ball)
    {
        Stroke.Apply(ball, config, action.x, action.y, action.force, action.spinX, action.spinY);
        ball.pos.SetValues(action.cueBallX, action.cueBallY);
    }

    /// <summary>Plays the prepared shot.</summary>
    public void ComunicateShot()
    {
        var cueBall = GetCueBall().Ball;
        actionProvider.AddAction(new ShotAction
        {
            x = NextAim.x,
            y = NextAim.y,
            force = NextPower,
            spinX = NextSpin.x,
            spinY = NextSpin.y,
            cueBallX = cueBall.pos.x,
            cueBallY = cueBall.pos.y,
        });
    }

    public void ResetNextShotValues()
    {
        NextAim = new Vec2(1, 0);
        SetNextSpin(new Vec2());
        NextPower = 0;
    }

    public void SetNextSpin(Vec2 spin)
    {
        spin.Clone(NextSpin);
        dispatcher.Dispatch(GameEvents.ON_SPIN_CHANGE, NextSpin);
    }

    /// <summary>Puts the cue ball on the head spot, or on the next free place above it.</summary>
    public void RestoreCueBall()
    {
        var cueBall = GetCueBall().Ball;
        var spot = initializer.GetHeadSpot();
        while (!IsPositionAvailable(spot)) spot.y += FreeSpotStep;
        spot.Clone(cueBall.pos);
        cueBall.SetLayer(1);
    }

    /// <summary>Whether the cue ball can lie there without touching another.</summary>
    public bool IsPositionAvailable(Vec2 point)
    {
        var cueBall = GetCueBall();
        return balls.All(ball => ball == cueBall || !ball.Ball.HasLayer(1)
            || ball.Ball.pos.Distance(point).Module() >= 2 * ball.Ball.radius);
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
            && action.cueBallX >= 0 && action.cueBallX <= table.tableWidth
            && action.cueBallY >= 0 && action.cueBallY <= table.tableHeight;
    }
}
