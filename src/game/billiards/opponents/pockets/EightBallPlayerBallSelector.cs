/*
 * Lists the balls of the player's group or, while no group is set, all but the black one.
 */
using Zorvanta.Physics;

namespace Zorvanta.Game.Billiards;

public sealed class EightBallPlayerBallSelector(PoolBoardManager boardManager) : PlayerBallSelector(boardManager)
{
    public override List<PoolBall> GetPlayerBalls(PoolPlayer player)
    {
        List<PoolBall> balls =
            [.. BallsOnTable.Where(ball => player.BallType != PoolBall.TYPE_NONE ? ball.type == player.BallType : !ball.IsBlackBall())];
        // Once those are gone only the black ball remains a target.
        return balls.Count > 0 ? balls : [.. BallsOnTable.Where(ball => ball.IsBlackBall())];
    }
}
