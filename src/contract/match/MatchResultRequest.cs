using Zorvanta.Protocol;

namespace Zorvanta.Contract.Match;

/// <summary>A device's word on how the match ended: the user names in each position.</summary>
public sealed class MatchResultRequest
{
    [SfsConvert("a")] public List<string> firstPositionNames { get; set; } = [];
    [SfsConvert("b")] public List<string> secondPositionNames { get; set; } = [];
    [SfsConvert("c")] public List<string> thirdPositionNames { get; set; } = [];
    [SfsConvert("d")] public List<string> fourthPositionNames { get; set; } = [];
}
