/*
 * Takes a player's score from the pool rules, using the board and the name of the match's mode; a
 * player who isn't a PoolPlayer gets null.
 */
using Zorvanta.Game.Match;
using Zorvanta.Game.Players;
using Zorvanta.Rules;

namespace Zorvanta.Game.Billiards;

public sealed class PoolMatchScore(MatchManager matchManager, PoolBoardManager board) : IMatchScore
{
    public int? ScoreOf(GamePlayer player) => player is PoolPlayer seat
        ? PoolRules.GetScore(board, matchManager.Match?.TypeModeA?.Name, seat) : null;
}
