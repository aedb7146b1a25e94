using Zorvanta.Contract.Match;
using Zorvanta.Protocol;

namespace Zorvanta.Game.Tests.Match;

/// <summary>Sets the sum that the match begins with.</summary>
sealed class BeginAction : ActionBase
{
    public BeginAction() => Type = "b";

    [SfsConvert("n")] public string? startUsername { get; set; }
}
