namespace Zorvanta.Contract.Match;

/// <summary>The venue as it was when the match was played.</summary>
public sealed class VenueDto
{
    public string name { get; set; } = "";
    public int bet { get; set; }
    public int minimumLevel { get; set; }
    public bool isVip { get; set; }
}
