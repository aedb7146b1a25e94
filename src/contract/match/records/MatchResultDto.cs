namespace Zorvanta.Contract.Match;

/// <summary>The names of the players in each position.</summary>
public sealed class MatchResultDto
{
    public List<string> firstPositionNames { get; set; } = [];

    /// <summary>The ids of the same players, because names can change. Older records have none.</summary>
    public List<string> firstPositionIds { get; set; } = [];

    public List<string> secondPositionNames { get; set; } = [];
    public List<string> thirdPositionNames { get; set; } = [];
    public List<string> fourthPositionNames { get; set; } = [];
    public string status { get; set; } = "";

    public bool IsDraw() => secondPositionNames.Count + thirdPositionNames.Count + fourthPositionNames.Count == 0;
}
