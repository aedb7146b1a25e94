/*
 * Narrows the unpotted object balls to legal targets: outside 8-ball, only the first in board
 * order.
 */
using Zorvanta.Physics;

namespace Zorvanta.Rules;

/// <summary>Finds the balls that a player may aim at.</summary>
public sealed class PlayerBallSelector(PoolBoard board)
{
    public List<PoolBall> GetPlayerBalls(IPoolPlayer player)
    {
        var balls = board.Balls.Where(ball => !ball.IsCueBall() && !ball.IsPocked()).ToList();
        if (!board.Identifier.Is8Ball) return [.. balls.Take(1)];
        // Without a group, all but the black ball qualify; when none is left, the black does.
        var own = balls.FindAll(ball =>
            player.BallType != PoolBall.TYPE_NONE ? ball.type == player.BallType : !ball.IsBlackBall());
        return own.Count > 0 ? own : balls.FindAll(ball => ball.IsBlackBall());
    }
}
