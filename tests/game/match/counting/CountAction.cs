using Zorvanta.Contract.Match;
using Zorvanta.Protocol;

namespace Zorvanta.Game.Tests.Match;

sealed class CountAction : ActionBase
{
    public CountAction() => Type = "c";

    [SfsConvert("x")] public double number { get; set; }
}
