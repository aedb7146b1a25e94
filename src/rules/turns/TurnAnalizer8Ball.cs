/*
 * Turns the collisions of a finished shot into one verdict: the reporter condenses them, the break
 * flag picks the rule set, and the first rule that matches returns. The board is read as the shot
 * left it, so what the player had before is worked out from the balls just potted. A verdict can
 * also change the seats, because the first legal pot after the break deals the groups.
 */
using Zorvanta.Physics;

namespace Zorvanta.Rules;

/// <summary>The rules of 8-ball: each player pots one group, and then the black ball.</summary>
public sealed class TurnAnalizer8Ball(PoolBoard board, ISeats seats) : ITurnAnalizer
{
    public const int MINIMUM_SEGMENT_COLLISIONS_ON_BREAK = 4;

    readonly PhysicReporter reporter = new(board);

    public ITurnRulesResult AnalizeTurn(IReadOnlyList<Collision> collisions)
    {
        var report = reporter.GetTurnReport(collisions);
        return board.IsBreakShot ? AnalizeBeforeBreakShot(report) : AnalizeAfterBreakShot(report);
    }

    ITurnRulesResult AnalizeBeforeBreakShot(TurnReport report)
    {
        // Comes before the cue ball check, so a black ball potted on the break restarts the match
        // even if the cue ball fell too.
        if (report.PockedBalls.Any(IsBlackBall)) return new TurnRestart();
        if (report.IsCueBallPocketed) return new TurnFault(TurnFault.CUE_BALL_POCKETED);
        // The cue ball is ruled out by now, so any entry is an object ball.
        if (report.PockedBalls.Count > 0) return new TurnRepeat();
        if (report.SegmentObjectCollCount < MINIMUM_SEGMENT_COLLISIONS_ON_BREAK)
            return new TurnFault(TurnFault.INVALID_BREAK_SHOT);
        return new TurnChange();
    }

    ITurnRulesResult AnalizeAfterBreakShot(TurnReport report)
    {
        var player = seats.TurnPlayer;
        bool hasPockedOwn = report.PockedBalls.Any(ball => TypeOf(ball) == player.BallType);
        bool isGroupCleared = board.AreAllPocked(player.BallType);
        // Potting the last own ball clears the group within this shot, yet the player still had it
        // to play when striking: cleared and potted own gives true, so hitting the black first
        // remains a fault.
        bool hadGroupLeft = !isGroupCleared || hasPockedOwn;
        bool hasPockedBlack = report.PockedBalls.Any(IsBlackBall);
        string? fault = FindFault(report, player, hadGroupLeft);

        if (hasPockedBlack)
        {
            // A potted black ball ends the match, whatever else was wrong with the shot.
            if (!isGroupCleared) return new TurnLose(TurnLose.BLACK_BALL_TOO_EARLY);
            return fault == null && !report.IsCueBallPocketed
                ? new TurnWin() : new TurnLose(fault ?? TurnFault.CUE_BALL_POCKETED);
        }
        if (fault != null) return new TurnFault(fault);
        if (player.BallType != PoolBall.TYPE_NONE) return hasPockedOwn ? new TurnRepeat() : new TurnChange();
        if (report.PockedBalls.Count == 0) return new TurnChange();

        // A potted black or cue ball has returned above, so the first entry is a ball of one of
        // the groups.
        DealGroups(TypeOf(report.PockedBalls[0]));
        return new TurnRepeat();
    }

    /// <summary>Assigns the groups. The first ball potted after the break decides.</summary>
    void DealGroups(string ballType)
    {
        seats.TurnPlayer.BallType = ballType;
        seats.Opponent.BallType = ballType == PoolBall.TYPE_SOLID ? PoolBall.TYPE_STRIPED : PoolBall.TYPE_SOLID;
    }

    string? FindFault(TurnReport report, IPoolPlayer player, bool hadGroupLeft)
    {
        if (report.FirstBall == null) return TurnFault.DONT_TOUCH_ANY_BALL;
        string firstType = TypeOf(report.FirstBall);
        // The black ball passes here because whether it may be struck depends on the group being
        // cleared, which is checked below.
        if (player.BallType != PoolBall.TYPE_NONE && firstType != player.BallType && firstType != PoolBall.TYPE_BLACK)
            return TurnFault.HIT_INVALID_BALL;
        // The order decides which reason is reported: if the black is struck too early and the cue
        // ball falls, the reason is the potted cue ball.
        if (report.IsCueBallPocketed) return TurnFault.CUE_BALL_POCKETED;
        if (hadGroupLeft && firstType == PoolBall.TYPE_BLACK) return TurnFault.HIT_INVALID_BALL;
        if (report.PockedBalls.Count == 0 && !report.IsRailCollisionAftertBallCollision) return TurnFault.INVALID_REGULAR_SHOT;
        return null;
    }

    bool IsBlackBall(Ball ball) => TypeOf(ball) == PoolBall.TYPE_BLACK;

    string TypeOf(Ball ball) => board.FindPoolBallByBall(ball).type;
}
