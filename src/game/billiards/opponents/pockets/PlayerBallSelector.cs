using Zorvanta.Physics;

namespace Zorvanta.Game.Billiards;

/// <summary>The balls that a player may aim at.</summary>
public abstract class PlayerBallSelector(PoolBoardManager boardManager)
{
    protected IEnumerable<PoolBall> BallsOnTable => boardManager.Balls.Where(ball => !ball.IsCueBall() && !ball.IsPocked());

    public abstract List<PoolBall> GetPlayerBalls(PoolPlayer player);
}
