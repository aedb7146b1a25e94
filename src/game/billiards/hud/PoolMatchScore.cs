using Zorvanta.Game.Match;
using Zorvanta.Game.Players;
using Zorvanta.Physics;

namespace Zorvanta.Game.Billiards;

public sealed class PoolMatchScore(MatchManager matchManager, PoolBoardManager boardManager) : IMatchScore
{
    public int? ScoreOf(GamePlayer player)
    {
        if (player is not PoolPlayer seat) return null;
        if (boardManager.Identifier.IsCarambole)
        {
            return matchManager.Match?.GetTypeModeA<IPoolGameMode>()?.IsFrench == true
                ? seat.CarambolesPoints : seat.CarambolesCount;
        }
        // Without groups nobody counts.
        return seat.BallType == PoolBall.TYPE_NONE ? null
            : boardManager.Balls.Count(ball => ball.type == seat.BallType && ball.IsPocked());
    }
}
