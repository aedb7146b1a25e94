namespace Zorvanta.Contract.Match;

/// <summary>The user names in each position.</summary>
public sealed class MatchResultDto
{
    public List<string> firstPositionNames { get; set; } = [];
    public List<string> secondPositionNames { get; set; } = [];
    public List<string> thirdPositionNames { get; set; } = [];
    public List<string> fourthPositionNames { get; set; } = [];
    public string status { get; set; } = "";

    public bool IsDraw() => secondPositionNames.Count + thirdPositionNames.Count + fourthPositionNames.Count == 0;
}
