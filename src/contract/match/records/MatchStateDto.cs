namespace Zorvanta.Contract.Match;

/// <summary>Whether a match still runs.</summary>
public sealed class MatchStateDto
{
    public const string OPEN = "OPEN", CLOSED = "CLOSED";

    public string state { get; set; } = "";

    public bool IsOpen() => state == OPEN;
}
