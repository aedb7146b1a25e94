namespace Zorvanta.Contract.Match;

/// <summary>How a match ended.</summary>
public sealed class MatchFinishInfoDto
{
    public Dictionary<string, MatchResultDto> results { get; set; } = [];
    /// <summary>The server has booked the result.</summary>
    public bool isProcessed { get; set; }
    public bool isInvalid { get; set; }
    /// <summary>The players' devices reported different results.</summary>
    public bool isCheat { get; set; }
    public List<string> offlinePlayerNames { get; set; } = [];
    /// <summary>The points that each player got, by his id. Older records have none.</summary>
    public Dictionary<string, int> points { get; set; } = [];
    /// <summary>How far each player was at the table, by his id. 9-ball and older records have none.</summary>
    public Dictionary<string, int> scores { get; set; } = [];
    /// <summary>These players earn no more points today.</summary>
    public List<string> maxDailyPointsReachedNames { get; set; } = [];
}
