using Zorvanta.Contract.Match;
using Zorvanta.Protocol;

namespace Zorvanta.Game.Tests.Match;

sealed class CountingStatus : MatchStatusBase
{
    [SfsConvert("s")] public double sum { get; set; }
}
