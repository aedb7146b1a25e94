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

    /// <summary>The computer opponent for one turn. It draws its luck from the match: all machines find the same shot.</summary>
    /// <param name="venue">The dearer, the better it plays.</param>
    /// <param name="matchId">Empty for a match that no other machine knows.</param>
    /// <param name="number">The number that the shot will have.</param>
    public static IAi GetOpponent(PoolBoard board, ISeats seats, Venue? venue, string matchId, int number)
    {
        // The opening board is action 0.
        const int firstShot = 1, afterFirstBreak = 4;
        var random = matchId == "" ? new Random() : new Random(matchId.Aggregate(number, (seed, letter) => 31 * seed + letter));
        double error = venue?.Name switch
        {
            TuristVenue.NAME => 0.4,
            PriorityVenue.NAME or BusinessVenue.NAME or LuxuryVenue.NAME => 0.2,
            _ => 0.6,
        };
        return board.Identifier.IsCarambole
            ? new CaramboleAI(board, isOpening: number == firstShot, random)
            : new PocketPoolAi(board, seats, error, isRepeated: number >= afterFirstBreak, random);
    }

    /// <summary>A new rack, to begin a match with.</summary>
    /// <param name="startUsername">Who breaks.</param>
    public static StatusBoardAction Rack(string zone, string startUsername, Random random)
    {
        var board = new StatusBoardAction { startUsername = startUsername };
        board.SetBallsStatus(LayOutTable(zone, random).Balls);
        return board;
    }
}
