using Zorvanta.Contract.Match;
using Zorvanta.Physics;
using Zorvanta.Protocol;

namespace Zorvanta.Rules;

/// <summary>The board that a match begins with.</summary>
public sealed class StatusBoardAction : ActionBase
{
    public const string Code = "b";

    public StatusBoardAction() => Type = Code;

    /// <summary>x0, y0, x1, y1 and so on by ball number, in centimetres.</summary>
    [SfsConvert("p")] public List<double> ballsPosition { get; set; } = [];

    /// <summary>Who plays first; nobody in particular when this machine sets up the board.</summary>
    [SfsConvert("n")] public string? startUsername { get; set; }

    public void SetBallsStatus(IEnumerable<PoolBall> balls)
    {
        foreach (var ball in balls) ballsPosition.AddRange([ball.Ball.pos.x, ball.Ball.pos.y]);
    }
}
