using Zorvanta.Physics;

namespace Zorvanta.Rules;

/// <summary>
/// The rules of carambole. In the standard mode the first player with six scoring shots wins, but the second player gets a last
/// turn. In the French mode each player has ten turns, and the cushions of a shot decide its points.
/// </summary>
public sealed class TurnAnalizerCarambole(PoolBoard board, ISeats seats, bool isFrench) : ITurnAnalizer
{
    public const int CARAMBOLES_TO_WIN = 6;
    public const int TURNS_TO_FINISH_MATCH = 10;
    public const int POINTS_1_CUSHION = 3;
    public const int POINTS_2_CUSHION = 5;
    public const int POINTS_3_CUSHION_SHORT = 9;
    public const int POINTS_3_CUSHION_LONG = 11;
    public const int POINTS_4_CUSHION = 12;

    readonly PhysicCaramboleReporter reporter = new();

    public ITurnRulesResult AnalizeTurn(IReadOnlyList<Collision> collisions)
    {
        var report = reporter.GetTurnReport(collisions, board.GetCueBall().Ball, board.Cushions);
        var (player, opponent) = (seats.TurnPlayer, seats.Opponent);
        player.TurnCount++;
        if (report.CarambolesCount > 0) player.CarambolesCount++;
        if (isFrench)
        {
            player.CarambolesPoints += CalculatePoints(report);
            return ManageFrenchBilliardRules(player, opponent);
        }
        var result = ManageCaramboleRules(player, opponent, report.CarambolesCount > 0);
        // Only finished turns count, and this one continues.
        if (result is TurnRepeat) player.TurnCount--;
        return result;
    }

    public static int CalculatePoints(TurnCaramboleReport report) => report.CarambolesCount switch
    {
        1 => POINTS_1_CUSHION,
        2 => POINTS_2_CUSHION,
        3 => report.IsLongCarambole ? POINTS_3_CUSHION_LONG : POINTS_3_CUSHION_SHORT,
        4 => POINTS_4_CUSHION,
        _ => 0,
    };

    static ITurnRulesResult ManageCaramboleRules(IPoolPlayer player, IPoolPlayer opponent, bool hasScored)
    {
        bool playerIsThere = player.CarambolesCount == CARAMBOLES_TO_WIN;
        bool opponentIsThere = opponent.CarambolesCount == CARAMBOLES_TO_WIN;
        if (playerIsThere && opponentIsThere) return new TurnDraw();
        // Both players get the same number of turns.
        if (playerIsThere && opponent.TurnCount < player.TurnCount) return new TurnChange(isLastTurn: true);
        if (playerIsThere && opponent.TurnCount == player.TurnCount) return new TurnWin();
        if (opponentIsThere && !hasScored) return new TurnLose();
        return hasScored ? new TurnRepeat() : new TurnChange();
    }

    static ITurnRulesResult ManageFrenchBilliardRules(IPoolPlayer player, IPoolPlayer opponent)
    {
        int lead = player.CarambolesPoints - opponent.CarambolesPoints;
        bool isOver = player.TurnCount == TURNS_TO_FINISH_MATCH && opponent.TurnCount == TURNS_TO_FINISH_MATCH;
        if (!isOver && !IsOutOfReach(lead > 0 ? opponent : player, Math.Abs(lead))) return new TurnChange();
        return lead switch
        {
            > 0 => new TurnWin(isOutOfReach: !isOver),
            < 0 => new TurnLose(isOutOfReach: !isOver),
            _ => new TurnDraw(),
        };
    }

    static bool IsOutOfReach(IPoolPlayer trailing, int lead) =>
        lead > (TURNS_TO_FINISH_MATCH - trailing.TurnCount) * POINTS_4_CUSHION;
}
