using Zorvanta.Game.Match;
using Zorvanta.Protocol;

namespace Zorvanta.Game.Billiards;

/// <summary>Shows the others how a player turns the cue.</summary>
public sealed class AimAction : ActionBase
{
    public AimAction() => Type = "a";

    public AimAction(double degAngle) : this() => this.degAngle = degAngle;

    [SfsConvert("x")] public double degAngle { get; set; }
}
