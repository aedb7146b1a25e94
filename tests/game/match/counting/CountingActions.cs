using Zorvanta.Game.Match;
using Zorvanta.Protocol;

namespace Zorvanta.Game.Tests.Match;

/// <summary>Sets the sum that the match begins with.</summary>
sealed class BeginAction : ActionBase
{
    public BeginAction() => Type = "b";

    [SfsConvert("n")] public string? startUsername { get; set; }
}

sealed class CountAction : ActionBase
{
    public CountAction() => Type = "c";

    [SfsConvert("x")] public double number { get; set; }
}

sealed class CountingStatus : MatchStatusBase
{
    [SfsConvert("s")] public double sum { get; set; }
}
