using Zorvanta.Game.Match;
using Zorvanta.Physics;

namespace Zorvanta.Game.Billiards;

/// <summary>A second table, on which the carambole opponent tries its shots.</summary>
public sealed class CaramboleSimulation
{
    readonly PoolTable table = PoolTable.Carambole();
    readonly List<Collision> collisions = [];
    readonly PoolBoardManager boardManager;
    readonly TurnManager turnManager;
    readonly PhysicCaramboleReporter reporter;

    public CaramboleSimulation(PoolBoardManager boardManager, TurnManager turnManager, PhysicCaramboleReporter reporter)
    {
        this.boardManager = boardManager;
        this.turnManager = turnManager;
        this.reporter = reporter;
        table.Engine.dispatcher.AddListener(
            PhysicEvents.STEP_COLLISIONS, step => collisions.AddRange((List<Collision>)step!));
        table.Engine.dispatcher.AddListener(PhysicEvents.WORLD_SLEPT, _ => IsAtRest = true);
    }

    public bool IsAtRest { get; private set; }

    public TurnCaramboleReport Report => reporter.GetTurnReport(collisions, CueBall, table.Cushions);

    /// <summary>How often balls have touched in this shot.</summary>
    public int BallContacts => collisions.Count(collision => collision.isBallCollision());

    Ball CueBall => table.Balls[turnManager.GetTurnPlayerIndex()].Ball;

    /// <summary>Plays a shot from where the real balls lie.</summary>
    public void Start(ShotAction shot)
    {
        foreach (var (copy, real) in table.Balls.Zip(boardManager.Balls))
        {
            var ball = copy.Ball;
            ball.ResetDynamicValues();
            ball.spin.SetValues(0, 0);
            ball.spinRotation = ball.viewRotation = 0;
            real.Ball.pos.Clone(ball.pos);
        }
        boardManager.ApplyActionToBall(shot, CueBall);
        table.Engine.ResetCollisions();
        collisions.Clear();
        IsAtRest = false;
    }

    public void Step() => table.Engine.Update(PoolTable.STEP, enableCache: false);
}
