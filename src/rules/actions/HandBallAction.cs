using Zorvanta.Contract.Match;
using Zorvanta.Protocol;

namespace Zorvanta.Rules;

/// <summary>Shows the others where a player moves the cue ball that is in hand, in centimetres.</summary>
public sealed class HandBallAction : ActionBase
{
    public HandBallAction() => Type = "h";

    public HandBallAction(double x, double y) : this() => (this.x, this.y) = (x, y);

    [SfsConvert("x")] public double x { get; set; }
    [SfsConvert("y")] public double y { get; set; }
}
