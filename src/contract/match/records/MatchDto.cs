namespace Zorvanta.Contract.Match;

/// <summary>A match as the server stores it.</summary>
public sealed class MatchDto
{
    public string id { get; set; } = "";
    public string createdAt { get; set; } = "";
    public string closedAt { get; set; } = "";
    public MatchConfigDto matchConfig { get; set; } = new();
    public MatchFinishInfoDto matchFinishInfo { get; set; } = new();
    public VenueDto venue { get; set; } = new();
    public List<string> playerIds { get; set; } = [];
    public MatchStateDto state { get; set; } = new();
}
