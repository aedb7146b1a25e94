using Zorvanta.Protocol;

namespace Zorvanta.Contract.Match;

/// <summary>The body of <see cref="ExtensionRequestTypes.MATCH_RESULT_REQUEST"/>.</summary>
public sealed class MatchResultRequest
{
    [SfsConvert("a")] public List<string> FirstPositionNames { get; set; } = [];
    [SfsConvert("b")] public List<string> SecondPositionNames { get; set; } = [];
    [SfsConvert("c")] public List<string> ThirdPositionNames { get; set; } = [];
    [SfsConvert("d")] public List<string> FourthPositionNames { get; set; } = [];
}
