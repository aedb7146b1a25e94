namespace Zorvanta.Contract.Match;

/// <summary>How a match ended.</summary>
public sealed class MatchFinishInfoDto
{
    public Dictionary<string, MatchResultDto> results { get; set; } = [];
    /// <summary>Whether the server has booked the result.</summary>
    public bool isProcessed { get; set; }
    public bool isInvalid { get; set; }
    /// <summary>Whether the clients reported different results.</summary>
    public bool isCheat { get; set; }
    public List<string> offlinePlayerNames { get; set; } = [];
    /// <summary>The points that each player got, by player id. Older records have none.</summary>
    public Dictionary<string, int> points { get; set; } = [];
    /// <summary>The score of each player at the table, by player id. 9-ball and older records have none.</summary>
    public Dictionary<string, int> scores { get; set; } = [];
    /// <summary>The players who had already reached their daily limit of points.</summary>
    public List<string> maxDailyPointsReachedNames { get; set; } = [];
}
