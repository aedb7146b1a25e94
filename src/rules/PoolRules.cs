using Zorvanta.Contract;
using Zorvanta.Contract.Match;
using Zorvanta.Physics;

namespace Zorvanta.Rules;

/// <summary>The table, the rack and the rules of each game kind.</summary>
public static class PoolRules
{
    /// <summary>The names of the game modes, as used in the configuration of a match.</summary>
    public const string CaramboleMode = "carambole", FrenchMode = "frenchBilliard", StandardMode = "standardMode";

    /// <summary>The modes in which a game kind is played.</summary>
    public static IReadOnlyList<string> GetModes(string zone) =>
        zone == GameZone.Carambole ? [FrenchMode, CaramboleMode] : [StandardMode];

    /// <param name="zone">One of <see cref="GameZone"/>.</param>
    /// <param name="random">Shuffles the rack.</param>
    public static PoolTable LayOutTable(string zone, Random random) => zone switch
    {
        GameZone.EightBall => PoolTable.EightBall(random),
        GameZone.NineBall => PoolTable.NineBall(random),
        GameZone.Carambole => PoolTable.Carambole(),
        _ => throw new ArgumentException($"There is no kind of game \"{zone}\"."),
    };

    public static ITurnAnalizer GetAnalizer(string zone, string? mode, PoolBoard board, ISeats seats) => zone switch
    {
        GameZone.EightBall => new TurnAnalizer8Ball(board, seats),
        GameZone.NineBall => new TurnAnalizer9Ball(board),
        GameZone.Carambole => new TurnAnalizerCarambole(board, seats, isFrench: mode == FrenchMode),
        _ => throw new ArgumentException($"There is no kind of game \"{zone}\"."),
    };

    /// <summary>
    /// Returns a player's score: their points in the French mode, their caroms in carambole, or the potted balls of their group
    /// in 8-ball. Null in 9-ball, which has no score, and in 8-ball until the groups are decided.
    /// </summary>
    public static int? GetScore(PoolBoard board, string? mode, IPoolPlayer player)
    {
        if (board.Identifier.IsCarambole) return mode == FrenchMode ? player.CarambolesPoints : player.CarambolesCount;
        return player.BallType == PoolBall.TYPE_NONE ? null
            : board.Balls.Count(ball => ball.type == player.BallType && ball.IsPocked());
    }

    /// <summary>Creates the computer opponent for one turn.</summary>
    /// <param name="venue">The more expensive the venue, the better the opponent plays.</param>
    /// <param name="number">The number that the shot will have among the match's actions.</param>
    /// <param name="showsAim">Whether players see how it aims before it shoots.</param>
    /// <param name="random">The source of its random choices. With the same seed it finds the same shot on every machine.</param>
    public static IAi GetOpponent(PoolBoard board, ISeats seats, Venue? venue, int number, bool showsAim, Random random)
    {
        // The opening board is action 0.
        const int firstShot = 1, afterFirstBreak = 4;
        double error = venue?.Name switch
        {
            TuristVenue.NAME => 0.4,
            PriorityVenue.NAME or BusinessVenue.NAME or LuxuryVenue.NAME => 0.2,
            _ => 0.6,
        };
        bool isOpening = number == firstShot;
        return !board.Identifier.IsCarambole
            ? new PocketPoolAi(board, seats, error, isRepeated: number >= afterFirstBreak, random)
            : showsAim ? new AsyncCaramboleAi(board, isOpening, random) : new CaramboleAI(board, isOpening, random);
    }

    /// <summary>The random numbers for a computer player's shot in an online match. They are the same on every machine.</summary>
    public static Random GetLuck(string matchId, int number) =>
        new(matchId.Aggregate(number, (seed, letter) => 31 * seed + letter));

    /// <summary>Creates the opening board of a match, with a new rack.</summary>
    /// <param name="startUsername">The player who breaks.</param>
    public static StatusBoardAction Rack(string zone, string startUsername, Random random)
    {
        var board = new StatusBoardAction { startUsername = startUsername };
        board.SetBallsStatus(LayOutTable(zone, random).Balls);
        return board;
    }
}
