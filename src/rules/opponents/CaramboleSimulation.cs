using Zorvanta.Physics;

namespace Zorvanta.Rules;

/// <summary>A second table, on which the carambole opponent tries its shots.</summary>
public sealed class CaramboleSimulation(PoolBoard board)
{
    readonly PhysicCaramboleReporter reporter = new();
    readonly PoolTable table = PoolTable.Carambole();

    public TurnCaramboleReport Report => reporter.GetTurnReport(table.Engine.Collisions, CueBall, table.Cushions);

    /// <summary>How often balls have touched in this shot.</summary>
    public int BallContacts => table.Engine.Collisions.Count(collision => collision.isBallCollision());

    Ball CueBall => table.Balls[board.GetCueBall().number].Ball;

    /// <summary>Plays a shot from where the real balls lie until all are at rest.</summary>
    public void Play(ShotAction shot)
    {
        foreach (var (copy, real) in table.Balls.Zip(board.Balls))
        {
            var ball = copy.Ball;
            ball.ResetDynamicValues();
            ball.spin.SetValues(0, 0);
            ball.spinRotation = ball.viewRotation = 0;
            real.Ball.pos.Clone(ball.pos);
        }
        board.ApplyActionToBall(shot, CueBall);
        table.Engine.ResetCollisions();
        table.RunToRest();
    }
}
