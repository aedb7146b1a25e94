namespace Zorvanta.Contract.Match;

/// <summary>Whether a match still runs.</summary>
public sealed class MatchStateDto
{
    public const string OPEN = "OPEN";

    public string state { get; set; } = "";

    public bool IsOpen() => state == OPEN;
}
