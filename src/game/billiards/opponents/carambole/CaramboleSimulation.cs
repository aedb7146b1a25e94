using Zorvanta.Game.Match;
using Zorvanta.Physics;
using Zorvanta.Rules;

namespace Zorvanta.Game.Billiards;

/// <summary>A second table, on which the carambole opponent tries its shots.</summary>
public sealed class CaramboleSimulation(PoolBoardManager boardManager, TurnManager turnManager, PhysicCaramboleReporter reporter)
{
    readonly PoolTable table = PoolTable.Carambole();

    public TurnCaramboleReport Report => reporter.GetTurnReport(table.Engine.Collisions, CueBall, table.Cushions);

    /// <summary>How often balls have touched in this shot.</summary>
    public int BallContacts => table.Engine.Collisions.Count(collision => collision.isBallCollision());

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
    }

    /// <summary>Goes on with the shot; true when all balls are at rest.</summary>
    public bool Step() => table.Engine.Update(PoolTable.Step, enableCache: false);
}
