namespace Zorvanta.Contract.Match;

/// <summary>The options of a match: first the players mode, then the game modes.</summary>
public sealed class MatchConfigDto
{
    public List<GameModeDto> modes { get; set; } = [];
}
