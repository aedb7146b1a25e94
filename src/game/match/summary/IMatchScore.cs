using Zorvanta.Game.Players;

namespace Zorvanta.Game.Match;

/// <summary>What the game counts for its players.</summary>
public interface IMatchScore
{
    /// <summary>The player's score in the match; none in a game without points.</summary>
    int? ScoreOf(GamePlayer player);
}
