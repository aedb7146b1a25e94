/*
 * Offers just the first ball still on the table, in the board's order.
 */
using Zorvanta.Physics;

namespace Zorvanta.Game.Billiards;

public sealed class NineBallPlayerBallSelector(PoolBoardManager boardManager) : PlayerBallSelector(boardManager)
{
    /// <summary>
    /// Empty when none is left.
    /// </summary>
    public override List<PoolBall> GetPlayerBalls(PoolPlayer player) => [.. BallsOnTable.Take(1)];
}
