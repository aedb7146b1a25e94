using Zorvanta.Contract;
using Zorvanta.Contract.Match;
using Zorvanta.Physics;

namespace Zorvanta.Rules;

/// <summary>What belongs to which kind of game: its table, its racks and its rules.</summary>
public static class PoolRules
{
    /// <summary>The names of the game modes, as matches are set up with them.</summary>
    public const string CaramboleMode = "carambole", FrenchMode = "frenchBilliard", StandardMode = "standardMode";

    /// <summary>The modes in which a kind of game is played.</summary>
    public static IReadOnlyList<string> GetModes(string zone) =>
        zone == GameZone.Carambole ? [FrenchMode, CaramboleMode] : [StandardMode];

    /// <param name="zone">One of <see cref="GameZone"/>.</param>
    /// <param name="random">Draws the rack.</param>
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
    /// How far a player is, as people say it: his points, his caroms, or the balls of his group that have fallen. None where
    /// nobody counts: in 9-ball, and before the groups are known.
    /// </summary>
    public static int? GetScore(PoolBoard board, string? mode, IPoolPlayer player)
    {
        if (board.Identifier.IsCarambole) return mode == FrenchMode ? player.CarambolesPoints : player.CarambolesCount;
        return player.BallType == PoolBall.TYPE_NONE ? null
            : board.Balls.Count(ball => ball.type == player.BallType && ball.IsPocked());
    }

    /// <summary>The computer opponent for one turn.</summary>
    /// <param name="venue">The dearer, the better it plays.</param>
    /// <param name="number">The number that the shot will have.</param>
    /// <param name="showsAim">Players see how it aims before it shoots.</param>
    /// <param name="random">Its luck; with the same, it finds the same shot on every machine.</param>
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

    /// <summary>The luck that a computer opponent has with a shot of an online match.</summary>
    public static Random GetLuck(string matchId, int number) =>
        new(matchId.Aggregate(number, (seed, letter) => 31 * seed + letter));

    /// <summary>A new rack, to begin a match with.</summary>
    /// <param name="startUsername">Who breaks.</param>
    public static StatusBoardAction Rack(string zone, string startUsername, Random random)
    {
        var board = new StatusBoardAction { startUsername = startUsername };
        board.SetBallsStatus(LayOutTable(zone, random).Balls);
        return board;
    }
}
