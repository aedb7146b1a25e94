using Zorvanta.Physics;

namespace Zorvanta.Rules;

/// <summary>Judges the finished shots of a match, and passes the turn on.</summary>
public sealed class Referee(ITurnAnalizer analizer, PoolBoard board, ISeats seats)
{
    /// <summary>
    /// Returns what a shot means for the match. The caller then has to call <see cref="PoolBoard.GiveBallInHand"/> after a fault,
    /// and <see cref="PoolBoard.StartAgain"/> after a restart.
    /// </summary>
    public ITurnRulesResult Judge(IReadOnlyList<Collision> collisions)
    {
        var result = analizer.AnalizeTurn(collisions);
        if (result is TurnChange or TurnRepeat) board.IsBreakShot = false;
        if (result is TurnChange or TurnRepeat or TurnFault or TurnRestart) board.IsFaultShot = result is TurnFault;
        if (result is TurnChange or TurnFault) seats.MoveToNextPlayer();
        return result;
    }
}
