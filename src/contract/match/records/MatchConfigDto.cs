namespace Zorvanta.Contract.Match;

/// <summary>The chosen options: first the players mode, then the game modes.</summary>
public sealed class MatchConfigDto
{
    public List<GameModeDto> modes { get; set; } = [];
}
