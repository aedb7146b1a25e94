/*
 * Copies the table and both players' tallies into flat values that clients send. The balls become
 * three parallel lists in the order of PoolBoard.Balls, so an index means the same ball in each.
 * PoolBoard.IsPossible compares the lists of a received state with the table.
 */
using Zorvanta.Contract.Match;
using Zorvanta.Protocol;

namespace Zorvanta.Rules;

/// <summary>The state of a billiards match, complete enough for a client to continue from it.</summary>
public sealed class MatchStatus : MatchStatusBase
{
    public MatchStatus() { }

    /// <summary>
    /// Leaves turnPlayerName to the caller; PoolMatch.SnapStatus sets it and passes the first seat
    /// as playerA.
    /// </summary>
    public MatchStatus(PoolBoard board, IPoolPlayer playerA, IPoolPlayer playerB)
    {
        (playerAName, playerBName) = (playerA.Username, playerB.Username);
        (playerABallType, playerBBallType) = (playerA.BallType, playerB.BallType);
        (playerATurns, playerBTurns) = (playerA.TurnCount, playerB.TurnCount);
        (playerACaramboles, playerBCaramboles) = (playerA.CarambolesCount, playerB.CarambolesCount);
        (playerAPoints, playerBPoints) = (playerA.CarambolesPoints, playerB.CarambolesPoints);
        (isBreakShot, isFaultShot) = (board.IsBreakShot, board.IsFaultShot);
        ballPositionsX = [.. board.Balls.Select(ball => ball.Ball.pos.x)];
        ballPositionsY = [.. board.Balls.Select(ball => ball.Ball.pos.y)];
        // Takes only the first layer entry, so an empty layerList would throw here.
        ballLayer = [.. board.Balls.Select(ball => ball.Ball.layerList[0])];
    }

    [SfsConvert("b")] public string playerAName { get; set; } = "";
    [SfsConvert("c")] public string playerBName { get; set; } = "";
    [SfsConvert("d")] public string playerABallType { get; set; } = "";
    [SfsConvert("e")] public string playerBBallType { get; set; } = "";
    /// <summary>
    /// The x of the ball at index 3 is entry 3 here, but entry 6 in
    /// StatusBoardAction.ballsPosition, which interleaves x and y.
    /// </summary>
    [SfsConvert("f")] public List<double> ballPositionsX { get; set; } = [];
    [SfsConvert("g")] public List<double> ballPositionsY { get; set; } = [];
    [SfsConvert("h")] public List<int> ballLayer { get; set; } = [];
    /// <summary>
    /// A snapshot overwrites this default: a new carambole board gives false.
    /// </summary>
    [SfsConvert("i")] public bool isBreakShot { get; set; } = true;
    [SfsConvert("j")] public bool isFaultShot { get; set; }
    [SfsConvert("k")] public int playerATurns { get; set; }
    [SfsConvert("l")] public int playerBTurns { get; set; }
    [SfsConvert("m")] public int playerACaramboles { get; set; }
    [SfsConvert("n")] public int playerBCaramboles { get; set; }
    [SfsConvert("o")] public int playerAPoints { get; set; }
    [SfsConvert("p")] public int playerBPoints { get; set; }
}
