using Zorvanta.Contract.Match;
using Zorvanta.Protocol;

namespace Zorvanta.Rules;

/// <summary>Shows the other clients how a player turns the cue.</summary>
public sealed class AimAction : ActionBase
{
    public AimAction() => Type = "a";

    public AimAction(double degAngle) : this() => this.degAngle = degAngle;

    [SfsConvert("x")] public double degAngle { get; set; }
}
