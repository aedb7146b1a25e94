using Zorvanta.Contract.Match;
using Zorvanta.Protocol;

namespace Zorvanta.Rules;

/// <summary>Shows the other clients where a player moves the cue ball in hand, in centimetres.</summary>
public sealed class HandBallAction : ActionBase
{
    public HandBallAction() => Type = "h";

    public HandBallAction(double x, double y) : this() => (this.x, this.y) = (x, y);

    [SfsConvert("x")] public double x { get; set; }
    [SfsConvert("y")] public double y { get; set; }
}
