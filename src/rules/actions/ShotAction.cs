using Zorvanta.Contract.Match;
using Zorvanta.Protocol;

namespace Zorvanta.Rules;

public sealed class ShotAction : ActionBase
{
    public const string Code = "s";

    public ShotAction() => Type = Code;

    /// <summary>The direction, a unit vector.</summary>
    [SfsConvert("x")] public double x { get; set; }
    [SfsConvert("y")] public double y { get; set; }

    /// <summary>Where the cue ball lies when it is struck, in centimetres.</summary>
    [SfsConvert("b")] public double cueBallX { get; set; }
    [SfsConvert("n")] public double cueBallY { get; set; }

    /// <summary>Side spin, −1 to 1.</summary>
    [SfsConvert("m")] public double spinX { get; set; }

    /// <summary>Top spin, −1 (back spin) to 1.</summary>
    [SfsConvert("q")] public double spinY { get; set; }

    /// <summary>0 to 1.</summary>
    [SfsConvert("w")] public double force { get; set; }

    public override string ToString() =>
        $"aim ({x}, {y}), force {force}, spin ({spinX}, {spinY}), cue ball at ({cueBallX}, {cueBallY})";
}
