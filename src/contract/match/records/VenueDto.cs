namespace Zorvanta.Contract.Match;

/// <summary>A venue inside a match record.</summary>
public sealed class VenueDto
{
    public string name { get; set; } = "";
    public int bet { get; set; }
    public int minimumLevel { get; set; }
    public bool isVip { get; set; }
}
