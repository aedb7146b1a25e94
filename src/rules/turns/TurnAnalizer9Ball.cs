using Zorvanta.Physics;

namespace Zorvanta.Rules;

/// <summary>The rules of 9-ball: the cue ball must strike the lowest ball first, and the player who pots the nine wins.</summary>
public sealed class TurnAnalizer9Ball(PoolBoard board) : ITurnAnalizer
{
    readonly PhysicReporter reporter = new(board);

    public ITurnRulesResult AnalizeTurn(IReadOnlyList<Collision> collisions)
    {
        var report = reporter.GetTurnReport(collisions);
        bool isNineBallPocked = report.PockedBalls.Any(ball => NumberOf(ball) == PoolBall.NINE_NUMBER);
        bool isBreak = board.IsBreakShot;
        if (isBreak && isNineBallPocked) return new TurnRestart();

        string? fault = FindFault(report, isBreak);
        if (isNineBallPocked) return fault == null ? new TurnWin() : new TurnLose(fault);
        if (fault != null) return new TurnFault(fault);
        return report.PockedBalls.Count > 0 ? new TurnRepeat() : new TurnChange();
    }

    string? FindFault(TurnReport report, bool isBreak)
    {
        if (report.IsCueBallPocketed) return TurnFault.CUE_BALL_POCKETED;
        if (!IsLowerBallOnBoard(report)) return TurnFault.INVALID_LOWER_BALL_SHOT;
        if (!isBreak && report.PockedBalls.Count == 0 && !report.IsRailCollisionAftertBallCollision)
            return TurnFault.INVALID_REGULAR_SHOT;
        return null;
    }

    /// <summary>Whether the cue ball struck the lowest ball first, of those that lay on the table when the shot began.</summary>
    bool IsLowerBallOnBoard(TurnReport report)
    {
        if (report.FirstBall == null) return false;
        var lowest = board.Balls.First(ball =>
            !ball.IsCueBall() && (!ball.IsPocked() || report.PockedBalls.Contains(ball.Ball)));
        return lowest.number == NumberOf(report.FirstBall);
    }

    int NumberOf(Ball ball) => board.FindPoolBallByBall(ball).number;
}
