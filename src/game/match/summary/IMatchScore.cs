using Zorvanta.Game.Players;

namespace Zorvanta.Game.Match;

/// <summary>Provides the players' scores. The game implements it.</summary>
public interface IMatchScore
{
    /// <summary>The player's score in the match; null in a game without points.</summary>
    int? ScoreOf(GamePlayer player);
}
