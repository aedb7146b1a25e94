using Zorvanta.Contract.Match;
using Zorvanta.Physics;
using Zorvanta.Protocol;

namespace Zorvanta.Rules;

/// <summary>The positions of the balls at the start of a match.</summary>
public sealed class StatusBoardAction : ActionBase
{
    public const string Code = "b";

    public StatusBoardAction() => Type = Code;

    /// <summary>x0, y0, x1, y1 and so on by ball number, in centimetres.</summary>
    [SfsConvert("p")] public List<double> ballsPosition { get; set; } = [];

    /// <summary>The player who plays first; null on a board that this client set up itself.</summary>
    [SfsConvert("n")] public string? startUsername { get; set; }

    public void SetBallsStatus(IEnumerable<PoolBall> balls)
    {
        foreach (var ball in balls) ballsPosition.AddRange([ball.Ball.pos.x, ball.Ball.pos.y]);
    }
}
