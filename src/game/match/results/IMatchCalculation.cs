using Zorvanta.Game.Players;

namespace Zorvanta.Game.Match;

/// <summary>What each player earned; nothing for one who wasn't in the match.</summary>
public interface IMatchCalculation
{
    int GetScoreEarned(IPlayer player);

    int GetCoinsEarned(IPlayer player);
}
