using Zorvanta.Game.Match;
using Zorvanta.Game.Players;
using Zorvanta.Physics;

namespace Zorvanta.Game.Billiards;

public sealed class PoolMatchScore(MatchManager matchManager, IPoolIdentifier poolIdentifier) : IMatchScore
{
    public int? ScoreOf(GamePlayer player)
    {
        if (!poolIdentifier.IsCarambole || player is not PoolPlayer seat) return null;
        return matchManager.Match?.GetTypeModeA<IPoolGameMode>()?.IsFrench == true ? seat.CarambolesPoints : seat.CarambolesCount;
    }
}
